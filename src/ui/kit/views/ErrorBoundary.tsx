import { Component, type ReactNode } from 'react'
import { SecondaryButton, TextButton } from '../controls/buttons'
import { useViewFrame } from './viewFrame'
import css from './ErrorBoundary.module.css'

interface Props {
  readonly children: ReactNode
}

/** Keeps a failure inside one view. The root reports the error; here the person gets a way on. */
export class ErrorBoundary extends Component<Props, { readonly hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children
    return <FailedView onRetry={() => this.setState({ hasFailed: false })} />
  }
}

export function FailedView({ onRetry }: { readonly onRetry: () => void }) {
  const frame = useViewFrame()
  return (
    <div className={css.failure} role="alert">
      <h1 id={frame?.titleId} className={css.message}>
        此页面暂时无法显示。
      </h1>
      <SecondaryButton compact label="重试" icon="retry" onClick={onRetry} />
      {frame && <TextButton label="返回" onClick={frame.dismiss} />}
    </div>
  )
}
