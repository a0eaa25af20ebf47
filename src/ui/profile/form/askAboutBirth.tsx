import type { PersonProfile } from '../../../records/personProfile'
import { PrimaryButton, SecondaryButton } from '../../kit/controls/buttons'
import { DialogFrame } from '../../kit/views/frames'
import { showDialog } from '../../kit/views/openViews'
import { birthText } from '../birthDateText'

/** Whether a birth that nobody has entered is the right one all the same. */
export function askAboutBirth(person: PersonProfile): Promise<'isRight' | 'isWrong' | undefined> {
  return showDialog((close) => (
    <DialogFrame
      title={`出生时间是 ${birthText(person)} 吗？`}
      actions={
        <>
          <SecondaryButton compact label="是" onClick={() => close('isRight')} data-key="birth-is-right" />
          <PrimaryButton compact label="去填写" onClick={() => close('isWrong')} data-key="birth-is-wrong" />
        </>
      }
    />
  ))
}
