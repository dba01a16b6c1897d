import type { GuideStepRow } from '../../tables/rows/guidestep'

export interface Touch {
  phase: 'start' | 'move' | 'end'
  /** It is in a hole now, it began in one, and it has moved. */
  inside: boolean
  beganInside: boolean
  moved: boolean
}

/** What a step makes of a touch. */
export interface Verdict {
  /** It reaches the game; when this says nothing, the last decision stands. */
  passes?: boolean
  /** The step ends now, or in the next frame. */
  ends?: boolean
  endsSoon?: boolean
  showsHalo?: boolean
  hidesContent?: boolean
  hidesBigArrow?: boolean
}

export function judge(step: Partial<GuideStepRow>, { phase, inside, beganInside, moved }: Touch): Verdict {
  if (!inside) {
    if (phase === 'start') return { passes: !!step.piercebg, showsHalo: true }
    if (phase === 'move') return { passes: !!step.movepicrecebg }
    return {
      passes: !!(moved ? step.movepicrecebg : step.piercebg),
      ends: step.eventbg === 1,
      endsSoon: moved && !!step.moveeventbg,
    }
  }
  if (phase === 'start') return { passes: !!step.pierce, hidesContent: !!step.touchhide }
  if (!beganInside) return {}
  if (phase === 'move') return { passes: !!step.movepicrece }
  return {
    passes: !!step.pierce,
    ends: step.event === 1,
    endsSoon: moved && !!step.moveevent,
    hidesBigArrow: !!step.touchhidebigarraows,
  }
}
