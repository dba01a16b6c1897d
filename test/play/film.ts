import type { Acts, Language } from './acts'

export type Step = { [Name in keyof Acts]: [Name, ...Parameters<Acts[Name]>] }[keyof Acts]

/** A screen to be photographed, with the steps that lead there from the one before. */
export interface Shot {
  steps: Step[]
  test: string
  caption: string
  /** The views that were open. */
  views: string[]
}

/** What a page offers to whoever shows it a film. */
export interface Projector {
  open(language: Language): Promise<void>
  play(steps: Step[]): Promise<void>
  draw(): Promise<{ views: string[]; faults: string[]; notes: string[] }>
}

/** What a page can be told: callbacks in data are left out, and later changes don't reach it. */
function copy(value: unknown): unknown {
  if (value === undefined || value instanceof Uint8Array) return value
  return typeof value === 'function' ? String(value) : JSON.parse(JSON.stringify(value))
}

/** Why a screen was kept. A test's last one is shown only in a file that marks none. */
export type Reason = 'marked' | 'failed' | 'last'

/** Everything that was done to the client in one file. */
export class Film {
  private readonly shots: (Shot & { reason: Reason })[] = []
  private steps: Step[] = []
  /** False while a test does to the client what no page can know of. */
  rolling = true

  add(name: keyof Acts, args: unknown[]): void {
    if (!this.rolling) return
    this.steps.push([name, ...args.map(copy)] as Step)
  }

  shoot(shot: Omit<Shot, 'steps'>, reason: Reason): void {
    if (!this.rolling) return
    this.shots.push({ ...shot, reason, steps: this.steps })
    this.steps = []
  }

  cut(): Shot[] {
    const all = !this.shots.some(({ reason }) => reason === 'marked')
    let skipped: Step[] = []
    return this.shots.flatMap((shot) => {
      const steps = [...skipped, ...shot.steps]
      const wanted = all || shot.reason !== 'last'
      skipped = wanted ? [] : steps
      return wanted ? { ...shot, steps } : []
    })
  }
}
