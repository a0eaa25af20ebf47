import { savePersonProfile } from '../../records/people'
import { defaultSelfProfile, type PersonProfile } from '../../records/personProfile'
import { PrimaryButton } from '../kit/controls/buttons'
import { useServices } from '../kit/services'
import { useObservable } from '../kit/useObservable'
import { BottomSheetFrame } from '../kit/views/frames'
import { type Close, showAppBottomSheet } from '../kit/views/openViews'
import { PersonForm } from './form/PersonForm'
import { PlaceFigureFields } from './form/PlaceFigureFields'
import { usePersonForm } from './form/usePersonForm'

interface ProfileEditorInput {
  readonly title: string
  /** Whoever the fields show at first. */
  readonly start: PersonProfile
  /** Whether they are stored already. */
  readonly isKnown?: boolean
}

/** Saves before the sheet closes: when that fails, everything typed is still there. */
export function showProfileEditor(input: ProfileEditorInput): Promise<PersonProfile | undefined> {
  return showAppBottomSheet((close) => <ProfileEditor {...input} close={close} />)
}

interface ProfileEditorProps extends ProfileEditorInput {
  readonly close: Close<PersonProfile>
}

function ProfileEditor({ title, start, isKnown, close }: ProfileEditorProps) {
  const { stores } = useServices()
  const others = (useObservable(stores.profiles) ?? []).filter(
    ({ id }) => id !== start.id && id !== defaultSelfProfile.id,
  )
  const { form, save } = usePersonForm(
    () => start,
    async (person) => {
      await savePersonProfile(stores, person)
      close(person)
    },
  )
  return (
    <BottomSheetFrame
      title={title}
      data-key="profile-editor-sheet"
      footer={
        <PrimaryButton
          label="保存档案"
          busy={save.isBusy}
          onClick={save.run}
          data-key="profile-editor-save"
        />
      }
    >
      <PersonForm
        {...form}
        keyPrefix="profile-editor"
        nameField={{ label: '名称', hint: '请输入档案姓名' }}
        offersSelf={!others.some(({ relationship }) => relationship === 'self')}
        isKnown={isKnown}
      >
        <PlaceFigureFields {...form} />
      </PersonForm>
    </BottomSheetFrame>
  )
}
