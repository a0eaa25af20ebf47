import type { DimensionOf } from '../../../framework/reportKinds'

export type ExamFitChapter = DimensionOf<'postgraduate_exam_fit'>

/** What a combination of placements, or an aspect alone, says in five of the six blocks of a chapter. */
export type ExamFitPractice = Record<'observation' | 'example' | 'strength' | 'boundary' | 'advice', string>
