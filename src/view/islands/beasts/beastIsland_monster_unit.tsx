/*
 * Places one beast on its island with marks for its state: an arrow, a sign of fighting or the
 * name of its owner. setMonster stores the beast and draws it, initWidget adds the halo from what
 * was stored, and a tap walks to the beast. On arrival the record is renewed before the status
 * view opens.
 */
import type { Node } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder, Piece, pressable, Strip, Txt } from '../../../core/kit'
import { FightMark } from '../../../entity/fight_mark'
import { MapCreature } from '../../../entity/map_creature'
import { afresh, BeastStatus } from '../../../mgrs/code_base/islands'
import { text } from '../../../mgrs/code_base/say'
import type { Island } from '../../../protocol'
import { zqx } from '../../../zqx'
import { rowOfBeast, walkToBeast } from './beasts'

const STATUS_WAY = 165
const OWNER = 1003027

export const layout = (
  <node scale={0.5}>
    <AnimHolder name="halo" />
    <MapCreature name="ndBeast" size={190} use={pressable('didClickOpenView')} />
    <row name="ndMarks" gap={4}>
      <Piece is="arrow-down" width={44} height={44} />
      <FightMark name="ndFight" width={72} height={72} />
    </row>
    <Strip name="ndOwner" is="pill" height={40} padding={{ left: 16, right: 16 }}>
      <Txt name="txtOwner" as="mapName" role="stressed" dark />
    </Strip>
  </node>
)

/** A beast on its island, as the last message had it. */
export class beastIsland_monster_unit extends BaseComponent {
  private beast!: Island.BeastData
  private islandId = 0

  setMonster(beast: Island.BeastData, islandId: number): void {
    const { status, name } = beast
    const row = rowOfBeast(beast)
    if (!row && beast.bossId > 0) console.error('There is no beast of the islands', beast.bossId)
    this.beast = beast
    this.islandId = islandId
    // Hides the whole cell for an absent beast or one without a row. The lines below still run, so
    // the marks are set even then.
    this.node.active = !!row && status !== BeastStatus.absent
    const figure = this.part('ndBeast', MapCreature)
    if (row) figure.show(row.card)
    // figure.top is read after show(), so that it belongs to the card just drawn. A top of 100
    // puts both marks at 124.
    for (const mark of ['ndMarks', 'ndOwner']) this.part(mark).y = figure.top + 24
    // The arrow shows for any status but defeated, whereas the fight mark beside it also needs the
    // status fought.
    this.shown('ndMarks', status !== BeastStatus.defeated)
    this.shown('ndFight', status === BeastStatus.fought)
    this.shown('ndOwner', status === BeastStatus.defeated)
    this.write('txtOwner', `${text(OWNER)} ${name}`)
  }

  override initWidget(): void {
    // Reads the beast that setMonster stored, so setMonster has to run first.
    const halo = rowOfBeast(this.beast)?.halo
    if (halo) this.part('halo', AnimHolder).play(halo, -1)
  }

  get nameTag(): Node {
    return this.part('ndBeast', MapCreature).nameTag
  }

  /** A push ends this cell, but not the walk. */
  didClickOpenView(): void {
    const { beast, islandId } = this
    walkToBeast(beast, () => {
      // Looked up on arrival, since the beast may have changed during the walk. If it no longer
      // has a card, nothing opens.
      const bossData = afresh(beast, islandId)
      const cardId = rowOfBeast(bossData)?.card
      if (cardId) zqx.CodeBase.openDesignatedUI(STATUS_WAY, { cardId, islandId, bossData })
    })
  }
}
