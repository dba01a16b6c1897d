import { BaseComponent } from '../../../core/component/base_component'
import { Piece } from '../../../core/kit'
import { Asked } from './yes_or_no'

export const layout = (
  <column>
    <Piece is="icon-guild" width={112} height={112} />
    <Asked
      text={[
        '公会是训练师的另一个家。',
        'A guild is a trainer’s second home.',
        '길드는 트레이너의 또 다른 집입니다.',
      ]}
    />
  </column>
)

/** A body for the guild's pop-ups that asks nothing. */
export class guild_tips_home_unit extends BaseComponent {}
