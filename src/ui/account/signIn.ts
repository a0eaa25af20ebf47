import type { AccountSessionNotifier } from '../../services/account/accountSessions'
import { openLater } from '../kit/later'

const showAuthPage = openLater(async () => (await import('./login/AuthPage')).showAuthPage)

/** Whether somebody is signed in; whoever is not can do it now. */
export async function signIn(account: AccountSessionNotifier): Promise<boolean> {
  await account.ensureLoaded()
  return account.get() !== undefined || (await showAuthPage()) === true
}
