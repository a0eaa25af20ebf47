/** Some browsers keep their timings to themselves. */
const LATEST = 1000

/** Ends once the first content is on the screen: until then everything that it does without has to wait. */
export const firstPaint = new Promise<void>((resolve) => {
  const observer = new PerformanceObserver((paints) => {
    if (paints.getEntriesByName('first-contentful-paint').length > 0) resolve()
  })
  observer.observe({ type: 'paint', buffered: true })
  setTimeout(resolve, LATEST)
})
