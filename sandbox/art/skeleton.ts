import type { Drawing } from './painter'
import { inset } from './svg'

// Skeletons in the published JSON form: y runs up, angles turn left, times are seconds.

interface Part {
  size: number
  view: string
  markup: string
}

interface Bone {
  name: string
  parent?: string
  x?: number
  y?: number
  scaleY?: number
}

type Attachment = object
type Key = { time: number } & Record<string, number | string | null>

export interface Motion {
  bones?: Record<string, Partial<Record<'rotate' | 'translate' | 'scale', Key[]>>>
  slots?: Record<string, Partial<Record<'attachment' | 'color' | 'alpha', Key[]>>>
  deform?: Record<
    'default',
    Record<string, Record<string, ({ time: number; vertices?: number[] } & object)[]>>
  >
}

export interface Skeleton {
  bones: Bone[]
  /** From back to front; each shows one of its attachments at a time. */
  slots: { name: string; bone: string; attachment?: string; color?: string }[]
  attachments: Record<string, Record<string, Attachment>>
  /** The first one is played when nobody names another. */
  animations: Record<string, Motion>
}

/** Puts all parts on one page and writes down where each lies. */
export function skeletonFile(parts: Record<string, Part>, skeleton: Skeleton): Drawing {
  const gap = 2
  const height = Math.max(...Object.values(parts).map(({ size }) => size)) + 2 * gap
  let x = gap
  const lines: string[] = []
  const markup = Object.entries(parts).map(([name, part]) => {
    const { size, view } = part
    lines.push(
      name,
      '  rotate: false',
      `  xy: ${x}, ${gap}`,
      `  size: ${size}, ${size}`,
      `  orig: ${size}, ${size}`,
      '  offset: 0, 0',
      '  index: -1',
    )
    const placed = inset(x, gap, size, size, view, part.markup)
    x += size + gap
    return placed
  })
  const page = [
    '',
    'skeleton.png',
    `size: ${x}, ${height}`,
    'format: RGBA8888',
    'filter: Linear,Linear',
    'repeat: none',
  ]
  const { bones, slots, attachments, animations } = skeleton
  return {
    width: x,
    height,
    markup: markup.join(''),
    description: {
      skeleton: { width: height, height },
      bones: [{ name: 'root' }, ...bones.map((bone) => ({ parent: 'root', ...bone }))],
      slots,
      skins: [{ name: 'default', attachments }],
      animations,
      z: [...page, ...lines, ''].join('\n'),
      p: 1,
    },
  }
}

const SMOOTH = { curve: 0.3, c3: 0.7 }
const keys = (name: string[], steps: readonly (readonly number[])[]): Key[] =>
  steps.map(([time, ...values]) => ({
    time: time!,
    ...Object.fromEntries(name.map((key, i) => [key, values[i]!])),
    ...SMOOTH,
  }))

/** Keys of a bone: [time, degrees] … */
export const rotate = (...steps: [number, number][]) => keys(['angle'], steps)
/** … [time, x, y], added to where the bone is … */
export const move = (...steps: [number, number, number][]) => keys(['x', 'y'], steps)
/** … [time, width, height] as factors. */
export const stretch = (...steps: [number, number, number][]) => keys(['x', 'y'], steps)
/** Which attachment a slot shows from when on; null shows nothing. */
export const show = (...steps: [number, string | null][]): Key[] =>
  steps.map(([time, name]) => ({ time, name }))
export const tint = (...steps: [number, string][]): Key[] => steps.map(([time, color]) => ({ time, color }))
