export interface Spin {
  /** The slots that light up, from 1, and when, in seconds. */
  steps: { slot: number; at: number }[]
  /** When the item is in its slot. */
  end: number
}

const FAST = 0.1
const SLOWING = 0.025
const REST = 0.5

/** A run over the open slots that slows down and stops on `pos`. With a single slot there is none. */
export function spin(open: number, pos: number, random = Math.random): Spin {
  if (open < 2) return { steps: [], end: 0 }
  const slots: number[] = []
  const draw = (except = slots.at(-1)) => {
    const others = Array.from({ length: open }, (_, at) => at + 1).filter((slot) => slot !== except)
    slots.push(others[Math.floor(random() * others.length)]!)
  }
  while (slots.length < Math.ceil(3.5 * open)) draw()
  if (open === 2 && pos === 2 && slots.at(-1) === 1) slots.push(2)
  const fast = slots.length
  while (slots.length < fast + Math.ceil(1.5 * open) - 1) draw()
  draw(pos)
  slots.push(pos)

  let time = FAST
  const steps = slots.map((slot, step) => {
    const at = time
    time += step < fast ? FAST : SLOWING * (step - fast + 1)
    return { slot, at }
  })
  return { steps, end: time + REST }
}
