import { instantiate, type NodeProps, type NodeRecord, Skeleton } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { globals } from '../../global'
import type { Pet } from '../../rules/pet'
import { zqx } from '../../zqx'
import { isSick } from './record'

/** The height of a pet's own picture. */
const NATURAL = 320
const Action = { sick: 3, idle: 6 } as const

/** A living pet, sick or well. Its place is that of the feet. */
export class PetFigure extends BaseComponent {
  static layout({ size = NATURAL, ...props }: NodeProps & { size?: number }): NodeRecord {
    return <node scale={size / NATURAL} {...props} />
  }

  private onShow: { kind: number; action: number } | undefined

  show(pet: Pet, sick = isSick(pet)): void {
    const action = sick ? Action.sick : Action.idle
    if (this.onShow?.kind === pet.id && this.onShow.action === action) return
    // A skeleton of its own, so that a file that comes late can't replace a later pet.
    const body = instantiate({ name: 'body', layout: <skeleton /> })
    for (const old of [...this.node.children]) old.destroy()
    this.node.addChild(body)
    zqx.CodeBase.getPetAniFunc(pet.id, action, body.getComponent(Skeleton)!)
    this.giveBack()
    this.onShow = { kind: pet.id, action }
  }

  override cleanUp(): void {
    super.cleanUp()
    this.giveBack()
  }

  private giveBack(): void {
    if (this.onShow) zqx.ResMgr.releaseAnima(`${globals.ResNetPath}pet/${this.onShow.kind}`)
    this.onShow = undefined
  }
}
