import type { ChartPointId } from '../../../astro/core/chartPoints'
import type { HoroscopeEvidence, HoroscopeReadingSection } from '../../../records/homeReport'
import { GlyphIcon } from '../../chart/GlyphIcon'
import css from './Grounds.module.css'

interface GroundsProps {
  readonly facts: HoroscopeReadingSection['facts']
  readonly evidence: readonly HoroscopeEvidence[]
  readonly 'data-key'?: string
}

/** What a reading rests on: an aspect as it stands in the sky, anything else as a sentence. */
export function Grounds({ facts, evidence, ...rest }: GroundsProps) {
  return (
    <ul className={css.grounds} data-key={rest['data-key']}>
      {facts.map(({ text, evidenceIds: [id] }) => {
        const aspect = evidence.find((item) => item.id === id)
        return (
          <li key={text}>
            {aspect ? <Aspect aspect={aspect} sentence={text} /> : <p className={css.sentence}>{text}</p>}
          </li>
        )
      })}
    </ul>
  )
}

interface AspectProps {
  readonly aspect: HoroscopeEvidence
  readonly sentence: string
}

function Aspect({ aspect, sentence }: AspectProps) {
  const { transitingPointId, transitingPointName, targetPointId, targetPointName, natalHouse } = aspect
  return (
    <div role="img" aria-label={sentence}>
      <div className={css.aspect}>
        <Body part="行运" id={transitingPointId} name={transitingPointName} />
        <span className={css.line}>{aspect.aspectName}相</span>
        <Body part="本命" id={targetPointId} name={targetPointName} />
      </div>
      {natalHouse !== undefined && (
        <p className={css.sentence}>
          {transitingPointName}落入本命第{natalHouse}宫
        </p>
      )}
    </div>
  )
}

interface BodyProps {
  /** Whether it stands in the sky or in the natal chart. */
  readonly part: string
  readonly id: string
  readonly name: string
}

function Body({ part, id, name }: BodyProps) {
  return (
    <span className={css.body}>
      <GlyphIcon of={id as ChartPointId} size={29} />
      <span>
        <span className={css.role}>{part}</span>
        {name}
      </span>
    </span>
  )
}
