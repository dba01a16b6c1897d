import { Btn, Buttons, Pop, Txt } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { GearGrid } from '../gear'
import { view_base } from '../view_base'
import { carryOn_risingStar_choice_item_unit } from './carryOn_risingStar_choice_item_unit'
import { materialsFor, type StarNeed } from './star_needs'

export const layout = (
  <Pop title={['选择材料', 'Choose materials', '재료 선택']} gap={16}>
    <Txt name="txtChoice" as="rowTitle" />
    <GearGrid
      name="materials"
      cell="carryOn_risingStar_choice_item_unit"
      width={552}
      height={400}
      empty={['没有合适的材料', 'You have nothing that fits', '맞는 재료가 없습니다']}
    />
    <Buttons>
      <Btn text={['取消', 'Cancel', '취소']} click="clickBtnNoFunc" />
      <Btn name="btnRH" kind="gold" text={['确定', 'Confirm', '확인']} click="clickBtnYesFunc" />
    </Buttons>
  </Pop>
)

const CHOSEN = 1001714
const ENOUGH_CHOSEN = 1001877

/** Chooses the materials for one need of a new star; only a confirmed choice counts. */
export class carryOn_risingStar_choice_pop extends view_base {
  private need!: StarNeed
  private arr: number[] = []

  override initData(need: StarNeed & { chosen: readonly number[] }): void {
    this.need = need
    this.arr = [...need.chosen]
  }

  override initWidget(): void {
    this.addStateLister(({ uid }) => this.toggle(uid), 'carryOn_risingStar_choice')
    this.follow(this.draw)
  }

  private draw(): void {
    const { arr, need } = this
    this.write('txtChoice', `${text(CHOSEN)}${arr.length} / ${need.num}`)
    this.list('materials', carryOn_risingStar_choice_item_unit).showItem(
      materialsFor(need).map((gear) => ({
        gear,
        ticked: arr.includes(gear.uid),
      })),
    )
  }

  private toggle(uid: number): void {
    if (this.arr.includes(uid)) this.arr = this.arr.filter((other) => other !== uid)
    else if (this.arr.length < this.need.num) this.arr.push(uid)
    else refuse(ENOUGH_CHOSEN)
    this.draw()
  }

  clickBtnNoFunc(): void {
    this.close()
  }

  clickBtnYesFunc(): void {
    zqx.NewStore.triggerDesignListener('carryOn_risingStar_choiceArr', {
      quality: this.need.quality,
      arr: this.arr,
    })
    this.close()
  }
}
