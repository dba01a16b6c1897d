import { Btn, type Caption, ItemCell, Panel, Pop, Showcase, Txt } from '../../core/kit'
import { SLOTS } from '../../mgrs/code_base/teams'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { chosenTeam, healthOf } from './land'
import { type Patient, secret_sprite_unit } from './secret_sprite_unit'

export const CareWindow = ({ title, line, verb }: Record<'title' | 'line' | 'verb', Caption>) => (
  <Pop width={576} gap={16} title={title}>
    <Showcase width={496}>
      <ItemCell name="item" />
    </Showcase>
    <Txt text={line} as="label" width={496} align="center" overflow="resizeHeight" />
    <Panel is="inset" width={496} padding={20} gap={14}>
      {[SLOTS.slice(0, 3), SLOTS.slice(3)].map((slots) => (
        <row gap={32}>
          {slots.map((slot) => (
            <prefab is="secret_sprite_unit" name={`patient${slot}`} />
          ))}
        </row>
      ))}
    </Panel>
    <Btn text={verb} kind="gold" as="wide" click="didClickSure" />
  </Pop>
)

/** The base of the pop-ups that spend a land's item on the chosen team. */
export abstract class TeamCare extends view_base {
  protected abstract readonly itemId: number
  protected readonly cells = SLOTS.map((slot) => this.part(`patient${slot}`, secret_sprite_unit))

  abstract didClickSure(): void

  override initWidget(): void {
    this.part('item', common_itemicon_unit).setData({ id: this.itemId, btnBool: true })
  }

  protected showTeam(click?: Patient['click']): void {
    const index = chosenTeam()
    const team = zqx.CodeBase.getEvelsTeam().find((each) => each.index === index)
    for (const [slot, cell] of this.cells.entries()) {
      const item = team?.teamList[slot]
      const curKey = item ? team.stand?.indexOf(item.uid) : undefined
      cell.initData(slot, { item, curKey, curHp: healthOf(index)[curKey ?? -1], ...(click && { click }) })
    }
  }

  protected spend(zuvoIndex?: number): void {
    const { itemId: id } = this
    zqx.NewStore.triggerDesignListener('useLandItem', { id, teamIndex: chosenTeam(), zuvoIndex })
    this.close()
  }
}
