/** What the promise answers within the time, else `fallback`; a failure within the time stays a failure. */
export async function withTimeout<T, F>(
  promise: Promise<T>,
  milliseconds: number,
  fallback: F,
): Promise<T | F> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const tooLate = new Promise<F>((resolve) => {
    timer = setTimeout(resolve, milliseconds, fallback)
  })
  try {
    return await Promise.race([promise, tooLate])
  } finally {
    clearTimeout(timer)
  }
}
