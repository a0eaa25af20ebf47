import record from '#deployment'
import type { ShortKeys } from './shortKeys'

/** What belongs to the server that the application speaks with. `STORE_API` puts another record in its place. */
export interface Deployment {
  readonly packageId: string
  /** Before the alias of every route. */
  readonly gatewayPrefix: string
  /** For the usage statistics of phones. */
  readonly analyticsKey: string
  /** Whom people can write to, as long as the server names nobody. */
  readonly contact?: string
  /** Where the server is; without it a local one answers. */
  readonly url?: string
  readonly routes: Readonly<Record<RouteName, Route>>
}

interface Route {
  readonly alias: string
  readonly request?: ShortKeys
  readonly response?: ShortKeys
}

export type RouteName = keyof (typeof record)['routes']

export const DEPLOYMENT: Deployment = record
