import { Component, type ReactNode } from 'react'
import { SecondaryButton } from './buttons'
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
    return (
      <div className={css.failure} role="alert">
        <p>此页面暂时无法显示。</p>
        <SecondaryButton
          compact
          label="重试"
          icon="retry"
          onClick={() => this.setState({ hasFailed: false })}
        />
      </div>
    )
  }
}
