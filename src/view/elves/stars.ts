import { instantiate, type Node } from '#engine'
import { elves_system_star } from './elves_system_star'

const RED = 5

/** A red star for each five, then the rest. */
export function showStars(row: Node, stars: number): void {
  for (const old of [...row.children]) old.destroy()
  const reds = Math.floor(stars / RED)
  for (let i = 0; i < reds + (stars % RED); i++) {
    const star = instantiate('elves_system_star')
    star.getComponent(elves_system_star)!.initData(i, { isRed: i < reds })
    row.addChild(star)
  }
}
