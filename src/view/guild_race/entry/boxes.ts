import type { BaseComponent } from '../../../core/component/base_component'
import type { Caption, Wash } from '../../../core/kit'
import type { Boxes } from '../race'

/** Tells the owner whenever the server has counted the boxes. */
export function hearBoxes(owner: BaseComponent, counted: (boxes: Boxes) => void): void {
  for (const name of ['MsgRunInfoRsp', 'MsgGetRunBoxRsp'] as const)
    owner.addStateLister(({ box }) => counted(box), name)
}

/** By kind. */
export const BOX_LOOKS: readonly { name: Caption; wash: Wash; about: number }[] = [
  { name: ['普通宝箱', 'Ordinary chest', '일반 상자'], wash: 'wind', about: 1003188 },
  { name: ['高级宝箱', 'Premium chest', '고급 상자'], wash: 'light', about: 1003189 },
]

export const NO_BOX = 1003269
