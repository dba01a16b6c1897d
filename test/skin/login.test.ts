import { readdirSync } from 'node:fs'
import { basename } from 'node:path'
import { expect, test } from 'vitest'
import { instantiate, loop, type Node, Sprite, stage } from '#engine'
import { loadLayout } from '../../src/layouts'
import { layoutNamed } from '../../src/layouts/names'
import table from '../../src/skin/skin.json'
import { play } from '../play'

const late = new Set(Object.entries(table).flatMap(([name, piece]) => ('login' in piece ? [] : name)))
const found = new Set<string>()

/** Notes the pieces below a node that come only after the login, with the node that bears them. */
function look(root: Node): void {
  root.find((node) => {
    const frame = node.getComponent(Sprite)?.spriteFrame
    if (frame?.atlas?.name === 'skin' && late.has(frame.name)) found.add(`${frame.name} in ${node.name}`)
    return false
  })
}

/** What can open before the player is in the game; the first partner is chosen in it. */
const VIEWS = [
  ...readdirSync('src/view/login').flatMap((file) =>
    file.endsWith('.tsx') && !file.startsWith('select_partner') ? basename(file, '.tsx') : [],
  ),
  'common_alert6_pop',
  'common_webview_pop',
  'login_reconnect_pop',
]

test('whatever shows before the game has its pieces on the pages that are loaded first', async () => {
  loop.during('end', () => look(stage.scene))
  await play('nobody')
  for (const name of VIEWS) {
    await loadLayout(name)
    const view = instantiate(layoutNamed(name))
    look(view)
    view.destroy()
  }
  expect([...found], 'pieces to mark as "login" in skin.json').toEqual([])
})
