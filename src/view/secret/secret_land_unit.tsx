import { blink, call, fadeIn, over, ProgressBar, sequence, type Vec2 } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { getItemPath } from '../../core/component/picture_paths'
import { AnimHolder, Bar, Piece, pressable, Strip, Txt } from '../../core/kit'
import { MapCreature } from '../../entity/map_creature'
import type { map_secret } from '../../map/map_secret'
import { tell } from '../../mgrs/code_base/say'
import { curLand, type Plot, plotCorner } from '../../mgrs/code_base/secret_land'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import type { SecretThingRow } from '../../tables/rows/adventurelandItem'
import { zqx } from '../../zqx'
import { buffRow, chosenTeam, LandItem, landPicture, tellUsed } from './land'
import { blocks, COVERED, holds, isMonster, isThing, isTrap, OPENED, PlotType, SIDE, sideOf } from './plots'

const SIZE = 128
export const layout = (
  <node>
    <node x={SIZE / 4} y={-SIZE / 4} scale={0.5}>
      <sprite name="spCover" width={SIZE} height={SIZE} use={pressable('didClickItem', { clickDelay: 0 })} />
      <node name="ndEvent" hidden>
        <node name="ndThing">
          <AnimHolder name="loop" y={4} scale={0.8} />
          <Piece is="shadow" y={-34} width={90} height={32} />
          <sprite name="spThing" y={6} width={96} height={96} />
          <Txt name="txtName" as="mapName" dark y={-48} width={SIZE} align="center" overflow="shrink" />
          <Strip name="ndKeys" is="pill" x={28} y={46} height={34} padding={{ right: 12 }}>
            <sprite name="spKey" width={34} height={34} />
            <Txt name="txtKeys" as="badge" dark />
          </Strip>
          <node
            name="btnThing"
            width={SIZE}
            height={SIZE}
            use={pressable('didClickGetItem', { clickDelay: 0 })}
          />
        </node>
        <MapCreature
          name="creature"
          size={SIZE}
          tight
          y={-48}
          use={pressable('didClickBoss', { clickDelay: 0 })}
        />
      </node>
      <node name="ndOpening" y={-16} hidden>
        <Bar name="bar" width={120} />
      </node>
      <AnimHolder name="effect" scale={0.8} />
      <AnimHolder name="kill" y={60} />
    </node>
  </node>
)

const Anim = { open: 10059, blast: 10065, rowBlast: 10066, kill: 10067 } as const
const [ROW_BOMB, COLUMN_BOMB] = [5001, 5002]
/** Light on the covers. */
const LIGHTS = [0xffffff, 0xfff3b0, 0xcdefea]
/** Seconds to open a box. */
const OPENING = 2

const TRAPPED = 1003143
const HAS_SUCH_A_BUFF = 1003147
const TOO_FEW_KEYS = 1003436
const NO_PICK = 1003459

/** Neighbours get numbers that show no pattern. */
const scatter = (pos: number) => Math.floor(Math.abs(Math.sin(pos * 78.2)) * 997)

/** One plot of a secret land: covered, or with what was found under the cover. */
export class secret_land_unit extends BaseComponent {
  _mapCp: map_secret | undefined
  private readonly asking = new Pending(this)
  private readonly effect = this.part('effect', AnimHolder)
  private plot: Plot = { pos: 0 }
  /** Known once it lies on its map. */
  private corner: Vec2 | undefined
  private row: SecretThingRow | undefined
  private isSetUp = false

  setData(plot: Plot): void {
    this.plot = plot
  }

  override initWidget(): void {
    const sceneId = this._mapCp?.sceneId ?? 0
    this.corner = plotCorner(sceneId, this.plot.pos)
    this.picture('spCover', landPicture(Config('adventurelandmap')?.[sceneId]?.massif))
    const cover = this.part('spCover')
    const lot = (nth: number, of: number) => scatter(this.plot.pos + 41 * nth) % of
    const size = 0.92 + 0.05 * lot(0, 5)
    cover.setScale(lot(1, 2) ? -size : size, size)
    cover.rotation = 5 * (lot(2, 5) - 2)
    cover.color = LIGHTS[lot(3, LIGHTS.length)]!
    this.addStateLister(
      ({ pos, result }) => pos === this.plot.pos && result && this.opened(),
      'MsgOpenGridRsp',
    )
    this.addStateLister(({ pos }) => pos === this.plot.pos && this.setOff(), 'MsgGridEventRsp')
    this.addStateLister(() => this.stopOpening(), 'stopRun')
    this.draw()
  }

  refreshData(plot: Plot): void {
    const wasCovered = !this.plot.status
    this.plot = plot
    if (!this.corner) return
    if (wasCovered && plot.status && plot.type === PlotType.boss) zqx.ViewMgr.showUI('secret_boss_sys')
    this.draw()
  }

  // Its look

  private draw(): void {
    const { plot, corner } = this
    const { status = COVERED, type } = plot
    if (!corner) return
    if (type && !this.isSetUp) this.setUp(plot)
    for (let x = corner.x; x < corner.x + SIDE; x++)
      for (let y = corner.y; y < corner.y + SIDE; y++) this._mapCp?.setGirdBlock({ x, y }, blocks(plot))
    this.shown('spCover', status === COVERED)
    this.shown('ndEvent', status === OPENED && (isThing(type) || isMonster(type)))
    // Or the covers around would hide its name and its effects.
    this.node.zIndex = status === COVERED ? 0 : 1
  }

  private setUp({ type, eventId = 0 }: Plot): void {
    this.isSetUp = true
    this.shown('ndThing', isThing(type))
    this.shown('creature', isMonster(type))
    this.shown('btnThing', !isTrap(type))
    if (isThing(type))
      this.showThing(type === PlotType.buff ? buffRow(eventId) : Config('adventurelandItem')?.[eventId])
    if (!isMonster(type)) return
    const pool = Config('adventurelandrobot')?.[eventId]
    if (pool) this.part('creature', MapCreature).show(pool.bosscard, type === PlotType.boss ? 'BOSS.' : '')
    else console.error('The secret land has no monster', eventId)
  }

  private showThing(row: SecretThingRow | undefined): void {
    this.row = row
    this.shown('ndKeys', !!row?.keyquantity)
    if (!row) return console.error('The secret land has no event', this.plot.eventId)
    this.write('txtName', row.showname ? zqx.CodeBase.getConfigRealStr(row, 'name') : '')
    this.picture('spThing', landPicture(row.icon))
    if (row.animpath) this.part('loop', AnimHolder).play(row.animpath, -1)
    if (!row.keyquantity) return
    this.picture('spKey', getItemPath(LandItem.key))
    this.write('txtKeys', `x${row.keyquantity}`)
  }

  // Taps and steps

  didClickItem(): void {
    this.approach(() => this.open())
  }

  didClickGetItem(): void {
    this.approach(() => this.collect())
  }

  didClickBoss(): void {
    this.approach(() => {
      const { pos, status, type = 0, eventId: bossId = 0 } = this.plot
      if (status === OPENED)
        zqx.ViewMgr.showUI('secret_monster_sys', null, 0, { bossId, type, pos, team: chosenTeam() })
    })
  }

  /** The trainer sets out for a cell. */
  hearStep(to: Vec2, from: Vec2 | undefined): void {
    const { corner, plot } = this
    if (corner && isTrap(plot.type) && holds(corner, to) && !(from && holds(corner, from)))
      zqx.Net.request(Proto_MAP.Adventureland.MsgGridEventReq, { pos: plot.pos, teamIndex: chosenTeam() })
  }

  private approach(act: () => void): void {
    const { _mapCp: map, corner } = this
    const from = map?.getMainRoleGrid()
    if (!map || !from || !corner || map.isPlacing) return
    zqx.NewStore.triggerDesignListener('stopRun')
    const side = sideOf(corner, from, (cell) => !!map.getPath(from, cell)?.length)
    if (!side) return
    map.moveTo(side.cell, () => {
      map.mainRole?.updateDiretion(side.facing)
      act()
    })
  }

  // Requests

  private open(): void {
    const land = curLand()
    if (!land || this.plot.status || this.asking.waiting) return
    if (land.action > 0) this.asking.ask(Proto_MAP.Adventureland.MsgOpenGridReq, { pos: this.plot.pos })
    else zqx.NewStore.triggerDesignListener('landActionsNeeded')
  }

  private collect(): void {
    const land = curLand()
    const { type, status } = this.plot
    if (!land || status !== OPENED || this.asking.waiting) return
    if (type === PlotType.box)
      return land.keyNum < (this.row?.keyquantity ?? 0) ? tell(TOO_FEW_KEYS) : this.openBox()
    if (type === PlotType.obstacle && land.itemBag.find(({ id }) => id === LandItem.pick)?.leftCount === 0)
      return tell(NO_PICK)
    if (type === PlotType.buff && land.buffList.some((id) => buffRow(id)?.bufftype === this.row?.bufftype))
      return tell(HAS_SUCH_A_BUFF)
    this.askEvent()
  }

  private askEvent(): void {
    this.asking.ask(Proto_MAP.Adventureland.MsgGridEventReq, { pos: this.plot.pos, teamIndex: chosenTeam() })
  }

  private openBox(): void {
    const bar = this.part('bar', ProgressBar)
    const fill = (share: number) => {
      bar.progress = share
    }
    const ask = () => {
      this.stopOpening()
      this.askEvent()
    }
    fill(0)
    this.shown('ndOpening', true)
    this.part('ndOpening').runAction(
      sequence(
        over(OPENING, () => fill),
        call(ask),
      ),
    )
  }

  private stopOpening(): void {
    this.part('ndOpening').stopAllActions()
    this.shown('ndOpening', false)
  }

  // Answers

  private opened(): void {
    tellUsed(LandItem.action)
    this.effect.play(Anim.open, 1)
  }

  private setOff(): void {
    const { row, plot } = this
    if (row) this.playEffect(row)
    if (plot.type === PlotType.trap) {
      tell(TRAPPED)
      const figure = this._mapCp?.mainRole?.rotatePar
      figure?.stopAllActions()
      figure?.runAction(sequence(blink(0.4, 2), fadeIn(0.4)))
    }
    if (plot.type === PlotType.obstacle) tellUsed(LandItem.pick)
    if (plot.type === PlotType.keys) zqx.ViewMgr.showGetItemTips([{ id: LandItem.key, count: plot.num ?? 0 }])
    const news = row && zqx.CodeBase.getConfigRealStr(row, 'get')
    if (news) tell(news)
  }

  private playEffect({ anipathid: [animation] = [], range = [1, 1], keyquantity }: SecretThingRow): void {
    const { _mapCp: map, corner, plot } = this
    if (!animation || !map || !corner) return
    if (plot.eventId === ROW_BOMB) return map._boomVer(corner.y)
    if (plot.eventId === COLUMN_BOMB) return map._boomHor(corner.x)
    if (plot.type === PlotType.bomb) return map._boomRange(range, [corner.x, corner.y])
    if (keyquantity) tellUsed(LandItem.key, keyquantity)
    if (plot.type === PlotType.buff) map.playOverRole(animation)
    else this.effect.play(animation, 1)
  }

  // What the map shows on it

  setPosX(x: number): void {
    if (this.corner?.x === x) this.addRangeAnim()
  }
  setPosY(y: number): void {
    if (this.corner?.y === y) this.effect.play(Anim.rowBlast, 1)
  }
  addRangeAnim(): void {
    this.effect.play(Anim.blast, 1)
  }
  addKillAnim(): void {
    this.part('kill', AnimHolder).play(Anim.kill, 1)
  }
}
