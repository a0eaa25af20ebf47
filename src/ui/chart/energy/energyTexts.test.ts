import { expect, test } from 'vitest'
import { elementEnergy } from '../../../astro/charts/elementEnergy'
import { SAMPLE, SAMPLE_WITHOUT_TIME } from '../sampleCharts'
import { energyReading } from './energyTexts'

test('the reading names every point that an unknown birth time leaves out', () => {
  expect(energyReading(elementEnergy(SAMPLE_WITHOUT_TIME.chart), true)).toContain(
    '本次未计入月亮、上升与天顶，',
  )
  expect(energyReading(elementEnergy(SAMPLE.chart), true)).not.toContain('未计入')
})
