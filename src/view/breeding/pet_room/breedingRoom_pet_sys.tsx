import { Widget } from '#engine'
import { Choice } from '../../../core/component/choice'
import { Pending } from '../../../core/component/pending'
import { getRewardPath } from '../../../core/component/picture_paths'
import { FullView, List, Piece, Strip, Txt } from '../../../core/kit'
import { refuse, tellPrice } from '../../../mgrs/code_base/say'
import { type PetHouse, Proto_MAP } from '../../../protocol'
import { Care } from '../../../rules/breeding'
import { Config } from '../../../tables'
import { configNumber } from '../../../tables/config_value'
import type { CareRow } from '../../../tables/rows/interact'
import { zqx } from '../../../zqx'
import { common_universal_currency_unit } from '../../item/common_universal_currency_unit'
import { allPets } from '../../pet'
import { view_base } from '../../view_base'
import { askForHouse, canPay, moodOfHouse } from '../house'
import { COINS, DIAMONDS, Purses, showRules } from '../purses'
import { breedingRoom_pet_play_unit } from './breedingRoom_pet_play_unit'
import { breedingRoom_pet_unit } from './breedingRoom_pet_unit'
import { caresFor, priceOfCare } from './cares'
import { isEgg, kindOf, objection, type Resident, residentOf, residents } from './residents'
import { RoomStage } from './room_stage'

const [OVER_LIST, OVER_CARES] = [348, 534]

export const layout = (
  <FullView title={['宠物房', 'Pet room', '펫 룸']} help="didClickGuideFunc">
    <Strip is="pill" left={0} top={0} height={44} gap={8} padding={{ left: 0, right: 18 }}>
      <sprite name="spMood" width={44} height={44} />
      <Txt text={['心情', 'Mood', '기분']} as="mapName" role="note" dark />
      <Txt name="txtMood" as="count" dark />
    </Strip>
    <Purses count={2} right={0} top={-4} />
    <RoomStage name="stage" left={0} right={0} top={56} bottom={OVER_CARES} />
    <node name="btnTalk" left={0} right={0} top={170} bottom={OVER_CARES} />
    <List
      name="svCares"
      cell="breedingRoom_pet_play_unit"
      direction="horizontal"
      gap={8}
      width={166}
      maxLength={688}
      height={176}
      centerX={0}
      bottom={OVER_LIST}
      enterAnim={false}
    />
    <Piece is="card" left={0} right={0} bottom={0} height={340}>
      <List
        name="svResidents"
        cell="breedingRoom_pet_unit"
        columns={0}
        gap={8}
        left={16}
        right={16}
        top={16}
        bottom={22}
        empty={[
          '还没有宠物，先寄养一对精灵吧',
          'Nobody lives here yet. Eggs come from the day care',
          '아직 아무도 없습니다. 돌봄방에서 알을 얻으세요',
        ]}
        emptyIcon="icon-pet"
      />
    </Piece>
  </FullView>
)

const RULES = 1003435
const PET_CAPACITY = 10372
const MOOD_OF_A_TOY = { id: 20, count: 5 }
const [ADDED, CHANGED] = [1, 2]

/** The pets and eggs of the house, and the care for them. */
export class breedingRoom_pet_sys extends view_base {
  private readonly stage = this.part('stage', RoomStage)
  private readonly choice = new Choice(this.list('svResidents', breedingRoom_pet_unit), {
    key: ({ uid }) => uid,
    chosen: (resident) => this.select(resident),
  })
  private readonly caring = new Pending(this, (how) => {
    if (how === 'answered' && this.lastCare) this.tellOutcome(this.lastCare)
  })
  private lastCare: CareRow | undefined
  private lastEgg: Resident | undefined
  /** The pet that the opener wants to see, by its uid in the bag. */
  private wanted: number | undefined
  /** What the egg on the stage has become, until that is announced. */
  private hatched: Resident | undefined

  override initData(data?: { type?: number; uid?: number }): void {
    this.wanted = data?.type ? data.uid : undefined
  }

  override initWidget(): void {
    this.picture('spMood', getRewardPath(MOOD_OF_A_TOY.id))
    this.list('svPurses', common_universal_currency_unit).showItem([DIAMONDS, COINS])
    this.part('btnTalk').on('touch-end', () => this.didClickTalkFunc())
    this.addStateLister((care) => this.care(care), 'clickPetPlay')
    this.addStateLister(({ list }) => this.hear(list), 'MsgPetHousePetUpdate')
    this.addStateLister(() => this.renew(), 'MsgPetBagItemDataUpdate')
    this.follow(this.drawMood)
    this.nowAndAt(this.drawList, 'MsgPetHouseDataRsp')
    askForHouse()
  }

  private drawMood(): void {
    const { mood, most } = moodOfHouse()
    this.write('txtMood', `${mood}/${most}`)
  }

  /** The choice stays with its resident unless another is named. */
  private drawList(uid = this.stage.resident?.uid): void {
    if (this.hatched) return
    const all = residents()
    const { wanted } = this
    const stays = all.findIndex((each) => each.uid === uid)
    const at = stays < 0 && wanted ? all.findIndex(({ petUid }) => petUid === wanted) : Math.max(0, stays)
    const [chosen, before] = [all[at], this.stage.resident]
    const same = chosen && chosen.uid === before?.uid && chosen.petUid === before.petUid
    this.choice.show(all, same || !chosen ? undefined : at)
    this.choice.mark(at)
    if (same) this.stage.renew(chosen)
    else this.select(chosen)
  }

  private select(listed: Resident | undefined): void {
    const resident = residentOf(listed?.uid)
    const cares = resident ? caresFor(resident).map((cfg) => ({ cfg, cd: resident })) : []
    if (resident) this.wanted = undefined
    this.part('stage', Widget).bottom = resident ? OVER_CARES : OVER_LIST
    this.stage.show(resident)
    this.list('svCares', breedingRoom_pet_play_unit).showItem(cares)
    if (this.hatched) this.announce(this.hatched)
  }

  private renew(): void {
    const resident = residentOf(this.stage.resident?.uid)
    if (resident && !this.hatched) this.stage.renew(resident)
  }

  private care(care: CareRow): void {
    const { resident } = this.stage
    if (!resident || this.hatched || this.caring.holdsBack()) return
    const why = isEgg(resident) ? undefined : objection(resident, care.id)
    if (why) return refuse(why)
    if (!canPay(priceOfCare(care))) return
    const request = { uid: resident.uid, type: care.id }
    if (!this.caring.ask(Proto_MAP.PetHouse.MsgPetHouseFixUpReq, request)) return
    this.lastCare = care
    if (isEgg(resident)) this.lastEgg = resident
    this.stage.playCare(care.id, () => this.playHatch())
  }

  private tellOutcome(care: CareRow): void {
    priceOfCare(care).forEach(tellPrice)
    if (care.id === Care.toy) zqx.ViewMgr.showGetItemTips([MOOD_OF_A_TOY])
  }

  /** Whatever comes or goes while an egg is cared for or chosen is that egg's hatch, as is its change into a pet. */
  private hear(changes: readonly PetHouse.HousePetChange[]): void {
    const [first] = changes
    if (!first || this.hatched) return
    const { resident } = this.stage
    const egg = this.lastEgg ?? resident
    const becomesPet = egg && isEgg(egg) && first.pet.uid === egg.uid && !isEgg(first.pet)
    if (first.opt === CHANGED && !becomesPet) return this.renew()
    const { opt, pet } = changes.find(({ opt }) => opt === ADDED) ?? first
    if (!egg || !isEgg(egg) || (opt === ADDED && isEgg(pet))) return this.drawList()
    if (egg.uid !== resident?.uid) return this.announce(pet)
    this.hatched = pet
    if (!this.stage.busy) this.playHatch()
  }

  private playHatch(): void {
    const { hatched } = this
    if (!hatched) return
    this.stage.playHatch(() => {
      const isFull = allPets().length >= configNumber(PET_CAPACITY)
      this.announce(hatched, isFull ? residents()[0]?.uid : hatched.uid)
    })
  }

  private announce(pet: Resident, next?: number): void {
    const data = Config('pet')?.[kindOf(pet)]
    this.hatched = undefined
    this.lastEgg = undefined
    if (data) zqx.ViewMgr.showUI('breedingRoom_consign_reward_pop', null, 0, { data, type: 1 }, true)
    else console.error(`An egg has hatched into the unknown pet ${kindOf(pet)}.`)
    this.drawList(next)
  }

  didClickTalkFunc(): void {
    if (!this.hatched) this.stage.talk()
  }

  didClickGuideFunc(): void {
    showRules(RULES)
  }
}
