import type { Node } from '#engine'
import { zqx } from '../../zqx'
import type { view_base } from '../view_base'

/** Half of a tab. It gets the creature's uid first by `initData`, then by `setData`, and the rest from the store. */
export interface ElvesPanel extends view_base {
  setData(uid: number): void
}

/** The halves of each tab, the upper one first. */
const PANELS = [
  ['elves_system_attribute_up', 'elves_system_attribute_down'],
  ['elves_system_attribute_up', 'elves_system_cultivate_down'],
  ['elves_system_skill_up', 'elves_system_skill_down'],
  ['elves_system_attribute_up', 'elves_system_upgradeStar_down'],
  ['elves_system_evolution_up', 'elves_system_evolution_down'],
] as const

/** The skill tab begins anew with each creature. */
const SKILLS = 2

/** The two halves of the tab on show. They stay until those of another tab have come. */
export class TabPanels {
  /** The creature on show. */
  uid: number | undefined
  /** The tab that was asked for last. */
  private tab: number | undefined
  private readonly halves: (ElvesPanel | undefined)[] = []
  /** The panels under way; each keeps touches off. */
  private readonly loading: string[] = []

  constructor(
    private readonly screen: view_base,
    private readonly places: readonly [upper: Node, lower: Node],
  ) {}

  show(tab: number, uid: number): void {
    if (tab === SKILLS && uid !== this.uid) this.clear()
    this.uid = uid
    if (tab === this.tab) {
      for (const half of this.halves) half?.setData(uid)
      return
    }
    this.tab = tab
    for (const [at, name] of PANELS[tab]!.entries()) {
      this.loading.push(name)
      zqx.ViewMgr.showMaskBtn(name)
      const arrive = (panel: view_base, node: Node) => {
        this.settle(name)
        this.arrive(panel as ElvesPanel, node, at, tab, uid)
      }
      this.screen.addUI(name, arrive, 0, this.places[at], tab, uid)
    }
  }

  /** A panel is under way no longer. */
  settle(name: string): void {
    if (!this.loading.includes(name)) return
    this.loading.splice(this.loading.indexOf(name), 1)
    zqx.ViewMgr.hideMaskBtn(name)
  }

  /** The screen ends before its panels have come. */
  release(): void {
    for (const name of [...this.loading]) this.settle(name)
  }

  private clear(): void {
    this.tab = undefined
    for (const half of this.halves.splice(0)) half?.node.destroy()
  }

  private arrive(panel: ElvesPanel, node: Node, at: number, tab: number, uid: number): void {
    if (tab !== this.tab) return node.destroy()
    this.halves[at]?.node.destroy()
    this.halves[at] = panel
    if (this.uid !== undefined && this.uid !== uid) panel.setData(this.uid)
  }
}
