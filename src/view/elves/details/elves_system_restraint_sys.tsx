import { type NodeRecord, Sprite } from '#engine'
import { getSignPath } from '../../../core/component/picture_paths'
import { type Caption, Piece, Pop, painted, pressable, Txt } from '../../../core/kit'
import { copies } from '../../../core/kit/copies'
import { skinAtlas } from '../../../skin/atlas'
import type { PieceName } from '../../../skin/piece'
import { Config } from '../../../tables'
import { view_base } from '../../view_base'

const SIDE = 594
const EVEN = 100

/** In a battle both arrows point down at a foe; here the strong one points up. */
const turnOf = (arrow: PieceName) => (arrow === 'battle-arrow-strong' ? 180 : 0)

const legend = (is: PieceName, text: Caption): NodeRecord => (
  <row gap={8}>
    <Piece is={is} scale={0.8} rotation={turnOf(is)} />
    <Txt text={text} as="label" />
  </row>
)

export const layout = (
  <Pop title={['属性克制', 'Type chart', '속성 상성']} width={688}>
    <column gap={16} use={{ ...pressable('close'), zoomScale: 1 }}>
      <Txt
        text={[
          '左侧是技能的属性，上方是对手的属性',
          'The skill’s type is on the left, the foe’s along the top',
          '왼쪽은 스킬 속성, 위쪽은 상대 속성입니다',
        ]}
        as="note"
        role="note"
      />
      <node width={SIDE + 16} height={SIDE + 16} use={painted('inset')}>
        <node name="chart" />
      </node>
      <row gap={48}>
        {legend('battle-arrow-strong', ['效果拔群', 'Hits harder', '효과가 좋음'])}
        {legend('battle-arrow-weak', ['效果不佳', 'Hits softer', '효과가 약함'])}
      </row>
    </column>
  </Pop>
)

/** Drawn for a chart of eight kinds. */
const SIZE = 66
const SQUARE = (
  <node width={SIZE} height={SIZE}>
    <Piece is="row" width={(SIZE - 2) / 0.5} height={(SIZE - 2) / 0.5} scale={0.5} />
    <sprite width={SIZE - 12} height={SIZE - 12} />
  </node>
)

/** Which kind of skill is strong or weak against which kind of creature. */
export class elves_system_restraint_sys extends view_base {
  override initWidget(): void {
    const pairs = Object.values(Config('conter') ?? {})
    const kinds = [0, ...new Set(pairs.map(({ attacktype }) => attacktype))]
    const step = SIDE / kinds.length
    for (const [at, square] of copies(this.part('chart'), SQUARE, kinds.length ** 2).entries()) {
      const [row, column] = [Math.floor(at / kinds.length), at % kinds.length]
      const [attack, defence] = [kinds[row]!, kinds[column]!]
      const [ground, mark] = square.children
      square.setScale(step / SIZE)
      square.setPosition((column + 0.5) * step - SIDE / 2, SIDE / 2 - (row + 0.5) * step)
      ground!.active = row > 0 && column > 0
      const pair = pairs.find(
        ({ attacktype, defencetype }) => attacktype === attack && defencetype === defence,
      )
      if (!ground!.active && at > 0)
        this.autoSetSprite(mark!.getComponent(Sprite), getSignPath(attack || defence))
      else if (pair && pair.damageadd !== EVEN) {
        const piece = pair.damageadd > EVEN ? 'battle-arrow-strong' : 'battle-arrow-weak'
        const arrow = skinAtlas.getSpriteFrame(piece)!
        mark!.angle = turnOf(piece)
        mark!.getComponent(Sprite)!.spriteFrame = arrow
        mark!.setSize(arrow.size.width * 0.8, arrow.size.height * 0.8)
      }
    }
  }
}
