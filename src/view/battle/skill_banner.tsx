import { type Content, easeOut, type NodeRecord, scaleTo } from '#engine'
import { Piece, Txt } from '../../core/kit'
import type { SkillRow } from '../../tables/rows/skill'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

/** Animations behind and before what it holds, and the skill's name. */
export const BannerLayout = ({ children }: { children?: Content }): NodeRecord => (
  <node cover fields={{ winFull: true }}>
    <node centerX={0} centerY={0}>
      <node name="ndBottom" />
      {children}
      <node name="ndTop" />
      <node name="ndName" y={-230}>
        <Piece is="ribbon" width={440} scale={1.4} />
        <Txt
          name="txtName"
          as="result"
          role="stressed"
          dark
          y={10}
          width={420}
          align="center"
          overflow="shrink"
        />
      </node>
    </node>
  </node>
)

/** Announces a great skill over the whole window, for as long as the playback waits. */
export abstract class SkillBanner<Data extends { skillCfg: SkillRow }> extends view_base {
  protected data!: Data
  protected speed = 1

  override initData(data: Data): void {
    this.data = data
    this.speed = zqx.SkillMgr._nowSpeed
  }

  override initWidget(): void {
    const name = this.part('ndName')
    this.write('txtName', zqx.CodeBase.getConfigRealStr(this.data.skillCfg, 'name'))
    name.setScale(0, 1)
    name.runAction(scaleTo(0.15 / this.speed, 1, 1, easeOut()))
    this.delayFunction(() => this.shown('ndName', false), 1 / this.speed)
    this.delayFunction(() => this.close(), 1.8 / this.speed)
  }

  protected play(anchor: 'ndTop' | 'ndBottom', animation: number): void {
    this.part(anchor).addChild(zqx.ResMgr.createAnimById(animation, 1, undefined, false, this.speed + 0.5))
  }
}

/** The animations of the banners, by skill type: before and behind. */
export const BANNER_ANIMATIONS = { 1: [12003, 12004], 2: [12001, 12002] } as const
