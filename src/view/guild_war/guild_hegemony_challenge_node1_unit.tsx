/*
 * Draws one difficulty of an attack as a card and starts that attack from its button.
 */
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Btn, Stars, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { challenge } from './war'

export const layout = (
  <sprite width={196} height={208} use={looks('skin/cell-2', 'skin/cell-3', 'skin/cell-5')}>
    <Stars name="stars" plain size={40} y={68} />
    <Txt
      name="txtDifficulty"
      as="label"
      dark
      y={14}
      width={168}
      height={62}
      align="center"
      valign="center"
      overflow="shrink"
    />
    <Btn text={['挑战', 'Attack', '도전']} as="small" y={-56} click="didClickBtn" />
  </sprite>
)

const DIFFICULTY = 1003677

interface Difficulty {
  difficulty: string
  pos: number
  /**
   * Counts from 0, while stars and difficulties count from 1: index 0 takes the look
   * 'skin/cell-2', shows one star and attacks with difficulty 1.
   */
  index: number
}

/** One of the three ways to attack a stronghold. */
export class guild_hegemony_challenge_node1_unit extends BaseComponent {
  /**
   * Kept for the button, which needs the stronghold's position as well as the difficulty.
   */
  private entry!: Difficulty

  initData(_index: number, entry: Difficulty): void {
    this.entry = entry
    // Picks among the three looks in the layout, so the index must stay within 0 to 2.
    this.getComponent(SpriteList)!.index = entry.index
    this.part('stars', Stars).show(entry.index + 1)
    this.write('txtDifficulty', text(DIFFICULTY, entry.difficulty))
  }

  didClickBtn(): void {
    challenge(this.entry.pos, this.entry.index + 1)
  }
}
