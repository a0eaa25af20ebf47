/** The current moment in epoch milliseconds; handed in, so that a test can stop it. */
export type Clock = () => number
