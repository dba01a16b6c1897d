import { Btn, List, Pop } from '../../../core/kit'
import { refuse, text } from '../../../mgrs/code_base/say'
import type { Pet } from '../../../rules/pet'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { pet_system_pet_details_advance_look_unit } from './pet_system_pet_details_advance_look_unit'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The chooser has closed, with these pets ticked. */
    advanceSelectBack: { data: number[] }
  }
}

export const layout = (
  <Pop title={['选择材料宠物', 'Choose pets to use up', '재료 펫 선택']} width={688} gap={16}>
    <List
      name="svPets"
      cell="pet_system_pet_details_advance_look_unit"
      gap={6}
      width={616}
      height={250}
      maxLength={700}
      enterAnim={false}
    />
    <Btn kind="gold" label="txtDone" click="close" />
  </Pop>
)

const ENOUGH = 1001716
const DONE = 1002425

/** Picks the pets for an advance or a wash. */
export class pet_system_pet_details_advance_look_pop extends view_base {
  private most = 0
  private pets: readonly Pet[] = []
  private readonly chosen = new Set<number>()

  override initData({ costpet, list }: { costpet: number; list: readonly Pet[] }): void {
    this.most = costpet
    this.pets = list
  }

  override initWidget(): void {
    this.addStateLister(({ data }) => this.tick(data.uid, data.select), 'petAdvanceSelect')
    this.draw()
  }

  /** However it was closed. */
  override onDestroy(): void {
    super.onDestroy()
    zqx.NewStore.triggerDesignListener('advanceSelectBack', { data: [...this.chosen] })
  }

  private tick(uid: number, select: boolean): void {
    if (!select) this.chosen.delete(uid)
    else if (this.chosen.size < this.most) this.chosen.add(uid)
    else return refuse(ENOUGH)
    this.draw()
  }

  private draw(): void {
    const entries = this.pets.map((pet) => ({ pet, ticked: this.chosen.has(pet.uid ?? 0) }))
    this.list('svPets', pet_system_pet_details_advance_look_unit).showItem(entries)
    this.write('txtDone', `${text(DONE)} (${this.chosen.size}/${this.most})`)
  }
}
