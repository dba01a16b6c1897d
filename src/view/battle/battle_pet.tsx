import { call, Label, moveTo, type NodeProps, type NodeRecord, type Vec2 } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getSignPath } from '../../core/component/picture_paths'
import { Piece, Txt } from '../../core/kit'
import { OWN } from '../../entity/monster/battle_scene'
import { HealthBar } from '../../entity/monster/health_bar'
import { Digits } from '../../entity/monster/numbers'
import { tint } from '../../entity/monster/tint'
import type { Battle } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { petVerdict } from './matchups'

/** Its movements: standing, jumping, beaten. */
type Movement = 'dianji' | 'tiao' | 'shengbing'

/** The pet of a side: it waits beside the field, and jumps in to take a blow. */
export class BattlePet extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} z={400} hidden>
        <node name="ndFigure" y={-30} scale={0.7} />
        <Piece is="battle-bar" x={10} y={82} width={100} scale={0.8}>
          <HealthBar name="ndBlood" scale={[1, 1.4]} />
        </Piece>
        <sprite name="spType" x={-36} y={82} width={32} height={32} />
        <Txt name="txtVerdict" as="barNumber" dark y={-50} />
      </node>
    )
  }

  private realSide = OWN
  private home: Vec2 = { x: 0, y: 0 }
  private animation: number | undefined
  private _petHP = 0
  private _petMaxHP = 0

  /** Without a pet its place is empty. */
  show(
    pet: Battle.PetData | undefined,
    other: Battle.PetData | undefined,
    realSide: number,
    home: Vec2,
  ): void {
    this.realSide = realSide
    this.home = home
    this.node.stopAllActions()
    this.node.position = home
    this.node.active = !!pet
    this.part('ndFigure').clear()
    this.animation = undefined
    if (!pet) return
    const row = Config('pet')?.[pet.id]
    if (!row) console.error(`There is no pet ${pet.id}`)
    const { caption, color } = petVerdict(pet.id, other?.id)
    this.animation = row?.batanimapathid
    this._petMaxHP = pet.attr[2] ?? 0
    this.write('txtVerdict', caption)
    tint(this.part('txtVerdict', Label), color)
    this.picture('spType', row && getSignPath(`danzu/${row.type}`))
    this.part('ndBlood', HealthBar).setSide(realSide)
    this.setHp(pet.attr[1] ?? 0)
    this.play('dianji')
  }

  jump({ x, y }: Vec2, done?: () => void): void {
    this.play('tiao')
    this.go(x, y, done)
  }

  /** It has taken the blow, and goes home. */
  hit(hp: number): void {
    if (!this.node.active) return
    zqx.SkillMgr.addLaySpr(hp - this._petHP, Digits.red, [], { x: this.node.x, y: this.node.y + 100 })
    this.setHp(hp)
    this.go(this.home.x, this.home.y, () => this.play(hp > 0 ? 'dianji' : 'shengbing'))
  }

  private go(x: number, y: number, done?: () => void): void {
    this.node.stopAllActions()
    this.node.runAction(
      moveTo(zqx.SkillMgr.time(0.2), x, y),
      call(() => done?.()),
    )
  }

  private setHp(hp: number): void {
    this._petHP = hp
    this.part('ndBlood', HealthBar).show(hp, this._petMaxHP)
  }

  private play(movement: Movement): void {
    if (!this.animation) return
    const spineName = `${movement}_${this.realSide === OWN ? 'fm' : 'zm'}`
    const figure = zqx.ResMgr.createAnimById(this.animation, { loop: -1, spineName })
    figure.scale = 0.5
    this.part('ndFigure').clear()
    this.part('ndFigure').addChild(figure)
  }
}
