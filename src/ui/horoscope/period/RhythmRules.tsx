import type { HomeHoroscopeReport } from '../../../records/homeReport'
import { PrimaryButton } from '../../kit/controls/buttons'
import { DialogFrame } from '../../kit/views/frames'
import { showDialog } from '../../kit/views/openViews'
import { RHYTHM_STATES, rhythmBars } from './rhythm'
import css from './RhythmRules.module.css'

/** What the bars mean, with their figures. */
export function showRhythmRules(report: HomeHoroscopeReport): Promise<void> {
  return showDialog((close) => (
    <DialogFrame title="节奏规则" actions={<PrimaryButton compact label="知道了" onClick={() => close()} />}>
      <RhythmRules report={report} />
    </DialogFrame>
  ))
}

const COLOURS = '颜色表示顺畅状态：蓝绿色为分值 ≥55，金橙色为分值 <55，珊瑚红表示活跃度处于本周期低位 25%。'

function RhythmRules({ report }: { readonly report: HomeHoroscopeReport }) {
  const isYear = report.period === 'year'
  return (
    <div className={css.rules}>
      <p>
        {isYear
          ? '柱子越高，表示该月平均活跃度越高；高度只用于比较这一年内各月的活跃程度。'
          : '柱子越高，表示当天活跃度越高；高度只用于比较本周期内的活跃程度。'}
      </p>
      <p>{COLOURS}</p>
      <p>
        {isYear
          ? '分值范围为 0—100，下面列出每个月的平均分值和活跃度。'
          : '分值范围为 0—100，下面列出当前周期每根柱子的实际分值和活跃度。'}
      </p>
      <table>
        <thead>
          <tr>
            <th scope="col">{isYear ? '月份' : '日期'}</th>
            <th scope="col">分值</th>
            <th scope="col">活跃度</th>
            <th scope="col">状态</th>
          </tr>
        </thead>
        <tbody>
          {rhythmBars(report).map(({ date, score, activity, state }) => (
            <tr key={date}>
              <td>{date}</td>
              <td>{score}</td>
              <td>{activity.toFixed(1)}</td>
              <td data-state={state}>{RHYTHM_STATES[state]}</td>
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  )
}
