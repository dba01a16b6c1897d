import { ChoiceCell } from '../../../core/component/choice'
import { Piece, painted, pressable, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { petLevel } from '../../../rules/pet'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { petHeadPath, petName, petOf } from '../../pet'
import { groupOfEgg } from '../house'
import { isEgg, kindOf, type Resident } from './residents'

const LINE = { left: 6, right: 6, height: 28, align: 'center', valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={124} height={140} use={[painted('row'), pressable('didClickBtn', { clickDelay: 0 })]}>
    <Piece name="ndSelect" is="row-on" cover />
    <sprite name="spHead" centerX={0} top={2} width={78} height={78} />
    <Txt name="txtLevel" as="badge" role="note" top={76} {...LINE} />
    <Txt name="txtName" as="mapName" bottom={12} {...LINE} />
  </node>
)

const LEVEL = 1001493

/** A pet or an egg in the room's list. */
export class breedingRoom_pet_unit extends ChoiceCell<Resident> {
  protected draw(resident: Resident): void {
    const pet = isEgg(resident) ? undefined : petOf(resident.petUid)
    const picture = Config('pet')?.[kindOf(resident)]?.[pet ? 'icon' : 'eggicon']
    this.picture('spHead', picture && petHeadPath(picture))
    this.write('txtLevel', pet && text(LEVEL, petLevel(pet)))
    this.caption(pet ? petName(pet) : zqx.CodeBase.getConfigRealStr(groupOfEgg(resident.id), 'eggname'))
  }

  override setSelect(chosen: boolean): void {
    this.setShowSelected(chosen)
  }

  setShowSelected(chosen: boolean): void {
    this.shown('ndSelect', chosen)
  }

  didClickBtn(): void {
    this.didClick()
  }
}
