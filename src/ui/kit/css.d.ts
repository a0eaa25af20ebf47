import 'react'

declare module 'react' {
  interface CSSProperties {
    /** Custom properties carry values from a component into its styles. */
    readonly [property: `--${string}`]: string | number | undefined
  }
}
