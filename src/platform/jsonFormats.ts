import { isJsonObject, type RecordCodec } from '../base/record'
import type { JsonFormat } from './jsonFile'

type JsonObject = Readonly<Record<string, unknown>>
type FileName = Pick<JsonFormat<unknown>, 'path' | 'setAside'>

interface ListElement<T> {
  /** `undefined` for an element that cannot be read: it stays in the file and is not listed. */
  readonly parse: (json: unknown) => T | undefined
  readonly write: (record: T) => JsonObject
  readonly id: (record: T) => string
}

/**
 * A list of records. What has not changed is written as it was read: whole elements, and single keys of a changed
 * one, also where their value could not be understood.
 */
export function listFile<T extends object>(
  name: FileName,
  { parse, write, id }: ListElement<T>,
): JsonFormat<readonly T[], readonly unknown[]> {
  /** The JSON from which a record was read, or as which it was written. */
  const elements = new WeakMap<T, JsonObject>()

  return {
    ...name,
    blank: [],
    read(json) {
      if (!Array.isArray(json)) return undefined
      const value: T[] = []
      const rest: unknown[] = []
      for (const element of json) {
        const record = isJsonObject(element) ? parse(element) : undefined
        if (record) {
          elements.set(record, element)
          value.push(record)
        } else rest.push(element)
      }
      return { value, rest }
    },
    write(value, before) {
      const earlier = new Map(before.value.map((record) => [id(record), record]))
      for (const record of value) {
        if (elements.has(record)) continue
        const last = earlier.get(id(record))
        const json = write(record)
        const changed = last ? changedKeys(json, write(last)) : json
        elements.set(record, { ...json, ...(last && elements.get(last)), ...changed })
      }
      return [...value.map((record) => elements.get(record)), ...before.rest]
    },
  }
}

/** One record. Unknown keys stay in the file; `reserved` ones always stand in it, and are never read. */
export function objectFile<T>(
  name: FileName,
  codec: RecordCodec<T>,
  reserved: JsonObject = {},
): JsonFormat<T, JsonObject> {
  return {
    ...name,
    blank: {},
    read: (json) =>
      isJsonObject(json) ? { value: codec.read(json), rest: { ...reserved, ...json } } : undefined,
    write(value, before, now) {
      const json = codec.write(value)
      return { ...json, ...before.rest, ...json, updatedAt: new Date(now).toISOString() }
    },
  }
}

function changedKeys(json: JsonObject, before: JsonObject): JsonObject {
  const isChanged = ([key, value]: [string, unknown]) => JSON.stringify(value) !== JSON.stringify(before[key])
  return Object.fromEntries(Object.entries(json).filter(isChanged))
}
