import { PrimaryButton } from '../../kit/controls/buttons'
import { Icon } from '../../kit/graphics/Icon'
import css from './StartupFailure.module.css'

interface StartupFailureProps {
  /** What the server says, if it has refused. */
  readonly reason?: string
  readonly onRetry: () => void
}

export function StartupFailure({
  reason = '无法获取启动隐私配置，请检查网络后重试。',
  onRetry,
}: StartupFailureProps) {
  return (
    <main className={css.page} role="alert">
      <Icon name="failure" size={36} />
      <h1 className={css.title}>启动配置暂不可用</h1>
      <p className={css.reason}>{reason}</p>
      <PrimaryButton compact label="重试" onClick={onRetry} />
    </main>
  )
}
