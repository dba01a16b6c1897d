import { globals } from '../../../global'
import { zqx } from '../../../zqx'
import { redPoints as composites } from '../../redpoint_mgr/composites'
import type { RedCfg } from '../../redpoint_mgr/red_cfgs'
import type { SortedButtons } from './button_rows'
import { getBtnOpen } from './open_states'

/** What decided the red points of gathering buttons before their members did, without mere lists of members. */
const earlier = new Map<number, RedCfg | undefined>()

/** From now on the red point of a gathering button also shines for its members. */
export function gatherRedPoints({ members }: SortedButtons): void {
  if (!zqx.RPMgr || !members.size) return
  const cfgs = zqx.RPMgr.getRedCfgs()
  for (const [id, own] of members) {
    const before = cfgs[id]
    if (!earlier.has(id)) earlier.set(id, before && before.func in composites ? undefined : before)
    const deciders = [earlier.get(id), ...own.map((member) => cfgs[member])]
    cfgs[id] = { func: 'actBtnsRed', event: deciders.flatMap((cfg) => cfg?.event ?? []) }
  }
  zqx.RPMgr.initRedPointMgr()
}

export function anyMemberShines(id: number, members: readonly number[]): boolean {
  const cfgs = zqx.RPMgr.getRedCfgs()
  const shines = (member: number) =>
    getBtnOpen(member) && (globals.FirstRedBtnIds[member] || decide(member, cfgs[member]))
  return members.some(shines) || decide(id, earlier.get(id))
}

const decide = (id: number, cfg: RedCfg | undefined) => !!cfg && !!zqx.RPMgr.ask(cfg.func, id)
