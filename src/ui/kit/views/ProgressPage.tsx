import { useEffect, useEffectEvent, useState } from 'react'
import { PrimaryButton, TextButton } from '../controls/buttons'
import { Icon } from '../graphics/Icon'
import { StarrySkyBackground } from '../graphics/StarrySkyBackground'
import { useAction } from '../useAction'
import { type Close, showPage } from './openViews'
import { useViewFrame } from './viewFrame'
import css from './ProgressPage.module.css'

interface GenerationStage {
  /** Below its node on the rail. */
  readonly label: string
  /** Shown while it is the current one. */
  readonly title: string
  readonly description: string
}

export interface GenerationProgressContent {
  readonly key: string
  readonly title: string
  readonly headline: string
  readonly detail: string
  /** The last one is reached only when the task is done. */
  readonly stages: readonly GenerationStage[]
}

const SHORTEST_RUN = 1200
const STAGE_TIME = 225

/** Covers a long task with a page of its own. Answers the task's result, or nothing when the person has left. */
export function showProgressPage<T>(
  content: GenerationProgressContent,
  task: () => Promise<T>,
): Promise<T | undefined> {
  return showPage((close) => <ProgressPage content={content} task={task} close={close} />)
}

interface ProgressPageProps<T> {
  readonly content: GenerationProgressContent
  readonly task: () => Promise<T>
  readonly close: Close<T>
}

export function ProgressPage<T>({ content, task, close }: ProgressPageProps<T>) {
  const { key, title, headline, detail, stages } = content
  const last = stages.length - 1
  const [stage, setStage] = useState(0)
  const [hasFailed, setFailed] = useState(false)
  const frame = useViewFrame()

  async function work(): Promise<T> {
    setStage(0)
    setFailed(false)
    try {
      const [result] = await Promise.all([
        task(),
        new Promise((resolve) => setTimeout(resolve, SHORTEST_RUN)),
      ])
      setStage(last)
      return result
    } catch (error) {
      setFailed(true)
      throw error
    }
  }
  // The page itself tells of the failure.
  const { run } = useAction(work, { onDone: close, failure: '' })

  const start = useEffectEvent(run)
  useEffect(() => {
    const frame = requestAnimationFrame(() => start())
    return () => cancelAnimationFrame(frame)
  }, [])

  useEffect(() => {
    if (hasFailed || stage >= last - 1) return undefined
    const timer = setTimeout(() => setStage(stage + 1), STAGE_TIME)
    return () => clearTimeout(timer)
  }, [hasFailed, stage, last])

  return (
    <div className={css.page} data-scene data-key={key}>
      <header className={css.header}>
        <p className={css.title}>{title}</p>
        <h1 id={frame?.titleId} className={css.headline} data-key="report-generation-headline">
          {headline}
        </h1>
        <p className={css.detail}>{detail}</p>
      </header>
      <div className={css.night}>
        <div className={css.sky} data-key="report-generation-background">
          <StarrySkyBackground />
        </div>
        <div className={css.glow} />
        {hasFailed ? (
          <Failure onLeave={() => close()} onRetry={run} />
        ) : (
          <Progress stages={stages} stage={stage} />
        )}
      </div>
    </div>
  )
}

interface ProgressProps {
  readonly stages: readonly GenerationStage[]
  readonly stage: number
}

function Progress({ stages, stage }: ProgressProps) {
  const { title, description } = stages[stage]!
  const done = stage / (stages.length - 1)
  return (
    <section className={css.card}>
      <div className={css.rail}>
        <div
          className={css.fill}
          style={{ '--done': done }}
          data-done={done === 1}
          data-key="report-generation-progress-fill"
        />
        <ol className={css.nodes}>
          {stages.map(({ label }, index) => (
            <li
              key={label}
              className={css.node}
              data-state={index < stage ? 'complete' : index === stage ? 'active' : 'pending'}
              data-key={`report-generation-stage-node-${index}`}
            >
              <span className={css.mark}>
                {index < stage && <Icon name="check" size={16} />}
                {index === stage && <Icon name="horoscope" size={18} />}
              </span>
              {label}
            </li>
          ))}
        </ol>
      </div>
      <div className={css.divider}>✦</div>
      <div key={stage} className={css.stage} role="status">
        <p className={css.stageTitle} data-key={`report-generation-stage-title-${stage}`}>
          {title}
        </p>
        <p className={css.stageText} data-key={`report-generation-stage-description-${stage}`}>
          {description}
        </p>
      </div>
    </section>
  )
}

interface FailureProps {
  readonly onLeave: () => void
  readonly onRetry: () => void
}

function Failure({ onLeave, onRetry }: FailureProps) {
  return (
    <section className={css.card}>
      <p className={css.stageTitle} role="alert">
        本次报告暂未完成
      </p>
      <div className={css.ways}>
        <TextButton label="返回" onClick={onLeave} />
        <PrimaryButton compact label="重新生成" onClick={onRetry} />
      </div>
    </section>
  )
}
