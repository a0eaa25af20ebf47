import type { PersonProfile } from '../../astro/records/personProfile'
import { PrimaryButton } from '../kit/controls/buttons'
import { BottomSheetFrame } from '../kit/views/frames'
import { type Close, showAppBottomSheet } from '../kit/views/openViews'
import { PersonForm } from './form/PersonForm'
import { PlaceFigureFields } from './form/PlaceFigureFields'
import { usePersonForm } from './form/usePersonForm'

interface ProfileEditorInput {
  readonly title: string
  /** Whoever the fields show at first. */
  readonly start: PersonProfile
  /** Of somebody who is stored. It ends before the sheet closes: when it fails, everything typed is still there. */
  readonly update?: (person: PersonProfile) => Promise<void>
}

export function showProfileEditor(input: ProfileEditorInput): Promise<PersonProfile | undefined> {
  return showAppBottomSheet((close) => <ProfileEditor {...input} close={close} />)
}

interface ProfileEditorProps extends ProfileEditorInput {
  readonly close: Close<PersonProfile>
}

function ProfileEditor({ title, start, update, close }: ProfileEditorProps) {
  const { form, save } = usePersonForm(
    () => start,
    async (person) => {
      await update?.(person)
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
        offersSelf={start.relationship === 'self'}
        isKnown={update !== undefined}
      >
        <PlaceFigureFields {...form} />
      </PersonForm>
    </BottomSheetFrame>
  )
}
