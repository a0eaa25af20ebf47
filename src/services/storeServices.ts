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

export function storeServices(device: StoreDevice): StoreServices {
  const callApi = apiCaller({ ...device, token: () => account.get()?.token })
  const account = accountSessions({ ...device, callApi })
  return { callApi, account, remoteConfig: observable<RemoteAppConfig | undefined>(undefined) }
}
