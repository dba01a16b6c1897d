import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder, Figure, Stand, Txt } from '../../../core/kit'
import { textColor } from '../../../skin/look'
import { zqx } from '../../../zqx'
import { blinkThen } from './blink'
import { type Meeting, type Run, SKILLS } from './run'
import { runAnimations } from './settings'

export const LANE_WIDTH = 190
/** The figure's directions, by heading from -1. */
const DIRECTIONS = [6, 0, 2]
const CHANGE_SHOWN = 1

/** The trainer on the track, with all that happens to him. */
export class Runner extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <AnimHolder name="dash" hidden />
        <node name="ndBody">
          <Stand name="figure" y={-30} scale={2} />
        </node>
        <AnimHolder name="shield" y={14} scale={1.6} hidden />
        <AnimHolder name="health" scale={1.3} />
        <AnimHolder name="mana" y={-20} scale={1.3} />
        <AnimHolder name="burst" y={-20} scale={1.3} />
        <Txt name="txtChange" as="result" dark y={190} />
      </node>
    )
  }

  private readonly animations = runAnimations()
  private heading = 0

  override initWidget(): void {
    const image = zqx.DataMgr.getDataInst('Role').getRolePlayerId()
    if (image) this.part('figure', Figure).showTrainer(image, DIRECTIONS[1])
  }

  keepUp({ place, heading, left }: Run): void {
    this.node.x = (place - 2) * LANE_WIDTH
    if (heading !== this.heading) this.part('figure', Figure).turn(DIRECTIONS[heading + 1]!)
    this.heading = heading
    for (const skill of SKILLS) {
      const holder = this.part(skill, AnimHolder)
      holder.node.active = left[skill] > 0
      if (holder.node.active && !holder.playing) holder.play(this.animations[skill], -1)
    }
  }

  feel({ health = 0, mana = 0, bursts }: Partial<Meeting>): void {
    const { enough, short, link } = textColor.onDark
    if (bursts) this.play('burst')
    if (mana > 0) this.play('mana')
    if (health > 0) this.play('health')
    if (health < 0) blinkThen(this.part('ndBody'), true)
    if (mana) this.showChange(mana, link)
    if (health) this.showChange(health, health > 0 ? enough : short)
  }

  private play(effect: 'burst' | 'health' | 'mana'): void {
    this.part(effect, AnimHolder).play(this.animations[effect], 1)
  }

  private showChange(by: number, color: number): void {
    this.write('txtChange', by > 0 ? `+${by}` : by)
    this.part('txtChange').color = color
    this.clearAllDelayFunc()
    this.delayFunction(() => this.write('txtChange', ''), CHANGE_SHOWN)
  }
}
