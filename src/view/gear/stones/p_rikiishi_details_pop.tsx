import { Btn, BtnFace, Buttons, factsOf, LinkBtn, Pop } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { isMember } from '../../elves'
import { type Owned, pieceIn, STONE_BAG } from '../bags'
import { DetailsHead, GearDetails } from '../details'
import { GearHead } from '../gear_head'
import { added, GearLines } from '../lines'
import type { Wearer } from '../team_frame'
import { freeSocket, socketsOf } from './sockets'
import { capacity, freeStones, rowOf, stoneLine } from './stones'

export const layout = (
  <Pop title={['力量石', 'Power stone', '힘의 돌']} gap={16}>
    <DetailsHead />
    <GearLines name="lines" />
    <LinkBtn text={['获取途径', 'Where to get more', '획득처']} click="clickSources" />
    <Buttons>
      <Btn text={['洗练', 'Reroll', '재설정']} click="clickWash" />
      <Btn name="btnWear" label="txtWear" click="clickWear" />
    </Buttons>
  </Pop>
)

export interface StoneData {
  id: number
  uid: number
  parent: Wearer
}

const WASH_WAY = 54

const PUT_IN = 1001689
const TAKE_OUT = 1001690
const NO_SOCKET = 1001815
const NO_ROOM = 1001819
const IN_NO_TEAM = 1002570

function needsOf(stone: Owned): string {
  const row = rowOf(stone)
  return row ? zqx.CodeBase.getConfigRealStr(row, 'des') : ''
}

/** One stone, from the bag or from a socket. */
export class p_rikiishi_details_pop extends GearDetails {
  protected readonly bag = STONE_BAG
  private stone!: StoneData

  override initData(stone: StoneData): void {
    this.stone = stone
    this.piece = pieceIn(STONE_BAG, stone.uid)
  }

  protected draw(): void {
    const { piece } = this
    if (!piece) return this.close()
    this.part('head', GearHead).show(piece, needsOf(piece))
    this.part('lines', GearLines).show(piece.equipdata.map((line) => added(stoneLine(line))))
    this.part('btnWear', BtnFace).show(piece.enter ? 'blue' : 'gold', piece.enter ? TAKE_OUT : PUT_IN)
  }

  clickWear(): void {
    const { piece } = this
    if (!piece) return
    const { creature } = this.stone.parent
    if (!isMember(creature.uid)) return refuse(IN_NO_TEAM)
    if (piece.enter)
      return freeStones().length === capacity() ? refuse(NO_ROOM) : this.ask(piece, piece.key ?? 0)
    if ((factsOf(creature)?.level ?? 0) < (rowOf(piece)?.cardlv ?? 0)) return refuse(needsOf(piece))
    const socket = freeSocket(creature)
    if (socket) this.ask(piece, socket.key)
    else refuse(socketsOf(creature).some(({ open }) => open) ? NO_ROOM : NO_SOCKET)
  }

  private ask({ uid }: Owned, key: number): void {
    this.wearing.ask(Proto_MAP.Card.MsgCardAddPowerReq, { ...this.stone.parent.place, euid: uid, key })
  }

  clickSources(): void {
    zqx.ViewMgr.showGetWay(this.stone.id)
  }
  clickWash(): void {
    zqx.CodeBase.openDesignatedUI(WASH_WAY, { data: this.stone })
  }
}
