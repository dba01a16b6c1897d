// Only the views that a host describes name these, so they load with them.
import { registerClass } from '#engine'
import { BaseBtnUnit } from '../../core/component/base_btn_unit'
import { BtnShow } from '../../core/component/btn_show'
import { ClickShow } from '../../core/component/click_show'
import { colorEnum } from '../../core/component/color_enum'
import { ColorList } from '../../core/component/color_list'
import { KzvNumber } from '../../core/component/kzv_number'
import { LanguageSprite } from '../../core/component/language_sprite'
import { Fade } from '../../core/component/motion/fade'
import { Joint } from '../../core/component/motion/joint'
import { man_breathe } from '../../core/component/motion/man_breathe'
import { Move } from '../../core/component/motion/move'
import { Reverse } from '../../core/component/motion/reverse'
import { Rotate } from '../../core/component/motion/rotate'
import { Scale } from '../../core/component/motion/scale'
import { Shine } from '../../core/component/motion/shine'
import { spread_out } from '../../core/component/motion/spread_out'
import { Negative_Black_White } from '../../core/component/negative_black_white'
import { NetSprite } from '../../core/component/net_sprite'
import { NumFrames } from '../../core/component/num_frames'
import { ScrollMove } from '../../core/component/scroll_move'
import { ScrollOffset } from '../../core/component/scroll_offset'
import { KzvscrollSpecify } from '../../core/component/scroll_specify'
import { SpecialClick } from '../../core/component/special_click'
import { SpriteGray } from '../../core/component/sprite_gray'
import { common_button_unit } from '../common/common_button_unit'
import { common_upbutton_unit } from '../common/common_upbutton_unit'

for (const type of [
  BaseBtnUnit,
  BtnShow,
  ClickShow,
  ColorList,
  Fade,
  Joint,
  KzvscrollSpecify,
  LanguageSprite,
  Move,
  Negative_Black_White,
  NetSprite,
  NumFrames,
  Reverse,
  Rotate,
  Scale,
  ScrollOffset,
  Shine,
  SpecialClick,
  SpriteGray,
  colorEnum,
  common_button_unit,
  common_upbutton_unit,
  man_breathe,
  spread_out,
])
  registerClass(type)
registerClass(KzvNumber, 'Number')
registerClass(ScrollMove, 'ScrollMove', 'scrollmove')
