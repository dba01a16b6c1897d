import { instantiate, type Node, type Prefab } from '#engine'
import { elves_system_star, layout } from './elves_system_star'

const STAR: Prefab = { name: 'elves_system_star', layout, type: elves_system_star }

const RED = 5

/** A red star for each five, then the rest. */
export function showStars(row: Node, stars: number): void {
  for (const old of [...row.children]) old.destroy()
  const reds = Math.floor(stars / RED)
  for (let i = 0; i < reds + (stars % RED); i++) {
    const star = instantiate(STAR)
    star.getComponent(elves_system_star)!.initData(i, { isRed: i < reds })
    row.addChild(star)
  }
}
