import type { RemoteAppConfig } from '../../../services/remoteConfig'
import { DEPLOYMENT } from '../../../services/storeApi/deployment'
import { hostOf, isHttpLink } from '../../../services/webLinks'
import { type Agreement, AGREEMENTS, agreementLinks } from '../agreements'
import { showWebPage } from './WebPage'

/** Opens a published agreement, and ends when it is closed. Answers `false` at once where there is none to show. */
export async function showAgreement(agreement: Agreement, config: RemoteAppConfig): Promise<boolean> {
  const links = agreementLinks(config)
  const link = links[agreement]
  if (!isHttpLink(link)) return false
  const trusted = [DEPLOYMENT.url ?? location.href, links.terms, links.privacy].map(hostOf)
  await showWebPage(
    AGREEMENTS[agreement],
    link,
    trusted.filter((host) => host !== undefined),
  )
  return true
}
