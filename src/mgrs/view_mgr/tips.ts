import type { Component, Node } from '#engine'
import { coverParent } from '../../core/cover_parent'
import { lacksView } from '../../layouts/names'
import { zqx } from '../../zqx'
import type { Layers } from './layers'

/** Strips with an icon say what was gained or spent. */
export interface RewardTip {
  id: number | string
  string: string
}

/** An item as the server and the views hand it over. */
export interface ItemCount {
  id?: number | undefined
  count?: number | string | undefined
}

interface TipUnit extends Component {
  setString(text: string | RewardTip, color?: string | number, label?: string): void
  addExpTips?(entry: RewardTip): void
}

type UnitName = 'main_tips_unit' | 'main_reward_unit' | 'exp_tips_unit'
type StripName = 'main_reward_tips' | 'main_consume_tips'

/** The floating tips and the strips of gained and spent items. */
export class Tips {
  /** Each unit is made by its first tip and serves all others; texts for one that is still loading wait. */
  private readonly units = new Map<UnitName, { node?: Node; waiting: ((unit: TipUnit) => void)[] }>()
  /** What each strip shows first; items for one that is still loading join in. */
  private readonly first: { [Strip in StripName]?: ItemCount[] } = {}

  constructor(private readonly layers: Layers) {}

  show(text?: string, color?: string | number): void {
    this.tell('main_tips_unit', (unit) => text && unit.setString(text, color))
  }

  showReward(entry?: RewardTip, color?: string, label?: string): void {
    this.tell('main_reward_unit', (unit) => entry && unit.setString(entry, color, label))
  }

  showExp(entry?: RewardTip): void {
    if (!lacksView('exp_tips_unit')) this.tell('exp_tips_unit', (unit) => entry && unit.addExpTips?.(entry))
  }

  fly(ids: readonly number[]): void {
    const fly = (view: Flight) => view.setCoinArr?.(ids)
    if (ids.length) zqx.ViewMgr.showUI('main_fly_tips', fly, 0, undefined, true)
  }

  hide(): void {
    for (const { node } of this.units.values()) if (node) node.active = false
  }

  showItems(name: StripName, list: readonly ItemCount[] = []): void {
    const strip = zqx.ViewMgr.getUIByName(name)?.getComponent(name) as ItemStrip | null | undefined
    if (strip) strip.setData(list)
    else if (zqx.ViewMgr.isUIExit(name)) this.first[name]?.push(...list)
    else {
      const itemList = [...list]
      this.first[name] = itemList
      zqx.ViewMgr.showUI(name, null, name === 'main_consume_tips' ? 2 : 0, { itemList }, true)
    }
  }

  private tell(name: UnitName, say: (unit: TipUnit) => void): void {
    const unit = this.units.get(name) ?? { waiting: [] }
    if (unit.node) {
      unit.node.active = true
      say(unit.node.getComponent(name) as TipUnit)
      return
    }
    unit.waiting.push(say)
    if (this.units.has(name)) return
    this.units.set(name, unit)
    zqx.ResMgr.loadPref(name, (error, node) => {
      if (!node) {
        console.error(`${name} could not be loaded`, error)
        this.units.delete(name)
        return
      }
      unit.node = node
      coverParent(node)
      this.layers.get('info_view').addChild(node)
      for (const waiting of unit.waiting.splice(0)) waiting(node.getComponent(name) as TipUnit)
    })
  }
}

interface Flight extends Component {
  setCoinArr?(ids: readonly number[]): void
}

interface ItemStrip extends Component {
  setData(list: readonly ItemCount[]): void
}
