import { BaseComponent } from '../../core/component/base_component'
import { ClaimStatus, Piece, Rewards, Txt } from '../../core/kit'
import { type Level, type Prize, readyPrizes } from './track'

export const LEVEL_HEIGHT = 116
/** Where the two tracks begin. */
export const [FREE_LEFT, PREMIUM_LEFT] = [124, 336]

export const layout = (
  <node width={688} height={LEVEL_HEIGHT}>
    <Piece name="ndPlain" is="row" cover />
    <Piece name="ndReady" is="row-on" cover />
    <Piece is="round" width={84} height={84} left={16} centerY={2}>
      <Txt name="txtLevel" as="number" size={34} dark y={4} />
    </Piece>
    <Rewards name="free" cell="pass_check_item_unit" size={84} left={FREE_LEFT} width={184} centerY={3} />
    <Piece is="inset" left={PREMIUM_LEFT - 12} right={12} top={7} bottom={12} />
    <Rewards
      name="premium"
      cell="pass_check_item_unit"
      size={84}
      left={PREMIUM_LEFT}
      right={24}
      centerY={3}
    />
  </node>
)

/** A level with its free and its premium rewards. */
export class pass_check_reward_view_item_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, level: Level): void {
    this.show(level, readyPrizes(level).length > 0)
  }

  show({ level, free, premium, act }: Level, lit: boolean): void {
    this.write('txtLevel', level)
    this.shown('ndReady', lit)
    this.shown('ndPlain', !lit)
    this.showPrize('free', free, false)
    this.showPrize('premium', premium, !act)
  }

  private showPrize(part: string, { rewards, status }: Prize, lock: boolean): void {
    const claimed = status === ClaimStatus.claimed
    this.part(part, Rewards).show(rewards.map((item) => ({ ...item, lock, claimed })))
  }
}
