/*
 * Fills the card of one island: the banner with its foremost beast, up to three lesser heads, the
 * lock with its condition and the state of the beast. setData takes the island's data and hands
 * parts of it to the show methods; the row it keeps serves the later tap. Tapping an unlocked card
 * enters the island's scene, and tapping a head opens that species instead of relying on the
 * card's own handler.
 */
import { Label } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Banner, CreatureCell, Piece, Plinth, pressable, Strip, TimeLeft, Txt } from '../../../core/kit'
import { BeastStatus } from '../../../mgrs/code_base/islands'
import { refuse, text } from '../../../mgrs/code_base/say'
import type { Island } from '../../../protocol'
import { nameColor } from '../../../skin/look'
import { Config } from '../../../tables'
import type { IslandRow } from '../../../tables/rows/island'
import { zqx } from '../../../zqx'
import { openSpecies } from '../../common/open_ways'
import { isUnlocked, lesserBeasts, rowOfBeast } from './beasts'

export const ISLAND_CARD = { width: 688, height: 372 }
const HEADS = [0, 1, 2]
const WASHES = ['water', 'leaf', 'night'] as const
const [REQUIRES, OPENS_AT, LEVEL] = [1001399, 1001811, 1002390]
/** A text and its colour. */
const [AT_LARGE, DEFEATED] = [
  [1003018, 1],
  [1003208, 3],
] as const

export const layout = (
  <Piece is="card" {...ISLAND_CARD} use={pressable('didClickOpenMap')}>
    <Banner name="banner" wash="water" focus="right" width={672} top={8} height={232}>
      <Plinth name="beast" size={210} x={184} y={-74} />
      <Piece is="mode-banner" width={350} anchor={[0, 0.5]} x={-347} y={70}>
        <Txt name="txtName" as="popupTitle" size={32} dark left={26} y={3} width={274} overflow="shrink" />
      </Piece>
      <Txt name="txtBeast" as="rowTitle" dark left={22} y={2} width={390} overflow="shrink" />
      <Strip name="ndLock" is="pill" left={18} y={-62} height={56} gap={8} padding={{ left: 14, right: 24 }}>
        <Piece is="lock" scale={0.8} />
        <Txt name="txtLock" as="label" role="stressed" dark />
      </Strip>
    </Banner>
    <row left={22} bottom={26} gap={10}>
      {HEADS.map((at) => (
        <CreatureCell name={`head${at}`} size={96} />
      ))}
    </row>
    <Txt name="txtState" as="rowTitle" x={170} y={-112} width={300} align="center" overflow="shrink" />
    <column name="ndAbsent" x={170} y={-112} gap={-4}>
      <Txt text={['神兽已离开', 'The beast is away', '신수가 떠났습니다']} as="label" role="note" />
      <TimeLeft name="clock" bare="page" />
    </column>
  </Piece>
)

/** An island with its foremost beast and the heads of three lesser ones. */
export class beastIsland_item_unit extends BaseComponent {
  private row: IslandRow | undefined

  setData({ islandId, bossList, firstBoss }: Island.IslandData): void {
    const row = Config('island')?.[islandId]
    // An unknown id is logged, but the drawing goes on without a row, and didClickOpenMap then
    // ignores taps.
    if (!row) console.error('There is no island of the beasts', islandId)
    const unlocked = isUnlocked(islandId)
    this.row = row
    // The three washes repeat over the ids: island 1 takes index 0, water, island 3 takes night,
    // and island 4 starts again at water.
    this.part('banner', Banner).show({ wash: WASHES.at((islandId - 1) % WASHES.length) })
    this.write('txtName', zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.shown('ndLock', !unlocked)
    this.write('txtLock', this.condition)
    this.showHeads(lesserBeasts(bossList))
    // A bossId of 0 or less counts as no beast to draw. showState() gets the unfiltered record
    // instead, because status and delay can matter without a beast.
    const foremost = firstBoss && firstBoss.bossId > 0 ? firstBoss : undefined
    this.showBeast(foremost)
    // A locked island passes undefined, so neither a defeat nor a departure is read from its
    // record.
    this.showState(unlocked ? firstBoss : undefined)
  }

  didClickOpenMap(): void {
    if (!this.row) return
    // The refusal names the same condition as the lock on the banner. It returns before the lines
    // below, so both views stay open.
    if (!isUnlocked(this.row.id)) return refuse(this.condition)
    zqx.SceneMgr.enterScene(this.row.sceneid)
    zqx.ViewMgr.closeUI('adventure_entrance_sys')
    zqx.ViewMgr.closeUI('beastIsland_sys')
  }

  private get condition(): string {
    return text(REQUIRES) + text(OPENS_AT, this.row?.openlv ?? 0)
  }

  private showHeads(beasts: readonly Island.BeastData[]): void {
    // Goes over the fixed cells, not the beasts: with two beasts the third cell finds nothing and
    // is hidden. Hiding comes before the skip, so a head from an earlier call does not linger.
    for (const at of HEADS) {
      const id = beasts[at] && rowOfBeast(beasts[at])?.card
      this.shown(`head${at}`, !!id)
      if (!id) continue
      const tap = () => openSpecies(id)
      this.part(`head${at}`, CreatureCell).show(id, { tap })
    }
  }

  private showBeast(beast: Island.BeastData | undefined): void {
    const row = beast && rowOfBeast(beast)
    // Without a beast or a card the quality falls back to 0, which keeps the colour lookup below
    // supplied with a number.
    const { quality = 0 } = Config('card')?.[row?.card ?? 0] ?? {}
    this.part('beast', Plinth).show(row?.card)
    this.write('txtBeast', row && `${text(LEVEL, row.level)}  ${zqx.CodeBase.getConfigRealStr(row, 'name')}`)
    this.part('txtBeast').color = nameColor('onDark', quality)
  }

  private showState(beast: Island.BeastData | undefined): void {
    const { getColorCfg, getStringBySecond } = zqx.CodeBase
    const absent = beast?.status === BeastStatus.absent
    // Every status but defeated picks AT_LARGE, a beast being fought included. An absent one picks
    // it too, but its text is hidden by the next line.
    const [state, colour] = beast?.status === BeastStatus.defeated ? DEFEATED : AT_LARGE
    this.shown('txtState', beast && !absent)
    this.write('txtState', text(state))
    getColorCfg(this.part('txtState', Label), colour)
    this.shown('ndAbsent', absent)
    // Only an absent beast has its delay counted down; otherwise the end is 0 and the text for a
    // finished countdown is empty.
    this.part('clock', TimeLeft).until(absent ? beast.delay : 0, { format: getStringBySecond, over: '' })
  }
}
