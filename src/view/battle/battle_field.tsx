import {
  blink,
  call,
  component,
  fadeIn,
  fadeOut,
  type Node,
  type NodeProps,
  type NodeRecord,
  Shapes,
  type Vec2,
  Widget,
  wait,
} from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { pageHeight, ToPageEdges } from '../../core/component/page_edges'
import { Scenery } from '../../core/component/scenery'
import { Piece } from '../../core/kit'
import type { entity_monster } from '../../entity/entity_monster'
import {
  Attr,
  attrOf,
  type BattleScene,
  BOSS,
  FEET,
  FOE,
  OWN,
  paceAt,
  type UnitRecord,
} from '../../entity/monster/battle_scene'
import { EnumDirection, globals } from '../../global'
import { imageOfSpecies } from '../../mgrs/code_base/figures'
import type { Battle } from '../../protocol'
import { zqx } from '../../zqx'
import { groundPath } from '../common/battle_ground'
import { BattlePet } from './battle_pet'
import { BEFORE_MANY, BEFORE_SEVERAL, NEAR, nearness, TOWERING, underBossBar } from './near_places'

/** Where the six of each side stand, the front row first, and its pet; from the middle of the field. */
// biome-ignore format: a table
const PLACES: Record<number, { slots: [x: number, y: number][]; pet: [x: number, y: number] }> = {
  [OWN]: { slots: [[-175, -110], [13, -110], [201, -110], [-243, -280], [-55, -280], [133, -280]], pet: [280, -274] },
  [FOE]: { slots: [[-188, 98], [0, 98], [188, 98], [-106, 260], [82, 260], [270, 260]], pet: [-290, 250] },
}
/** In a window of this height the middle of the field lies so far above the window's. */
const DESIGN = { width: 720, height: 1280, lift: 74 }
/** The ground comes nearer with small teams; so far below a window's upper edge it stays where it is. */
const NEAR_GROUND = 1.4
const HORIZON = 90
const ARRIVAL = 10010
const FALL = 10056
/** Seconds from a unit's announcement until it is there. */
const ARRIVING = 1.8
/** Seconds that a fight waits for the figures. */
const PATIENCE = 4
/** Larger than any window. */
const EVERYWHERE = 4000

/** The player's creatures are seen from behind. */
const facingOf = (realSide: number) => (realSide === OWN ? 1 : 3)

/** Measured as in `PLACES`. */
interface Spot {
  slot: readonly [x: number, y: number]
  nearness: number
  towers?: boolean
}

function nearSpot(record: UnitRecord, [size, x, feet]: readonly [number, number, number]): Spot {
  const near = nearness(record, size)
  return {
    slot: [x - DESIGN.width / 2, DESIGN.height / 2 - DESIGN.lift - feet - FEET * near],
    nearness: near,
  }
}

/** The ground, and who stands on it. */
export class BattleField extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node cover {...props}>
        <node name="ndGround" centerX={0} centerY={0}>
          <sprite name="spBatBg" width={960} height={1680} />
        </node>
        <Piece name="ndDark" is="mask-bg" cover opacity={0} use={component(ToPageEdges)} />
        <node name="ndSides" centerX={0} centerY={DESIGN.lift}>
          <node name="ndUnits" use={component(Scenery)}>
            <BattlePet name="ndOwnPet" />
            <BattlePet name="ndFoePet" />
          </node>
        </node>
        {/* Over what its view lays on the field: a skill's name may reach into the top bars. */}
        <node centerX={0} centerY={DESIGN.lift} z={1}>
          <node name="ndEffects" />
          <node name="ndLight" opacity={0} use={{ type: 'shapes' }} />
        </node>
      </node>
    )
  }

  readonly spBatBg = this.part('spBatBg')
  readonly effects = this.part('ndEffects')
  /** The units of the player's side and of the other, as they were placed. */
  _myHeroArr: entity_monster[] = []
  _enemyArr: entity_monster[] = []
  private readonly spots = new Map<number, Spot>()
  /** What the bars at the top take from the other side's room. */
  headroom = 0

  override initWidget(): void {
    const everywhere = { x: -EVERYWHERE / 2, y: -EVERYWHERE / 2, width: EVERYWHERE, height: EVERYWHERE }
    this.part('ndLight', Shapes).drawing.rect(everywhere, { opacity: 150 })
    this.setListFunc(true)
  }

  /** The picture covers the page, also while it shakes. */
  showGround(name: string | number | undefined): void {
    const [width, height] = [globals.WinSize.width + 40, pageHeight() + 40]
    this.spBatBg.scale = Math.max(1, width / this.spBatBg.width, height / this.spBatBg.height)
    this.picture('spBatBg', name ? groundPath(name) : undefined)
  }

  // Places

  /** Half of a long window's spare height goes between the sides. */
  private at(side: number, [x, y]: readonly [number, number]): Vec2 {
    const { spread } = this
    return { x, y: side === OWN ? y - spread : y + spread - this.headroom }
  }

  private get spread(): number {
    return Math.max(0, globals.WinSize.height - DESIGN.height) / 4
  }

  private slotOf({ realSide, pos }: Pick<UnitRecord, 'realSide' | 'pos'>): [x: number, y: number] {
    return PLACES[realSide]!.slots[pos - 1] ?? [0, 0]
  }

  /** Each side by its own number, from left to right. */
  private findSpots(records: readonly UnitRecord[]): void {
    this.spots.clear()
    const sides = [OWN, FOE].map((side) => records.filter(({ realSide }) => realSide === side))
    const near = sides.every(({ length }) => length <= 3)
    for (const side of sides) {
      side.sort((a, b) => this.slotOf(a)[0] - this.slotOf(b)[0])
      const outnumbered = side === sides[0] && side.length === 1 && sides[1]!.length > 1
      for (const [at, record] of side.entries()) {
        const place = outnumbered ? BEFORE_SEVERAL : NEAR[record.realSide]![side.length - 1]?.[at]
        const towers = record.realSide === FOE && record.robType === BOSS && side.length === 1
        if (towers) this.spots.set(record.uid, { ...nearSpot(record, TOWERING), towers })
        else if (place) {
          const [most, x, feet] = place
          const size = near ? most : Math.min(most, BEFORE_MANY)
          const down = this.headroom ? underBossBar(size, feet) : feet
          this.spots.set(record.uid, nearSpot(record, [size, x, down]))
        } else this.spots.set(record.uid, { slot: this.slotOf(record), nearness: 1 })
      }
    }
    const ground = this.part('ndGround')
    ground.setScale(near ? NEAR_GROUND : 1)
    ground.getComponent(Widget)!.centerY = near
      ? (1 - NEAR_GROUND) * (DESIGN.height / 2 - HORIZON) + this.spread
      : 0
  }

  private spotOf({ uid, realSide }: UnitRecord): Vec2 & Omit<Spot, 'slot'> {
    const { slot, ...how } = this.spots.get(uid)!
    return { ...this.at(realSide, slot), ...how }
  }

  middleOf(side: number): Vec2 {
    return this.at(side, side === OWN ? [-30, -160] : [30, 180])
  }

  // Units

  /** Announces the living and lets them arrive, one a frame; `ready` comes when all can be seen, or never will. */
  addMonsters(records: readonly UnitRecord[], scene: BattleScene, ready: () => void): void {
    for (const { node } of [...this._myHeroArr, ...this._enemyArr]) node.destroy()
    this._myHeroArr = []
    this._enemyArr = []
    const living = records.filter((record) => attrOf(record, Attr.hp) > 0)
    this.findSpots(living)
    let awaited = living.length + 2
    const arrived = () => {
      awaited -= 1
      if (awaited === 0) ready()
    }
    for (const record of living) this.playOver(record, ARRIVAL)
    this.fetchFigures(living, arrived)
    this.delayFunction(() => {
      for (const record of living) this.create(record, scene, arrived)
      arrived()
    }, zqx.SkillMgr.time(ARRIVING))
  }

  /** As they stand, and as the portrait and the banner show them. Nobody waits long for them. */
  private fetchFigures(records: readonly UnitRecord[], seen: () => void): void {
    const { ResMgr } = zqx
    const figures = records.flatMap(({ id, realSide }) => {
      const model = imageOfSpecies(id)?.model
      const folder = `${globals.ResNetPath}card/${model}/`
      return model ? [realSide, FOE].map((side) => folder + EnumDirection[facingOf(side)]) : []
    })
    const coming = new Set(figures)
    let waiting = true
    const goOn = () => {
      if (waiting) seen()
      waiting = false
    }
    const came = (path: string) => {
      coming.delete(path)
      if (!coming.size) goOn()
    }
    for (const path of new Set(figures)) {
      ResMgr.countAnima(path)
      ResMgr.getAnimFile(
        path,
        () => came(path),
        () => came(path),
      )
      this.node.whenGone(() => ResMgr.releaseAnima(path))
    }
    if (!coming.size) goOn()
    this.delayFunction(goOn, PATIENCE)
  }

  private create(record: UnitRecord, scene: BattleScene, arrived: () => void): void {
    zqx.EntityMgr.createMonster(
      (unit, node) => {
        if (!this.isValid) return node.destroy()
        this.node.whenGone(() => node.destroy())
        this.addListFunc(() => {
          this.place(unit, record, scene)
          arrived()
        })
      },
      () => this.isValid && arrived(),
    )
  }

  private place(unit: entity_monster, record: UnitRecord, scene: BattleScene): void {
    const { node } = unit
    const own = record.realSide === OWN
    unit.parInfo = record
    unit.batScene = scene
    unit._mapCp = scene
    const { nearness, towers = false, ...place } = this.spotOf(record)
    unit.beginPos = place
    unit.nearness = nearness
    unit.towers = towers
    unit.batSpeed = zqx.SkillMgr._nowSpeed
    unit._speed = paceAt(unit.batSpeed)
    unit.updateDiretion(facingOf(record.realSide))
    node.position = unit.beginPos
    node._nickName = 10 * record.side + record.pos
    ;(own ? this._myHeroArr : this._enemyArr).push(unit)
    this.part('ndUnits').addChild(node, 200 - unit.beginPos.y)
    unit.move()
  }

  setPace(pace: number): void {
    for (const unit of [...this._myHeroArr, ...this._enemyArr]) {
      unit._speed = pace
      unit.play()
    }
  }

  addAnimDie(record: UnitRecord): void {
    this.playOver(record, FALL)
  }

  private playOver(record: UnitRecord, animation: number): void {
    const { x, y, nearness } = this.spotOf(record)
    const node = zqx.ResMgr.createAnimById(animation, 1, undefined, false, zqx.SkillMgr._nowSpeed)
    node.setPosition(x, y + 60 * nearness)
    node.setScale(nearness)
    this.effects.addChild(node)
  }

  // Pets

  _setPet(own: Battle.PetData | undefined, other: Battle.PetData | undefined): void {
    this.petOf(OWN).show(own, other, OWN, this.at(OWN, PLACES[OWN]!.pet))
    this.petOf(FOE).show(other, own, FOE, this.at(FOE, PLACES[FOE]!.pet))
  }

  petOf(side: number): BattlePet {
    return this.part(side === OWN ? 'ndOwnPet' : 'ndFoePet', BattlePet)
  }

  // Light

  showLight([, delay = 0, flashes = 1]: readonly number[]): void {
    const { SkillMgr } = zqx
    const flash = call((node) => {
      node.opacity = 255
    })
    this.anew('ndLight').runAction(wait(SkillMgr.time(delay)), flash, blink(SkillMgr.time(0.3), flashes))
  }

  showDark([, ...seconds]: readonly number[]): void {
    const [delay = 0, dusk = 0, night = 0, dawn = 0] = seconds.map((each) => zqx.SkillMgr.time(each))
    this.anew('ndDark').runAction(wait(delay), fadeIn(dusk), wait(night), fadeOut(dawn))
  }

  private anew(part: string): Node {
    const node = this.part(part)
    node.stopAllActions()
    return node
  }
}
