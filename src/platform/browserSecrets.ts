import { resultOf, type Transact } from './database'
import type { Secrets } from './Secrets'

interface Sealed {
  readonly iv: Uint8Array<ArrayBuffer>
  readonly bytes: ArrayBuffer
}

const KEY = 'key'
const AES = 'AES-GCM'

/** Secrets in IndexedDB, encrypted with a key that no script can take out of the browser. */
export function browserSecrets(transact: Transact): Secrets {
  const path = (key: string) => `secrets/${key}`

  async function masterKey(): Promise<CryptoKey> {
    const fresh = await crypto.subtle.generateKey({ name: AES, length: 256 }, false, ['encrypt', 'decrypt'])
    return transact('secrets', 'readwrite', async (secrets) => {
      const known: CryptoKey | undefined = await resultOf(secrets.get(KEY))
      if (!known) await resultOf(secrets.put(fresh, KEY))
      return known ?? fresh
    })
  }

  return {
    async get(key) {
      const sealed = await transact('secrets', 'readonly', (secrets): Promise<Sealed | undefined> =>
        resultOf(secrets.get(path(key))),
      )
      if (!sealed) return undefined
      const bytes = await crypto.subtle.decrypt({ name: AES, iv: sealed.iv }, await masterKey(), sealed.bytes)
      return new TextDecoder().decode(bytes)
    },

    async set(key, secret) {
      const iv = crypto.getRandomValues(new Uint8Array(12))
      const text = new TextEncoder().encode(secret)
      const bytes = await crypto.subtle.encrypt({ name: AES, iv }, await masterKey(), text)
      const sealed: Sealed = { iv, bytes }
      await transact('secrets', 'readwrite', (secrets) => resultOf(secrets.put(sealed, path(key))))
    },

    async remove(key) {
      await transact('secrets', 'readwrite', (secrets) => resultOf(secrets.delete(path(key))))
    },
  }
}
