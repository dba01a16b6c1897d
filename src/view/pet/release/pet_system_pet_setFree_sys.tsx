import type { NodeProps } from '#engine'
import { givenUp, Pending } from '../../../core/component/pending'
import {
  type Amount,
  amountsOf,
  Btn,
  Buttons,
  type Caption,
  CellGrid,
  Footer,
  FullView,
  Piece,
  Txt,
} from '../../../core/kit'
import { tellPrice } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { levelsPassed, PET_BAG, type Pet, petLevel } from '../../../rules/pet'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { confirm } from '../confirm'
import { allPets } from '../record'
import { CellLine } from '../skill_cell'
import { pet_system_pet_setFree_getMaterial_unit } from './pet_system_pet_setFree_getMaterial_unit'
import { pet_system_pet_setFree_unit } from './pet_system_pet_setFree_unit'

const [FOOT, LOWER] = [130, 520]

const Pen = ({ name, title, empty, ...place }: NodeProps & { title: Caption; empty: Caption }) => (
  <node left={16} right={16} top={12} {...place}>
    <Txt as="rowTitle" text={title} left={6} top={0} />
    <Txt name={`${name}Count`} as="rowTitle" role="stressed" right={6} top={0} />
    <CellGrid
      name={name}
      cell="pet_system_pet_setFree_unit"
      empty={empty}
      emptyIcon="icon-pet"
      left={0}
      right={0}
      top={42}
      bottom={0}
    />
  </node>
)

export const layout = (
  <FullView
    title={['放生宠物', 'Release pets', '펫 놓아주기']}
    beside={
      <Footer>
        <node y={-6}>
          <Buttons>
            <Btn
              width={320}
              text={['添加最低等级', 'Add lowest level', '최저 레벨 추가']}
              click="didClickAddBtn"
            />
            <Btn width={320} kind="red" text={['放生', 'Release', '놓아주기']} click="didClickSetBtn" />
          </Buttons>
        </node>
      </Footer>
    }
  >
    <Piece is="card" left={0} right={0} top={0} bottom={FOOT + LOWER + 6}>
      <Pen
        name="staying"
        title={['空闲的宠物', 'Not in a team', '대기 중인 펫']}
        empty={['没有空闲的宠物', 'No pets to spare', '대기 중인 펫이 없습니다']}
        bottom={22}
      />
    </Piece>
    <Piece is="card" left={0} right={0} bottom={FOOT} height={LOWER}>
      <Pen
        name="leaving"
        title={['将要放生', 'To be released', '놓아줄 펫']}
        empty={['点击上方的宠物', 'Tap a pet above to choose it', '위의 펫을 눌러 선택하세요']}
        bottom={158}
      />
      <Txt as="label" role="note" text={['可获得', 'You get back', '획득 재료']} left={22} bottom={118} />
      <CellLine
        name="svMaterials"
        cell="pet_system_pet_setFree_getMaterial_unit"
        gap={12}
        left={16}
        right={16}
        bottom={18}
        height={96}
      />
    </Piece>
  </FullView>
)

/** These are listed even when there is none of them. */
const MATERIALS = [8011, 8012]
/** From this level on the player is asked again. */
const PRECIOUS = 19
const [NOTICE, REALLY] = [1002421, 1002440]

function materialsOf(pets: readonly Pet[]): Amount[] {
  const sums = new Map(MATERIALS.map((id) => [id, 0]))
  for (const { free } of pets.flatMap((pet) => levelsPassed(Config('petlevel'), pet)))
    for (const { id, count } of amountsOf(free)) sums.set(id, count + (sums.get(id) ?? 0))
  return [...sums].map(([id, count]) => ({ id, count })).sort((a, b) => a.id - b.id)
}

/** Releases pets that sit in no team, for some of what their levels cost. */
export class pet_system_pet_setFree_sys extends view_base {
  private readonly releasing = new Pending(this, (how) => {
    if (how === 'answered') for (const { id } of this.released) tellPrice({ id, count: 1 })
  }).untilDiffers(givenUp)
  private released: readonly Pet[] = []
  private readonly chosen = new Set<number | undefined>()

  override initWidget(): void {
    this.follow(this.draw)
  }

  /** The highest level first. */
  private pets(chosen: boolean): Pet[] {
    return allPets()
      .filter(({ uid, enter }) => !enter && this.chosen.has(uid) === chosen)
      .sort((a, b) => petLevel(b) - petLevel(a) || b.id - a.id)
  }

  private draw(): void {
    const leaving = this.pets(true)
    for (const [pen, pets] of Object.entries({ staying: this.pets(false), leaving })) {
      this.write(`${pen}Count`, pets.length)
      this.list(pen, pet_system_pet_setFree_unit).showItem(
        pets.map((pet) => ({ pet, tap: () => this.flip(pet) })),
      )
    }
    this.list('svMaterials', pet_system_pet_setFree_getMaterial_unit).showItem(materialsOf(leaving))
  }

  private flip({ uid }: Pet): void {
    if (!this.chosen.delete(uid)) this.chosen.add(uid)
    this.draw()
  }

  didClickAddBtn(): void {
    const staying = this.pets(false)
    const lowest = Math.min(...staying.map(petLevel))
    for (const pet of staying) if (petLevel(pet) === lowest) this.chosen.add(pet.uid)
    this.draw()
  }

  didClickSetBtn(): void {
    if (this.pets(true).some((pet) => petLevel(pet) >= PRECIOUS))
      confirm(NOTICE, REALLY, () => this.release())
    else this.release()
  }

  private release(): void {
    const pets = this.pets(true)
    const request = { type: PET_BAG, list: [], uidList: pets.map(({ uid = 0 }) => uid) }
    // No push is due when nobody leaves, so there is nothing to wait for.
    if (!pets.length) zqx.Net.request(Proto_MAP.Bag.MsgSellReq, request)
    else if (this.releasing.ask(Proto_MAP.Bag.MsgSellReq, request)) this.released = pets
  }
}
