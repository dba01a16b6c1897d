import { instantiate, type Node } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Button } from '../../core/component/button'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Avatar, LAND_RIM, Landscape, Piece, pressable, Txt } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import type { Entry } from './bracket'
import { Contender } from './contender'
import { isOwn, watch } from './contest'
import { QUARTERFINAL, UNPLAYED } from './finals'
import { HeadGuard } from './head_guard'
import { LINE, Line, lightLine, ReplayBtn } from './lines'

/** Where a cell stands: in the preliminaries, or in a half of the finals. */
export const [TREE, LEFT_HALF, RIGHT_HALF] = [0, 1, 2]

export const CARD = { width: 132, height: 108 }
/** From the middle of a card to where a pair's lines meet, and to the middle of the next column. */
export const [JOINT, COLUMN] = [130, 220]
export const cellHeight = (mode: number, column: number) => (mode === TREE ? 120 * 2 ** column : 136)

const NO_REPLAY = 1003865
const OUT = 130

export const layout = (
  <node>
    <node name="ndRow">
      <node name="ndLines">
        <Line
          name="spAcross"
          anchor={[0, 0.5]}
          x={CARD.width / 2 - 4}
          width={JOINT - CARD.width / 2 + 4 + LINE / 2}
        />
        <Line name="spConnector" anchor={[0.5, 0]} x={JOINT} />
        <Line
          name="spOnward"
          anchor={[0, 0.5]}
          x={JOINT - LINE / 2}
          width={COLUMN - JOINT - CARD.width / 2 + 6}
        />
      </node>
      <sprite
        name="btnHead"
        {...CARD}
        use={[looks('skin/row', 'skin/row-on'), pressable('clickFriendHeadBtn', { clickDelay: 0 })]}
      >
        <Avatar name="avatar" size={68} y={15} />
        <Txt
          name="txtName"
          as="mapName"
          y={-30}
          width={CARD.width - 14}
          height={28}
          align="center"
          valign="center"
          overflow="shrink"
        />
      </sprite>
      <ReplayBtn name="btnVideo" click="clickVideo" />
    </node>
  </node>
)

/** The winner's place, from the end of the last line. */
export const PODIUM = { width: 440, height: 580 }
const CHAMPION = {
  name: 'champion',
  layout: (
    <Landscape land="arena" {...PODIUM} x={PODIUM.width / 2 - 66}>
      <mask {...LAND_RIM}>
        <Piece is="rays" y={40} width={720} height={720} />
      </mask>
      <Contender name="winner" size={330} />
    </Landscape>
  ),
}

/** An entrant at one level of a bracket, with the lines that lead on; at the end of the preliminaries, their winner. */
export class union_group_role_item_unit extends BaseComponent {
  private readonly heads = new HeadGuard(this)
  private entry: Entry
  /** Made for the one cell that needs it. */
  private champion: Contender | undefined
  private podium: Node | undefined

  initData(mode: number, position: number, column: number, entry: Entry, levels: number): void {
    const level = levels - column
    const crowned = mode === TREE && level === 1
    this.entry = entry
    this.shown('ndRow', !crowned)
    this.showChampion(crowned)

    // In the finals the cells stay those of the quarterfinals, however far the finals have come.
    const { winStage = 0 } = entry ?? {}
    const decided = mode === TREE ? winStage > 0 : level < UNPLAYED
    const advanced = decided && !!entry && winStage < (mode === TREE ? level : UNPLAYED)
    this.showCard(mode, !entry || (decided && !advanced))
    this.showLines(mode, cellHeight(mode, column) / (position % 2 ? 2 : -2), position, advanced)
    this.shown('btnVideo', !!entry)
    this.part('btnVideo', Button).interactable = mode === TREE || level === QUARTERFINAL
  }

  clickFriendHeadBtn(): void {
    this.heads.openProfile(this.entry)
  }

  clickVideo(): void {
    if (this.entry?.hisId) watch(this.entry.hisId)
    else tell(NO_REPLAY)
  }

  private showChampion(crowned: boolean): void {
    if (crowned && !this.champion) {
      const node = instantiate(CHAMPION)
      this.node.addChild(node)
      this.podium = node
      this.champion = node.find(({ name }) => name === 'winner')!.getComponent(Contender)!
      this.champion.onTap(() => this.clickFriendHeadBtn())
    }
    if (!this.champion) return
    this.podium!.active = crowned
    this.champion.show(crowned ? this.entry : undefined)
  }

  private showCard(mode: number, out: boolean): void {
    const { entry } = this
    this.part('btnHead', SpriteList).index = isOwn(entry)
    this.part('btnHead').opacity = out ? OUT : 255
    this.part('avatar', Avatar).show({ head: entry?.headId })
    this.write('txtName', entry && (mode === TREE ? entry.roleName : `S${entry.serverId} ${entry.roleName}`))
  }

  /** `rise` leads from the card to where it meets the other of its pair. */
  private showLines(mode: number, rise: number, position: number, lit: boolean): void {
    const side = mode === RIGHT_HALF ? -1 : 1
    this.part('ndLines').setScale(side, Math.sign(rise))
    this.part('btnVideo').x = side * (CARD.width / 2 + 28)
    this.part('spConnector').height = Math.abs(rise)
    this.part('spOnward').y = Math.abs(rise)
    // A pair shares its onward line: the upper cell draws it, and the lower one over that when it has won.
    this.shown('spOnward', mode === TREE && (lit || position % 2 === 0))
    for (const line of ['spAcross', 'spConnector', 'spOnward']) lightLine(this.part(line), lit)
  }
}
