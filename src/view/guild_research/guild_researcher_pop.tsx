import type { NodeRecord } from '#engine'
import { Banner, type BannerProps, Piece, Pop, pressable } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { refuse } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { canRaiseBadge, Status, stones } from './plate/plate'

const Door = ({
  click,
  dot,
  arrow,
  ...look
}: BannerProps & Record<'click' | 'dot' | 'arrow', string>): NodeRecord => (
  <node width={608} height={264} use={pressable(click)}>
    <Banner {...look} width={608} />
    <Piece name={arrow} is="round-gold" width={72} height={72} left={28} bottom={22}>
      <Piece is="arrow-right" x={2} y={3} scale={0.6} />
    </Piece>
    <Piece name={dot} is="dot" right={-4} top={-4} hidden />
  </node>
)

export const layout = (
  <Pop title={['公会研究所', 'Guild research', '길드 연구소']} width={688} gap={16}>
    <Door
      wash="stone"
      hero="fossil-4"
      title={['化石', 'Fossils', '화석']}
      line={['拼出远古巨兽。', 'Piece ancient beasts together.', '고대 괴수의 뼈를 맞춰 보세요.']}
      click="clickFossils"
      dot="spFossilRed"
      arrow="btnFossils"
    />
    <Door
      wash="night"
      hero="rune-4"
      title={['石板', 'Stone plate', '석판']}
      line={['唤醒八块古石。', 'Wake the eight old stones.', '여덟 개의 돌을 깨우세요.']}
      click="clickPlate"
      dot="spPlateRed"
      arrow="btnTurn"
    />
  </Pop>
)

const [FOSSILS, PLATE] = [1148, 1152]
const PLATE_WAY = 262
const [FROM_LEVEL, CLOSED] = [1001114, 1003171]

const isOffered = (button: number) => !!Config('buttonsort')?.[button]

/** The level that the player still lacks for a button; 0 when it is reached. */
function levelLacked(button: number): number {
  const level = Number([Config('buttonsort')?.[button]?.key].flat()[0] ?? 0)
  return (roleData().lv ?? 0) < level ? level : 0
}

/** The guild's researcher leads to the fossils and the stone plate. */
export class guild_researcher_pop extends view_base {
  override initWidget(): void {
    this.shown('btnTurn', isOffered(PLATE))
    this.follow(this.markFossils)
    this.follow(this.markPlate)
  }

  private markFossils(): void {
    this.shown('spFossilRed', zqx.DataMgr.getDataInst('Spirit').getSuitAndFossilRedPoint())
  }

  private markPlate(): void {
    const waits = stones().some((stone) => stone.stoneStatus === Status.ready || canRaiseBadge(stone))
    this.shown('spPlateRed', waits && isOffered(PLATE) && !levelLacked(PLATE))
  }

  clickFossils(): void {
    if (levelLacked(FOSSILS)) return refuse(FROM_LEVEL, levelLacked(FOSSILS))
    zqx.ViewMgr.showUI('guild_archaeological_fossil_sys', null, 0, undefined, true)
  }

  clickPlate(): void {
    if (!isOffered(PLATE)) return refuse(CLOSED)
    if (levelLacked(PLATE)) return refuse(FROM_LEVEL, levelLacked(PLATE))
    zqx.CodeBase.openDesignatedUI(PLATE_WAY)
    this.close()
  }
}
