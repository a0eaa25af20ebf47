import { keysOf } from '../../base/tables'
import { Icon } from './graphics/Icon'
import { ICONS } from './graphics/icons'

const STYLES = [
  ['display', '页面大标题'],
  ['title', '页面标题'],
  ['heading', '弹层标题'],
  ['subheading', '卡片标题'],
  ['body-large', '列表与较大的正文'],
  ['body', '正文'],
  ['label', '字段名称'],
  ['small', '辅助说明'],
  ['label-small', '标签'],
  ['caption', '脚注'],
] as const

export function textStyles() {
  return STYLES.map(([name, text]) => (
    <p key={name} style={{ font: `var(--type-${name})` }}>
      {text} {name}
    </p>
  ))
}

export function reading() {
  return (
    <article>
      <h2 style={{ font: 'var(--type-reading-title)' }}>太阳在双子座，第十一宫</h2>
      <p style={{ marginTop: 'var(--space-3)', font: 'var(--type-reading)' }}>
        你习惯先听见不同的声音，再决定自己站在哪里。朋友常说你反应快，其实你更在意的是把事情说清楚：一个念头只有讲给别人听过，才算真正成形。
      </p>
      <p style={{ marginTop: 'var(--space-4)', font: 'var(--type-reading)' }}>
        1990年6月15日，太阳位于双子座 23°26′，与第十一宫的水星相距 4°，思考与表达因此更容易被群体看见。
      </p>
    </article>
  )
}

export function icons() {
  return (
    <ul
      style={{
        display: 'grid',
        gridTemplateColumns: 'repeat(auto-fill, minmax(88px, 1fr))',
        gap: 'var(--space-4) var(--space-2)',
      }}
    >
      {keysOf(ICONS).map((name) => (
        <li
          key={name}
          style={{
            display: 'grid',
            justifyItems: 'center',
            gap: 'var(--space-1)',
            font: 'var(--type-caption)',
          }}
        >
          <Icon name={name} />
          {name}
        </li>
      ))}
    </ul>
  )
}
