import { type MutableObservable, observable } from '../base/observable'
import { type AccountSessionNotifier, accountSessions, type SessionDevice } from './account/accountSessions'
import type { RemoteAppConfig } from './remoteConfig'
import { type ApiDevice, apiCaller, type CallApi } from './storeApi/callApi'

/** What speaks with the server, and what it has told. */
export interface StoreServices {
  readonly callApi: CallApi
  readonly account: AccountSessionNotifier
  /** None as long as the server has not answered. */
  readonly remoteConfig: MutableObservable<RemoteAppConfig | undefined>
}

type StoreDevice = Omit<ApiDevice, 'token'> & Omit<SessionDevice, 'callApi'>

/** How a server answers whom it does not know. */
const NOT_SIGNED_IN = 401

export function storeServices(device: StoreDevice): StoreServices {
  const send = apiCaller({ ...device, token: () => account.get()?.token })
  const account = accountSessions({ ...device, callApi: send })

  /** A session that has ended at the server ends here, too: one can sign in again. */
  const callApi: CallApi = async (route, ...request) => {
    const session = account.get()
    const answer = await send(route, ...request)
    // The application information needs no account: what it refuses is the application itself.
    const isForgotten = answer.status === NOT_SIGNED_IN && route !== 'appInfo'
    if (isForgotten && session && session === account.get()) await account.forget().catch(device.reportError)
    return answer
  }
  return { callApi, account, remoteConfig: observable<RemoteAppConfig | undefined>(undefined) }
}
