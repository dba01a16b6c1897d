import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getItemPath } from '../../core/component/picture_paths'
import { SpriteList } from '../../core/component/sprite_list'
import { CellFrame, Piece, Txt } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { isMaterialFor, type Pet } from '../../rules/pet'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { isAsChosen } from '../common/as_chosen'
import { allPets, petName, petOf, petQuality } from './record'

const NO_OTHER = 1002422

/** The place for the pets of its own kind that a pet's step uses up. */
export class MaterialSlot extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={112} height={186} {...props}>
        <Piece is="pill" width={139} scale={0.72} centerX={0} top={97} />
        <CellFrame name="frame" scale={100 / 104} y={43} />
        <sprite name="spIcon" width={80} height={80} y={46} />
        <Piece name="ndAdd" is="plus" scale={0.7} y={43} />
        <Txt name="txtCount" as="count" size={22} y={-22} />
        <Txt
          name="txtName"
          as="mapName"
          width={112}
          height={52}
          bottom={0}
          align="center"
          overflow="shrink"
        />
      </node>
    )
  }

  /** As they were when the player chose them. */
  private materials: readonly Pet[] = []
  private pet: Pet | undefined
  private needed = 0

  override initWidget(): void {
    this.addStateLister(({ data }) => {
      // While an advance is open, the wash lies on a hidden tab.
      if (this.node.activeInHierarchy) this.fill(data.flatMap((uid) => petOf(uid) ?? []))
    }, 'advanceSelectBack')
  }

  get chosen(): number[] {
    return this.materials.map(({ uid = 0 }) => uid)
  }

  /** What was chosen for one step isn't for the next. News of anything else leave it. */
  show(pet: Pet, needed: number): void {
    const isSame = JSON.stringify(pet) === JSON.stringify(this.pet)
    this.pet = pet
    this.needed = needed
    this.write('txtName', petName(pet))
    this.fill(isSame ? this.materials.filter((each) => isAsChosen(each, petOf(each.uid))) : [])
  }

  /** Opens the chooser. */
  choose(): void {
    const { pet, needed } = this
    const list = allPets().filter((other) => pet && isMaterialFor(pet, other))
    if (!list.length) return refuse(NO_OTHER)
    zqx.ViewMgr.showUI('pet_system_pet_details_advance_look_pop', null, 0, { costpet: needed, list })
  }

  private fill(materials: readonly Pet[]): void {
    const pet = materials.length ? this.pet : undefined
    this.materials = materials
    this.part('frame', SpriteList).index = pet ? petQuality(pet) : 0
    this.picture('spIcon', pet && getItemPath(pet.id))
    this.shown('ndAdd', !pet)
    this.write('txtCount', `${materials.length}/${this.needed}`)
    this.part('txtCount').color = textColor.onDark[materials.length < this.needed ? 'short' : 'enough']
  }
}
