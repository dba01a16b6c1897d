import { colorText } from '../color'
import { loop } from '../scene/loop'
import { stage } from '../scene/stage'
import type { EditBox } from './edit-box'
import { fontText } from './font'

/** The page's own input while it lies over an edit box. */
export interface PageInput {
  write(text: string): void
  close(): void
}

let page: HTMLElement | undefined

/** Tells which element of the page shows the stage: inputs are laid over it. Until then none is opened. */
export function typeOver(element: HTMLElement): void {
  page = element
}

type Field = HTMLInputElement | HTMLTextAreaElement

/** Kept from one box to the next: a phone's keyboard stays open when the focus comes back at once. */
const fields = new Map<'input' | 'textarea', Field>()

function fieldOf(tag: 'input' | 'textarea'): Field {
  const field = fields.get(tag) ?? document.createElement(tag)
  fields.set(tag, field)
  return field
}

/** The key belongs to a text that is still being put together. Safari has ended that by then, and tells only this. */
const COMPOSING = 229

export function openPageInput(box: EditBox): PageInput | undefined {
  if (!page) return undefined
  const over = page
  const field = fieldOf(box.multiline ? 'textarea' : 'input')
  if (field instanceof HTMLInputElement) field.type = box.password ? 'password' : 'text'
  field.inputMode = box.keyboard
  field.enterKeyHint = box.returnKey
  field.autocomplete = 'off'
  field.value = box.string
  const follow = () => lay(field, box, over)
  follow()
  over.parentElement!.append(field)
  field.focus()
  // On iPhones select() may do nothing.
  if (box.isProposal) field.setSelectionRange(0, field.value.length)
  box.schedule(follow, 0)

  const listening = new AbortController()
  const { signal } = listening
  const typed = () => box.type(field.value)
  field.addEventListener('input', (event) => (event as InputEvent).isComposing || typed(), { signal })
  field.addEventListener('compositionend', typed, { signal })
  field.addEventListener(
    'keydown',
    (event) => {
      const { key, keyCode, isComposing, shiftKey } = event as KeyboardEvent
      if (isComposing || keyCode === COMPOSING) return
      if (key !== 'Tab' && (key !== 'Enter' || box.multiline)) return
      event.preventDefault()
      if (key === 'Tab') box.pressTab(shiftKey)
      else box.pressReturn()
    },
    { signal },
  )
  const leave = () => {
    typed()
    box.blur()
  }
  field.addEventListener('blur', leave, { signal })
  // Not before the finger is lifted, since the page moves once the keyboard closes; but before the game hears of it.
  const pressed = () => over.addEventListener('pointerup', leave, { signal, capture: true })
  over.addEventListener('pointerdown', pressed, { signal })
  // The mouse click that browsers imitate after the tap would set the caret, or miss a field that has moved.
  over.addEventListener('touchend', (event) => event.preventDefault(), { signal, once: true })

  return {
    write(text) {
      if (field.value !== text) field.value = text
    },
    close() {
      // A word that is still being put together counts as well.
      if (box.enabledInHierarchy) typed()
      listening.abort()
      box.unschedule(follow)
      field.blur()
      // The field stays in the page, and may have held a password.
      field.value = ''
      field.style.display = 'none'
    },
  }
}

/** A field that only shows the box's text; touches go through it. */
export function showOnPage(box: EditBox): PageInput | undefined {
  if (!page) return undefined
  const over = page
  const field = document.createElement(box.multiline ? 'textarea' : 'input')
  field.inert = true
  const follow = () => lay(field, box, over)
  over.parentElement!.append(field)
  box.schedule(follow, 0)
  return {
    write(text) {
      field.value = box.password ? '•'.repeat(text.length) : text
      field.placeholder = box.placeholder
      follow()
    },
    close() {
      box.unschedule(follow)
      field.remove()
    },
  }
}

/** Puts the field where the box is seen, with its letters. */
function lay(field: Field, box: EditBox, over: HTMLElement): void {
  const { node, font, lineHeight, horizontalAlign } = box
  const { x, y, width, height } = node.worldBox
  const { visible, scale } = stage
  const unit = (scale * height) / node.height
  Object.assign(field.style, {
    all: 'unset',
    position: 'absolute',
    pointerEvents: field.inert ? 'none' : 'auto',
    left: `${over.offsetLeft + (x - visible.x) * scale}px`,
    top: `${over.offsetTop + (visible.y + visible.height - y - height) * scale}px`,
    width: `${width * scale}px`,
    height: `${height * scale}px`,
    font: fontText({ ...font, size: font.size * unit }),
    lineHeight: box.multiline ? `${lineHeight * unit}px` : `${height * scale}px`,
    textAlign: ['left', 'center', 'right'][horizontalAlign],
    color: colorText(node.color),
    whiteSpace: box.multiline ? 'pre-wrap' : 'nowrap',
    // Some browsers draw the caret over a canvas only when the field itself changes.
    textShadow: loop.frames % 2 ? 'rgba(0,0,0,0) 0 0 0' : '',
  })
}
