import { createContext, useContext } from 'react'
import { SecondaryButton } from '../../kit/controls/buttons'

/** What the page around a report does for whoever has something new to tell. */
export const UpdateAnswersContext = createContext<(() => void) | undefined>(undefined)

export function UpdateAnswers() {
  return (
    <SecondaryButton
      compact
      label="更新近况并重新生成"
      icon="edit"
      onClick={useContext(UpdateAnswersContext)}
    />
  )
}
