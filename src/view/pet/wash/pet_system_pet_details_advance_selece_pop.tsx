import { its, Pending } from '../../../core/component/pending'
import { Btn, Buttons, Pop, Txt } from '../../../core/kit'
import { type Bag, Proto_MAP } from '../../../protocol'
import { PET_BAG, type Pet } from '../../../rules/pet'
import { settleRoll } from '../../common/rolls'
import { view_base } from '../../view_base'
import { petOf } from '../record'
import { pet_system_pet_details_advance_selece_unit } from './pet_system_pet_details_advance_selece_unit'

// A stray tap beside the window must not drop what was paid for.
export const layout = (
  <Pop
    title={['洗练结果', 'New roll', '재설정 결과']}
    width={688}
    gap={16}
    close={false}
    fields={{ switch: false }}
  >
    <column gap={6}>
      <Txt as="rowTitle" text={['当前', 'Now', '현재']} />
      <prefab is="pet_system_pet_details_advance_selece_unit" name="before" />
      <Txt as="rowTitle" role="stressed" text={['洗练后', 'Rolled', '재설정 후']} />
      <prefab is="pet_system_pet_details_advance_selece_unit" name="after" />
    </column>
    <Buttons>
      <Btn text={['放弃', 'Drop it', '포기']} click="close" />
      <Btn kind="gold" text={['保留', 'Keep it', '적용']} click="didClickYes" />
    </Buttons>
  </Pop>
)

/** A pet as it is and as the wash would leave it; the result counts only if the player keeps it. */
export class pet_system_pet_details_advance_selece_pop extends view_base {
  /** What was paid for stays in sight until it is kept. */
  private readonly keeping = new Pending(this, (how) => {
    if (how === 'answered') this.close()
  }).untilDiffers(its('equipdata'))
  private wanted = false
  private result!: Bag.MsgPracticeRsp
  private pet!: Pet

  override initData(result: Bag.MsgPracticeRsp): void {
    const pet = petOf(result.uid)
    if (!pet) throw new Error(`The washed pet ${result.uid} is not in the bag`)
    this.result = result
    this.pet = pet
  }

  override initWidget(): void {
    const { pet, result } = this
    this.part('before', pet_system_pet_details_advance_selece_unit).initData(0, pet)
    this.part('after', pet_system_pet_details_advance_selece_unit).initData(1, {
      ...pet,
      equipdata: result.newList,
    })
    this.follow(this.closeIfKept)
  }

  /** The answer may have been lost with the line. */
  private closeIfKept(): void {
    const gear = petOf(this.result.uid)?.equipdata
    if (!this.wanted || JSON.stringify(gear) !== JSON.stringify(this.result.newList)) return
    // The same halos may have been rolled.
    this.keeping.end()
    this.close()
  }

  override close(): void {
    settleRoll(this.result)
    super.close()
  }

  didClickYes(): void {
    const { uid } = this.result
    this.wanted = true
    this.keeping.ask(Proto_MAP.Bag.MsgPracticeSaveReq, { bagType: PET_BAG, uid, save: true })
  }
}
