import type { Node, Skeleton, Urgency } from '#engine'
import { EnumDirection, globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** How often an animation plays; -1 for ever. */
export interface LoopOption {
  loop: number
}

/** Reads what callers give for it: a count, true for once, nothing for ever. */
function loopOption(loop?: LoopOption | number | boolean): LoopOption {
  if (typeof loop === 'object') return loop
  return { loop: Number(loop) >= 1 ? Number(loop) : -1 }
}

/** A node that plays a clip, from 1, of a creature's walking figure. */
export function createFollowSprite(imageId: number, clip = 0, loop?: LoopOption | number | boolean): Node {
  const path = `${globals.ResNetPath}follow/${Config('image')?.[imageId]?.follow}`
  return zqx.ResMgr._createEAnimByPath(path, loopOption(loop), undefined, undefined, clip)
}

/** How a species looks on maps and in battles. */
export const imageOfSpecies = (id: number) => Config('image')?.[Config('card')?.[id]?.image ?? 0]

/** Lets a figure come that will be seen soon; until then it stays for a while. */
export function fetchFigure(folder: string, direction: number, urgency?: Urgency): void {
  const path = `${globals.ResNetPath}${folder}/${EnumDirection[direction]}`
  zqx.ResMgr.countAnima(path)
  zqx.ResMgr.getAnimFile(path, () => {}, undefined, urgency)
  zqx.ResMgr.releaseAnima(path)
}

const petActions = ['1siyang', '2wanju_1', '2wanju_2', '3zhiliao', '4qingli', '5duohuoa', '6daiji']

/** Shows a pet in an action; the caller gives the figure back with `releaseAnima`. */
export function getPetAniFunc(pet: number | string, action: number, skeleton: Skeleton) {
  const path = `${globals.ResNetPath}pet/${pet}`
  zqx.ResMgr.countAnima(path)
  zqx.ResMgr.getSkeletonAnim(path, (data) => {
    if (!skeleton.isValid) return
    skeleton.data = data
    skeleton.play(petActions[action], true)
  })
}
