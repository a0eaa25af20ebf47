import { AppError } from '../base/AppError'

/** The ways to what only the system of a phone has. Whoever packs the application for one fills these in. */
export interface NativeChannels {
  readonly call: (channel: string, method: string, args?: unknown) => Promise<unknown>
  readonly listen: (channel: string, onEvent: (event: unknown) => void) => void
}

/** Those of a browser. */
export const noChannels: NativeChannels = {
  async call(channel) {
    throw new AppError('channel-missing', channel)
  },
  listen() {},
}

export function hasChannels(channels: NativeChannels): boolean {
  return channels !== noChannels
}
