import css from './EmptyBox.module.css'

/** Stands in the place of a table that has nothing to show. */
export function EmptyBox({ text }: { readonly text: string }) {
  return <p className={css.box}>{text}</p>
}
