// Guides and the views that a host describes find these by name, like the classes of layouts.
import { PageView, registerClass } from '#engine'
import { SpineNode } from '../../core/anim/spine_node'
import { Button } from '../../core/component/button'
import { i18nTxt } from '../../core/component/i18n_txt'
import { InertiaMove } from '../../core/component/inertia_move'
import { RedPoint } from '../../core/component/red_point'
import { RenderBatchLayerParent } from '../../core/component/render_batch'
import { ScrollView } from '../../core/component/scroll_view'
import { SpriteList } from '../../core/component/sprite_list'
import { Barrage, Circle, EllipseScroll, PageMove, PageViewIndicator } from '../../core/kit'

for (const type of [
  Button,
  Circle,
  EllipseScroll,
  PageMove,
  PageViewIndicator,
  RedPoint,
  RenderBatchLayerParent,
  SpineNode,
  SpriteList,
  i18nTxt,
])
  registerClass(type)
registerClass(Barrage, 'Barrage', 'barrage')
registerClass(InertiaMove, 'InertiaMove', 'inertiaMove')
registerClass(PageView, 'PageView', 'pageview')
registerClass(ScrollView, 'ScrollView', 'scrollview')
