import type { RemoteAppConfig } from '../../services/remoteConfig'

/** What people agree to, by the names that stand in all texts. */
export const AGREEMENTS = { terms: '用户协议', privacy: '隐私政策' } as const
export type Agreement = keyof typeof AGREEMENTS

/** Where the server has published them. */
export function agreementLinks(config: RemoteAppConfig): Readonly<Record<Agreement, string | undefined>> {
  return { terms: config.userAgreement, privacy: config.privacyAgreement }
}
