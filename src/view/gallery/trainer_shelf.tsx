import { BaseComponent } from '../../core/component/base_component'
import { Btn, signs } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { role_flag_unit } from '../trainer'
import { Shelf, Specimens } from './shelf'

export const layout = (
  <Shelf>
    <Specimens of="common_changehead_pop: the older choice of a portrait">
      <Btn text={signs('Portraits')} click="openPortraits" />
    </Specimens>
    <Specimens of="get_smelt_pop: one piece to put on">
      <Btn text={signs('A piece')} click="openPiece" />
    </Specimens>
    <Specimens of="role_flag_unit">
      <prefab is="role_flag_unit" name="flag" />
    </Specimens>
  </Shelf>
)

/** What belongs to the trainer and nothing in the game opens. */
export class trainer_shelf extends BaseComponent {
  override initWidget(): void {
    this.part('flag', role_flag_unit).setData({ name: roleData().name ?? 'Linnea' })
  }

  openPortraits(): void {
    zqx.ViewMgr.showUI('common_changehead_pop')
  }

  /** A spare one of the bag if there is any, so that it can be put on. */
  openPiece(): void {
    const pieces = Config('equipment') ?? {}
    const spare = zqx.NewStore.getData('bagInfo').mapBag?.find(({ id, enter }) => !enter && id in pieces)
    zqx.ViewMgr.showUI('get_smelt_pop', null, 0, { item: spare ?? { id: Number(Object.keys(pieces)[0]) } })
  }
}
