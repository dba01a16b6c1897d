import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder, Gauge, LAND_RIM, Landscape, Piece, Strip, spoken, Txt } from '../../../core/kit'
import { Care, hatchValue } from '../../../rules/breeding'
import { PetGrowth, petGrowth } from '../../../rules/pet'
import { Config } from '../../../tables'
import { petOf } from '../../pet'
import { breedingRoom_pet_jdt_unit } from './breedingRoom_pet_jdt_unit'
import { LOOKS } from './cares'
import { Chatter } from './chatter'
import { isEgg, kindOf, needs, type Resident } from './residents'
import { RoomEgg, stageThresholds } from './room_egg'
import { RoomPet } from './room_pet'

const EFFECTS = 14007
const EATING = 14008
const MUD = 0x8c6247
// biome-ignore format: a table
const STAINS = [[-210, 10, 150], [170, -20, 190], [-70, -40, 110], [270, 40, 100]] as const
/** What waits in an empty room. */
const READY = [
  { care: Care.feed, x: -100 },
  { care: Care.toy, x: 100 },
]
const PLATE = {
  is: 'tooltip',
  centerX: 0,
  top: 18,
  padding: { left: 16, right: 20, top: 10, bottom: 18 },
} as const

/** Where the chosen pet or egg lives, with its bars. It shows what it is told, and the passing of time. */
export class RoomStage extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <Landscape land="room" cover />
        <mask {...LAND_RIM}>
          <node name="floor" centerX={0} bottom={70} scale={0.88}>
            <node name="ndDirt" hidden>
              {STAINS.map(([x, y, width]) => (
                <Piece is="glow" x={x} y={y} width={width * 1.4} height={width / 2} color={MUD} />
              ))}
            </node>
            <node name="ndReady" hidden>
              {READY.map(({ care, x }) => [
                <Piece is="shadow" x={x} width={160} height={44} />,
                <Piece is={LOOKS[care]!.icon} x={x} y={58} width={140} height={140} />,
              ])}
            </node>
            <RoomPet name="pet" />
            <RoomEgg name="egg" hidden />
            <Piece name="spFood" is={LOOKS[Care.feed]!.icon} x={-150} y={10} width={84} height={84} hidden />
            <AnimHolder name="eating" x={-150} y={30} scale={0.7} />
            <AnimHolder name="effect" />
            <Chatter name="chatter" x={40} y={230} />
          </node>
        </mask>
        <Strip name="ndBars" {...PLATE} gap={12} hidden>
          <prefab is="breedingRoom_pet_jdt_unit" name="intimacy" />
          <prefab is="breedingRoom_pet_jdt_unit" name="health" />
        </Strip>
        <Strip name="ndEgg" {...PLATE} gap={16} hidden>
          <Txt text={['孵化值', 'Warmth', '부화도']} as="label" dark />
          <Gauge name="warmth" width={360} />
        </Strip>
        <Strip
          name="ndTip"
          is="pill"
          centerX={0}
          bottom={20}
          height={42}
          padding={{ left: 20, right: 20 }}
          hidden
        >
          <Txt name="txtTip" as="mapName" role="stressed" dark />
        </Strip>
      </node>
    )
  }

  /** An egg stays here while it hatches, when the house has it no more. */
  resident: Resident | undefined
  private readonly pet = this.part('pet', RoomPet)
  private readonly egg = this.part('egg', RoomEgg)
  private readonly effect = this.part('effect', AnimHolder)
  private readonly eating = this.part('eating', AnimHolder)
  private readonly chatter = this.part('chatter', Chatter)
  private lastCare: number | undefined
  /** The latest end of its health that was seen. */
  private healthiest = 0

  override initWidget(): void {
    this.schedule(this.tick, 1)
  }

  /** A care's effect is playing. */
  get busy(): boolean {
    return !!this.effect.playing
  }

  show(resident: Resident | undefined): void {
    const hasEgg = !!resident && isEgg(resident)
    const hasPet = !!resident && !hasEgg
    this.resident = resident
    this.healthiest = 0
    this.effect.clear()
    this.eating.clear()
    this.chatter.hush()
    this.egg.forget()
    this.pet.change(hasPet ? Config('pet')?.[kindOf(resident)]?.animpathid : undefined)
    for (const part of ['spFood', 'ndDirt', 'ndTip']) this.shown(part, false)
    for (const part of ['egg', 'ndEgg']) this.shown(part, hasEgg)
    this.shown('ndBars', hasPet)
    this.shown('ndReady', !resident)
    this.draw()
  }

  /** News of the same resident: the bars follow at once, the figure when the effect has ended. */
  renew(resident: Resident): void {
    this.resident = resident
    if (this.busy) this.drawBars()
    else if (isEgg(resident) || this.pet.sick) this.draw()
    else this.drawState(resident)
  }

  private draw(): void {
    const { resident } = this
    if (!resident) return
    if (isEgg(resident)) this.egg.show(resident)
    else if (needs(resident, Care.cure)) this.pet.fallSick()
    else this.pet.idle()
    this.drawState(resident)
  }

  private drawState(resident: Resident): void {
    const dirty = !isEgg(resident) && needs(resident, Care.clean)
    const tip = isEgg(resident)
      ? spoken(['多多照顾，它就会孵化', 'Keep caring for it and it will hatch', '잘 돌보면 부화합니다'])
      : needs(resident, Care.cure)
        ? spoken(['它生病了，需要治疗', 'It’s sick and needs treatment', '아파서 치료가 필요합니다'])
        : dirty && spoken(['它需要洗个澡', 'It could do with a wash', '목욕이 필요합니다'])
    this.shown('ndDirt', dirty)
    this.shown('ndTip', !!tip)
    this.write('txtTip', tip || '')
    this.drawBars()
  }

  private drawBars(): void {
    const { resident } = this
    if (!resident) return
    if (isEgg(resident)) {
      this.part('warmth', Gauge).show(hatchValue(resident), stageThresholds().at(-1) ?? 0)
      return
    }
    const pet = petOf(resident.petUid)
    if (!pet) return
    const { exp: until } = petGrowth(pet, PetGrowth.health)
    this.healthiest = Math.max(this.healthiest, until)
    const isClear = needs(resident, Care.clean) || until < this.healthiest
    for (const [at, bar] of (['intimacy', 'health'] as const).entries()) {
      const type = PetGrowth[bar]
      this.part(bar, breedingRoom_pet_jdt_unit).initData(at, { type, cfg: petGrowth(pet, type), isClear })
    }
  }

  private readonly tick = (): void => {
    const { resident } = this
    if (!resident || isEgg(resident) || this.busy) return
    if (!this.pet.sick && needs(resident, Care.cure)) this.pet.fallSick()
    this.drawState(resident)
  }

  /** `ended` doesn't come when another care or another resident cuts the effect off. */
  playCare(care: number, ended: () => void): void {
    const feeding = care === Care.feed
    if (this.busy && (this.lastCare === Care.cure || this.lastCare === Care.clean)) this.draw()
    this.lastCare = care
    if (this.resident && !isEgg(this.resident)) this.pet.comeHere(care === Care.clean)
    if (care === Care.toy) this.pet.rejoice()
    if (feeding) {
      this.shown('spFood', false)
      this.eating.play(EATING, 1)
    }
    this.effect.node.setPosition(feeding ? 75 : 0, feeding ? 95 : 130)
    this.effect.play(EFFECTS, { spineName: LOOKS[care]?.effect ?? '' }, () => {
      if (feeding) this.shown('spFood', true)
      else if (care !== Care.toy) this.draw()
      ended()
    })
  }

  playHatch(ended: () => void): void {
    if (this.resident) this.egg.hatch(this.resident, ended)
  }

  talk(): void {
    const { resident } = this
    if (!resident) return
    if (isEgg(resident)) this.chatter.tap()
    else if (!needs(resident, Care.cure)) this.chatter.tap(() => this.pet.rejoice())
  }
}
