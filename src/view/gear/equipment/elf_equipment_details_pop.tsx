import { Btn, BtnFace, factsOf, levelText, Pop, Txt } from '../../../core/kit'
import { refuse, tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { isMember } from '../../elves'
import { ITEM_BAG, isOwned, type Owned, pieceIn } from '../bags'
import { DetailsHead, GearDetails } from '../details'
import { starsOf } from '../gear_cell'
import { GearHead } from '../gear_head'
import { GearLines } from '../lines'
import {
  AT_MOST_STARS,
  baseLines,
  type DetailsData,
  extrasOf,
  gradedLine,
  MOST_STARS,
  promiseOf,
  rowOf,
  SOCKET,
  TAKE_OFF,
  WEAR,
} from './pieces'

export const layout = (
  <Pop title={['装备详情', 'Gear details', '장비 정보']} gap={14}>
    <DetailsHead />
    <Txt as="label" role="note" text={['基础属性', 'Base stats', '기본 능력치']} />
    <GearLines name="base" />
    <Txt as="label" role="note" text={['附加属性', 'Bonus stats', '추가 능력치']} />
    <GearLines name="extras" />
    <row name="ndDoors" gap={12} padding={{ top: 10 }}>
      <Btn name="btnStar" width={176} text={['升星', 'Star up', '별 올리기']} click="clickStar" />
      <Btn width={176} text={['融合', 'Fuse', '융합']} click="clickFuse" />
      <Btn name="btnWash" width={176} text={['洗练', 'Reroll', '재설정']} click="clickWash" />
    </row>
    <Btn name="btnWear" as="wide" label="txtWear" click="clickWear" />
  </Pop>
)

const STAR_WAY = 51
const WASH_WAY = 57
const FUSE_WAY = 59

const NEEDS = 1001399
const TRAIT = 1001284
const NOTHING_TO_WASH = 1001801
const LEVEL_TOO_LOW = 1001802
const PUT_ON = 1001899
const IN_NO_TEAM = 1002571

/** A piece of equipment, or a kind of it that nobody owns yet. */
export class elf_equipment_details_pop extends GearDetails {
  protected readonly bag = ITEM_BAG
  private details!: DetailsData

  override initData(details: DetailsData): void {
    if (!details?.data?.cfg) throw new Error('There is no equipment to show')
    this.details = details
    this.piece = details.type === 'reward' ? undefined : pieceIn(ITEM_BAG, details.data.cfg.uid)
  }

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ result, item }) => {
      if (result && item && isOwned(item) && item.uid === this.piece?.uid) this.showPiece(item)
    }, 'MsgMergeItemRsp')
  }

  private get wearer() {
    return this.details.type ? undefined : this.details.data.parent
  }

  protected draw(): void {
    const { piece } = this
    const gear = piece ?? { id: this.details.data.cfg.id }
    const needs = text(NEEDS) + levelText(rowOf(gear)?.level || 1)
    const {
      lines = [],
      words,
      colorId,
    } = piece ? extrasOf(piece, gradedLine) : promiseOf(gear, Config('item')?.[gear.id]?.quality)
    this.part('head', GearHead).show(gear, `${needs}\n${text(TRAIT)}`)
    this.part('base', GearLines).show(baseLines(gear))
    this.part('extras', GearLines).show(lines, words, colorId)
    this.shown('ndDoors', !!piece)
    this.shown('btnWear', !!piece && !!this.wearer)
    this.part('btnStar', BtnFace).show(starsOf(gear) < MOST_STARS ? 'blue' : 'grey')
    this.part('btnWash', BtnFace).show(lines.length ? 'blue' : 'grey')
    this.part('btnWear', BtnFace).show(piece?.enter ? 'blue' : 'gold', piece?.enter ? TAKE_OFF : WEAR)
  }

  /** A piece that was worn already has only been washed or raised. */
  protected override closedBy(changed: Owned | undefined): void {
    if (changed?.enter && !this.piece?.enter) tell(PUT_ON)
  }

  clickWear(): void {
    const { piece, wearer } = this
    if (!piece || !wearer) return
    if (!isMember(wearer.creature.uid)) return refuse(IN_NO_TEAM)
    const level = factsOf(wearer.creature)?.level ?? 0
    if (!piece.enter && level < (rowOf(piece)?.level ?? 0)) return refuse(LEVEL_TOO_LOW)
    const place = piece.enter
      ? { uid: piece.owner ?? 0, index: piece.etype || 1, pos: piece.pos || 1 }
      : wearer.place
    this.wearing.ask(Proto_MAP.Card.MsgCardEquipReq, { ...place, euid: piece.uid, key: SOCKET })
  }

  clickStar(): void {
    if (starsOf(this.piece) >= MOST_STARS) refuse(AT_MOST_STARS)
    else this.leadTo(STAR_WAY)
  }
  clickFuse(): void {
    this.leadTo(FUSE_WAY)
  }
  clickWash(): void {
    if (this.piece?.equipdata.length) this.leadTo(WASH_WAY)
    else refuse(NOTHING_TO_WASH)
  }

  private leadTo(way: number): void {
    zqx.CodeBase.openDesignatedUI(way, { data: this.details })
  }
}
