import type { RemoteAppConfig } from '../../../services/remoteConfig'
import { DEPLOYMENT } from '../../../services/storeApi/deployment'

/** Whom people can write to, if the server or the deployment names anybody. */
export function contactValueOf(config: RemoteAppConfig | undefined): string | undefined {
  return config?.contactNumber ?? config?.contactEmail ?? DEPLOYMENT.contact
}
