import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Avatar, Piece, Rewards, Txt } from '../../core/kit'
import { caveData, shownFloor } from '../../mgrs/code_base/cave'
import { text } from '../../mgrs/code_base/say'
import { placeReward } from './rank_rewards'

const [LEVEL, VIP, CLEARED_BY] = [1001493, 1001495, 1002496]

/** Who cleared the floor first, how many followed, and what the next one earns. */
export class CaveRace extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const line = { dark: true, height: 30, overflow: 'shrink', valign: 'center' } as const
    return (
      <node width={688} height={108} {...props}>
        <Piece name="ndFirst" is="tooltip" left={0} width={340} height={108} use={{ type: 'block' }}>
          <Avatar name="first" size={76} left={14} centerY={2} />
          <Piece is="crown" left={4} top={-10} width={44} height={44} rotation={-20} />
          <Txt
            text={['首位通关', 'First to clear', '최초 클리어']}
            as="badge"
            role="stressed"
            {...line}
            left={98}
            top={10}
            width={226}
          />
          <Txt name="txtFirst" as="label" {...line} left={98} top={36} width={226} />
          <Txt name="txtRank" as="badge" role="note" {...line} left={98} top={62} width={226} />
        </Piece>
        <Piece is="tooltip" right={0} width={340} height={108} use={{ type: 'block' }}>
          <Txt name="txtCleared" as="label" {...line} left={20} top={20} width={216} />
          <Txt
            text={['下一位可获得', 'Next in line earns', '다음 순위 보상']}
            as="badge"
            role="note"
            {...line}
            left={20}
            top={52}
            width={216}
          />
          <Rewards name="prize" size={76} right={16} centerY={2} />
        </Piece>
      </node>
    )
  }

  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    const { passNum = 0, first } = caveData() ?? {}
    this.write('txtCleared', text(CLEARED_BY) + passNum)
    this.part('prize', Rewards).show(placeReward(shownFloor(), passNum + 1))
    this.shown('ndFirst', !!first)
    if (!first) return
    this.part('first', Avatar).show(first)
    this.write('txtFirst', first.name)
    this.write('txtRank', `${text(LEVEL, first.lv)}   ${text(VIP, first.vip)}`)
  }
}
