/** Puts a text into the device's clipboard; false when the device doesn't let us. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return copySelected(text)
  }
}

/** For pages that are not served safely, and old browsers. */
function copySelected(text: string): boolean {
  const box = document.createElement('textarea')
  box.value = text
  box.readOnly = true
  document.body.append(box)
  box.select()
  const copied = document.execCommand('copy')
  box.remove()
  return copied
}
