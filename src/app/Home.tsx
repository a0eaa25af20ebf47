/** The first screen until the workspace takes its place. */
export function Home() {
  return <h1>澄曜</h1>
}
