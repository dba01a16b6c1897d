import { ProgressBar } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { Bar, pressable, Txt, worded } from '../core/kit'
import type { map_entity } from '../map/map_entity'
import { Config } from '../tables'
import { zqx } from '../zqx'
import { NEAREST } from './draw_order'
import type { entity_static_player } from './entity_static_player'
import { Talk } from './talk'

declare module '../newStore' {
  interface DesignEvents {
    /** The fight against the world boss was lost. */
    batLose: undefined
  }
}

const WORLD_BOSS = 1
/** The activity that opens it. */
const HOURS = 6
const CHEER = ['再来一次，大家一起上！', 'One more push, all together!', '한 번 더, 다 같이 가자!'] as const

export const layout = (
  <node>
    <node name="ndAll" width={220} height={260} anchor={[0.5, 0]} use={pressable('didClickTestC')}>
      <node name="ndAddAnim" y={20} scale={2} />
      <column bottom={236} centerX={0} gap={4}>
        <Txt name="txtName" as="mapName" role="stressed" dark />
        <Bar name="ndBlood" is="bar-red" width={220}>
          <Txt name="txtBlood" as="barNumber" dark y={1} />
        </Bar>
      </column>
    </node>
    <Talk name="ndTalk" y={310} />
  </node>
)

/** The boss that all trainers fight together, while its time is. */
export class entity_boss extends BaseComponent {
  _mapCp: map_entity | undefined
  private readonly talk = this.part('ndTalk', Talk)
  private card: number | undefined
  private figure: entity_static_player | undefined

  override onLoad(): void {
    this.node.setScale(0.5)
    this.node.zIndex = NEAREST
    this.follow(this.showHealth)
    this.follow(this.showInItsHours, 'WorldBossOnTime')
    this.addStateLister(() => this.cheer(), 'batLose')
  }

  private showHealth(): void {
    const { hp = 0, maxhp = 0, index = 1 } = zqx.NewStore.getData('BossInfo').bossInfo ?? {}
    this.part('ndBlood', ProgressBar).progress = hp / maxhp
    this.write('txtBlood', `${hp} / ${maxhp}`)
    const card = [Config('boss')?.[WORLD_BOSS]?.cardid ?? []].flat()[index - 1]
    if (card !== undefined && card !== this.card) this.showCreature(card)
  }

  private showCreature(card: number): void {
    this.card = card
    const row = Config('card')?.[card]
    this.write('txtName', zqx.CodeBase.getConfigRealStr(row, 'name'))
    if (!row?.image) return
    if (this.figure) return this.figure.setRoleImage(row.image, true, true)
    zqx.EntityMgr.createRolePlayerById(
      row.image,
      true,
      (figure, node) => {
        if (!this.isValid) return node.destroy()
        this.figure = figure
        this.part('ndAddAnim').addChild(node)
      },
      true,
    )
  }

  private showInItsHours(): void {
    this.node.active = !!zqx.CodeBase.getActOpenData(HOURS)
  }

  private cheer(): void {
    if (this.node.active && !this.talk.node.active) this.talk.say(worded(CHEER))
  }

  didClickTestC(): void {
    if (this._mapCp === zqx.SceneMgr.getCurMap()) zqx.SceneMgr.selectMainBoss()
  }

  setShow(show: boolean): boolean {
    this.shown('ndAll', show)
    return true
  }
}
