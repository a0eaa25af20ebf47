import type { PointerEvent } from 'react'

const SLACK = 6
const FLICK = 0.5 // pixels per millisecond

/** Dragging a sheet down by whatever is marked `data-grip`; a flick or a third of its height closes it. */
export function dragToClose(dismiss: () => void) {
  let from: { readonly y: number; readonly time: number } | undefined
  let isDragging = false

  return {
    start({ target, clientY, timeStamp }: PointerEvent): void {
      if (target instanceof Element && target.closest('[data-grip]')) from = { y: clientY, time: timeStamp }
    },
    move(event: PointerEvent<HTMLElement>): void {
      if (!from) return
      const sheet = event.currentTarget
      const distance = event.clientY - from.y
      if (!isDragging && distance > SLACK) {
        isDragging = true
        sheet.setPointerCapture(event.pointerId)
        sheet.dataset.dragging = 'true'
      }
      if (isDragging) sheet.style.translate = `0 ${Math.max(0, distance)}px`
    },
    end(event: PointerEvent<HTMLElement>): void {
      const sheet = event.currentTarget
      const distance = from ? event.clientY - from.y : 0
      const isFlick = from !== undefined && distance / (event.timeStamp - from.time) > FLICK
      if (isDragging && event.type === 'pointerup' && (isFlick || distance > sheet.offsetHeight / 3))
        dismiss()
      from = undefined
      isDragging = false
      delete sheet.dataset.dragging
      sheet.style.translate = ''
    },
  }
}
