import { BottomSheetFrame } from '../../kit/views/frames'
import { showAppBottomSheet } from '../../kit/views/openViews'
import type { Chip, Tone } from '../pages/blocks'
import { Paragraphs } from './Paragraphs'
import { toneColours } from './toneColours'
import css from './EvidenceSheet.module.css'

/** What something in the sky means everywhere, and what in this report. */
export async function showEvidence({ label, tone, generalMeaning, meaningHere }: Chip): Promise<void> {
  await showAppBottomSheet(() => (
    <BottomSheetFrame title={label}>
      <div className={css.meanings}>
        <Meaning title="一般含义" text={generalMeaning} tone={tone} />
        <Meaning title="本报告中的详细说明" text={meaningHere} tone="gold" isMain />
      </div>
    </BottomSheetFrame>
  ))
}

interface MeaningProps {
  readonly title: string
  readonly text: string
  readonly tone: Tone
  readonly isMain?: boolean
}

function Meaning({ title, text, tone, isMain = false }: MeaningProps) {
  return (
    <section className={css.meaning} data-main={isMain} style={toneColours(tone)}>
      <h3>{title}</h3>
      <Paragraphs text={text} />
    </section>
  )
}
