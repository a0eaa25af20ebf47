/** Every failure that code or people must tell apart. Code branches on `code`, the log gets the detail. */
export class AppError extends Error {
  override readonly name = 'AppError'

  constructor(
    readonly code: string,
    readonly detail = '',
    options?: ErrorOptions,
  ) {
    super(`${code}: ${detail}`, options)
  }
}

export function hasCode(error: unknown, code: string): error is AppError {
  return error instanceof AppError && error.code === code
}
