import type { PreparePerson } from '../profile/editPeople'
import type { Workspace } from './workspace'

/** Chooses somebody new. Fails when their chart does, so that the page which shows the progress offers another try. */
export function firstChart(workspace: Workspace): PreparePerson {
  return async ({ id }) => {
    await workspace.choosePerson(id)
    const { view } = workspace.get()
    if ('error' in view) throw view.error
  }
}
