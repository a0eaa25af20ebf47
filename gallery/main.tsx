import { type ReactNode, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'

/** Each `src/ui/**\/*.gallery.tsx` exports its views by name: one entry for each state worth looking at. */
type Entries = Readonly<Record<string, () => ReactNode>>

const files = import.meta.glob<Entries>('../src/ui/**/*.gallery.tsx', { eager: true })
const entries = Object.entries(files).flatMap(([path, views]) =>
  Object.entries(views).map(([name, View]) => ({
    id: `${path.replace(/^.*\/ui\/|\.gallery\.tsx$/g, '')}/${name}`,
    View,
  })),
)
const chosen = decodeURIComponent(location.hash.slice(1))
const entry = entries.find(({ id }) => id === chosen)

function Index() {
  return (
    <nav>
      <h1>视图</h1>
      <ul>
        {entries.map(({ id }) => (
          <li key={id}>
            <a href={`#${id}`}>{id}</a>
          </li>
        ))}
      </ul>
    </nav>
  )
}

window.addEventListener('hashchange', () => location.reload())
createRoot(document.getElementById('root')!).render(
  <StrictMode>{entry ? <entry.View /> : <Index />}</StrictMode>,
)
