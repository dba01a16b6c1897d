import { figure, isTrainer } from '../figures'
import type { Painter } from '../painter'
import { inset } from '../svg'

// Who speaks in the dialogues: creatures whole, trainers down to the waist. The two heroes have names of their own.

const HEROES: Record<string, string> = { zhujue1: 'm8', zhujue2: 'f12' }

export const path: Painter['path'] = /^guide\/([^/]+)$/
export const samples = ['guide/zhujue1', 'guide/zhujue2', 'guide/m12']

export const paint: Painter['paint'] = ([, name]) => {
  const who = HEROES[name!] ?? name!
  const view = isTrainer(who) ? '30 6 140 140' : '10 0 180 180'
  return { width: 640, height: 640, markup: inset(0, 0, 640, 640, view, figure(who, 'front-side')) }
}
