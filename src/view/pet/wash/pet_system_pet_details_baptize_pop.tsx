import { Pending } from '../../../core/component/pending'
import { Btn, Buttons, List, Panel, Pop, Txt } from '../../../core/kit'
import { NO_ANSWER, refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { aptitudeOf, haloCount, MOST_HALOS, oddsFor, PET_BAG, type Pet } from '../../../rules/pet'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { isNewRoll } from '../../common/rolls'
import { view_base } from '../../view_base'
import { aptitudeName, petOf } from '../record'
import { pet_system_pet_details_baptize_unit } from './pet_system_pet_details_baptize_unit'

const side = (heading: string, list: string) => (
  <column gap={8}>
    <Txt
      name={heading}
      as="rowTitle"
      width={272}
      height={40}
      align="center"
      valign="center"
      overflow="shrink"
    />
    <List
      name={list}
      cell="pet_system_pet_details_baptize_unit"
      gap={4}
      width={272}
      height={88}
      maxLength={460}
    />
  </column>
)

export const layout = (
  <Pop title={['洗练概率', 'Reroll odds', '재설정 확률']} width={688}>
    <Panel is="inset" padding={20}>
      <row gap={16} align="start">
        {side('txtAptitude', 'svAptitudes')}
        {side('txtHalos', 'svHalos')}
      </row>
    </Panel>
    <Txt
      as="note"
      role="note"
      width={600}
      align="center"
      text={[
        '材料宠物将被消耗。洗练后可选择是否保留结果。',
        'The other pet is used up. You decide afterwards whether to keep the result.',
        '재료 펫은 사라집니다. 재설정 후 결과를 적용할지 정할 수 있습니다.',
      ]}
    />
    <Buttons>
      <Btn text={1002426} click="close" />
      <Btn kind="gold" text={['开始洗练', 'Reroll', '재설정하기']} click="didClickYes" />
    </Buttons>
  </Pop>
)

const [APTITUDE, HALOS, NO_CHANGE, HALO] = [1001938, 1001939, 1001941, 1002417]

/** The odds of a wash. Once it is paid for, the window stays until it can hand the result on. */
export class pet_system_pet_details_baptize_pop extends view_base {
  private readonly washing = new Pending(this, (how) => {
    if (how === 'reconnected') refuse(NO_ANSWER)
  })
  private asked = false
  private pet!: Pet
  private material!: Pet

  override initData({ own, other }: { own: Pet; other: number }): void {
    const material = petOf(other)
    if (!material) throw new Error(`There is no pet ${other} to wash with`)
    this.pet = own
    this.material = material
  }

  override initWidget(): void {
    const { pet, material } = this
    this.addStateLister((result) => {
      if (result.bagType !== PET_BAG || result.uid !== pet.uid || !isNewRoll(result, this.asked)) return
      this.washing.end()
      zqx.ViewMgr.showUI('pet_system_pet_details_advance_selece_pop', null, 0, result)
      this.close()
    }, 'MsgPracticeRsp')
    this.write('txtAptitude', text(APTITUDE) + aptitudeName(aptitudeOf(pet)))
    this.write('txtHalos', text(HALOS) + haloCount(pet))
    const grades = oddsFor(Config('petbathaptitudes'), aptitudeOf, pet, material)
    const halos = oddsFor(Config('petbath'), haloCount, pet, material)
    if (!grades || !halos)
      console.error(`There are no wash odds for the pets ${pet.uid} and ${material.uid}.`)
    const full = haloCount(pet) >= MOST_HALOS
    this.showOdds('svAptitudes', grades?.weight, grades?.aptitudes, aptitudeName)
    this.showOdds('svHalos', halos?.weight, halos?.haloadd, (added) => `${text(HALO)} +${full ? 0 : added}`)
  }

  private showOdds(
    list: string,
    weights: number[] = [],
    outcomes: number[] = [],
    named: (outcome: number) => string,
  ): void {
    this.list(list, pet_system_pet_details_baptize_unit).showItem(
      weights.map((weight, at) => ({
        weight,
        outcome: outcomes[at] ? named(outcomes[at]) : text(NO_CHANGE),
      })),
    )
  }

  didClickYes(): void {
    const [uid = 0, other = 0] = [this.pet.uid, this.material.uid]
    this.asked = true
    this.washing.ask(Proto_MAP.Bag.MsgPracticeReq, { bagType: PET_BAG, uid, useList: [other] })
  }

  override close(): void {
    if (!this.washing.waiting) super.close()
  }
}
