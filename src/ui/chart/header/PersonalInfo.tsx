import { placeText } from '../../../astro/core/places/places'
import { birthTimeText } from '../../../astro/core/time/birthTimeText'
import { PERSON_GENDERS } from '../../../records/personChoices'
import type { PersonProfile } from '../../../records/personProfile'
import { TextButton } from '../../kit/controls/buttons'
import { InfoCard, TagLabel } from '../../kit/controls/cards'
import { BottomSheetFrame } from '../../kit/views/frames'
import { showAppBottomSheet } from '../../kit/views/openViews'
import { Facts } from '../Facts'
import css from './PersonalInfo.module.css'

/** The birth data behind a chart; whoever is to be corrected goes to `onEdit`. */
export async function showPersonalInfo(
  people: readonly PersonProfile[],
  onEdit: (person: PersonProfile) => void,
): Promise<void> {
  const chosen = await showAppBottomSheet<PersonProfile>((close) => (
    <PersonalInfo people={people} onEdit={close} />
  ))
  if (chosen) onEdit(chosen)
}

const ROLES = ['甲方', '乙方'] as const

interface PersonalInfoProps {
  readonly people: readonly PersonProfile[]
  readonly onEdit: (person: PersonProfile) => void
}

function PersonalInfo({ people, onEdit }: PersonalInfoProps) {
  const isPair = people.length > 1
  return (
    <BottomSheetFrame title="个人信息">
      <div className={css.people}>
        {people.map((person, i) => (
          <InfoCard
            key={person.id}
            title={
              <span className={css.name}>
                {isPair && <TagLabel text={ROLES[i]!} />}
                {person.name}
              </span>
            }
            trailing={
              <TextButton
                label="编辑"
                icon="edit"
                onClick={() => onEdit(person)}
                data-key={`chart-subject-edit-button${isPair ? `-${i}` : ''}`}
              />
            }
          >
            <Facts facts={factsOf(person)} />
          </InfoCard>
        ))}
      </div>
      <p className={css.note}>如需修改现居地，请进入个人档案编辑。</p>
    </BottomSheetFrame>
  )
}

function factsOf(person: PersonProfile): [label: string, value: string][] {
  const { gender, date, placeName, latitude, longitude, timezone, utcOffset } = person
  return [
    ['性别', PERSON_GENDERS[gender].name],
    ['出生时间', `${date} ${birthTimeText(person)}`],
    ['出生地点', placeText(placeName)],
    ['地点参数', `${latitude.toFixed(4)}, ${longitude.toFixed(4)} · ${timezone} ${utcOffset}`],
  ]
}
