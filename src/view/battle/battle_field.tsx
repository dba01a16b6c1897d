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
import { MANY, PETS, type Place, placesOf } from './places'

/** In a window of this height the middle of the field lies so far above the window's. */
const DESIGN = { width: 720, height: 1280, lift: 74 }
/** The ground is enlarged; so far below a window's upper edge it stays where it is. */
const NEAR_GROUND = 1.4
const HORIZON = 90
/** From a window's upper edge. */
const UNDER_THE_WEATHER = 170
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

/** The ground, and who stands on it. */
export class BattleField extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node cover {...props}>
        <node name="ndGround" centerX={0} centerY={0} scale={NEAR_GROUND}>
          <sprite name="spBatBg" width={960} height={1680} />
        </node>
        <Piece name="ndDark" is="mask-bg" cover opacity={0} use={component(ToPageEdges)} />
        <node name="ndSides" centerX={0} centerY={DESIGN.lift}>
          <node name="ndUnits" use={component(Scenery)}>
            <BattlePet name="ndOwnPet" />
            <BattlePet name="ndFoePet" />
          </node>
        </node>
        <node centerX={0} centerY={DESIGN.lift}>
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
  private places = new Map<number, Place>()
  /** So many stood on the other side at the beginning. */
  private foes = 0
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
    this.part('ndGround', Widget).centerY = (1 - NEAR_GROUND) * (DESIGN.height / 2 - HORIZON) + this.spread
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

  private spotOf({ uid, realSide }: UnitRecord): Vec2 & Omit<Place, 'x' | 'feet'> {
    const { x, feet, ...how } = this.places.get(uid)!
    return { ...this.inDesign(realSide, { x, y: feet + FEET * how.nearness }), ...how }
  }

  /** A point of a window of the design's size, from its upper left corner. */
  private inDesign(side: number, { x, y }: Vec2): Vec2 {
    return this.at(side, [x - DESIGN.width / 2, DESIGN.height / 2 - DESIGN.lift - y])
  }

  get ceiling(): number {
    return globals.WinSize.height / 2 - DESIGN.lift - UNDER_THE_WEATHER - this.headroom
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
    this.places = placesOf(living)
    this.foes = living.filter(({ realSide }) => realSide === FOE).length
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
    const { nearness, marks, towers, ...place } = this.spotOf(record)
    unit.beginPos = place
    unit.nearness = nearness
    unit.marks = marks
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
    const foe = this.foes < MANY ? PETS.foe : PETS.besideMany
    this.petOf(OWN).show(own, other, OWN, this.inDesign(OWN, PETS.own))
    this.petOf(FOE).show(other, own, FOE, this.inDesign(FOE, foe))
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
