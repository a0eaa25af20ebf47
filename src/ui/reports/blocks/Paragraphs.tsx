import css from './Paragraphs.module.css'

/** Running text, with a little air where a new thought begins. */
export function Paragraphs({ text }: { readonly text: string }) {
  return (
    <div className={css.paragraphs}>
      {text.split(/\n{2,}/).map((paragraph, index) => (
        <p key={index}>{paragraph}</p>
      ))}
    </div>
  )
}
