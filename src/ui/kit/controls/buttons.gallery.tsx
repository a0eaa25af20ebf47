import { showToast } from '../views/toast'
import { IconSquareButton, PrimaryButton, SecondaryButton, TextButton } from './buttons'

const tapped = () => showToast('已点按')
const LONG = '保存出生资料并重新计算这张星盘以及全部相关报告'

export function blocks() {
  return (
    <>
      <PrimaryButton label="生成报告" icon="horoscope" onClick={tapped} />
      <PrimaryButton label="正在生成" busy onClick={tapped} />
      <PrimaryButton label="暂时无法生成" />
      <PrimaryButton label="确定注销" destructive onClick={tapped} />
      <SecondaryButton label="导出星盘" icon="share" onClick={tapped} />
      <SecondaryButton label="导出星盘" icon="share" />
      <PrimaryButton label={LONG} icon="check" onClick={tapped} />
    </>
  )
}

export function compact() {
  return (
    <>
      <PrimaryButton compact label="确定" onClick={tapped} />
      <PrimaryButton compact label="正在保存" busy onClick={tapped} />
      <SecondaryButton compact label="取消" onClick={tapped} />
      <SecondaryButton compact label={LONG} onClick={tapped} />
    </>
  )
}

export function small() {
  return (
    <div>
      <TextButton label="更多" onClick={tapped} />
      <TextButton label="编辑" icon="edit" onClick={tapped} />
      <TextButton label="查看全部" emphasis onClick={tapped} />
      <TextButton label="不可用" icon="hide" />
      <IconSquareButton label="编辑" icon="edit" onClick={tapped} />
      <IconSquareButton label="刷新" icon="retry" busy onClick={tapped} />
      <IconSquareButton label="分享" icon="share" />
    </div>
  )
}
