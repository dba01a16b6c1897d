import type { Page } from 'playwright-core'
import type { Node, Sprite, stage as Stage } from '#engine'
import { roleOf } from '../../sandbox/features/role/role'
import { playerOf } from '../../sandbox/player'
import type { Managers } from '../../src/zqx'

/** What the build for tests hands to its page. */
declare const zqx: Managers
declare const stage: typeof Stage

/** Closes what is open, and tells whether nothing was and no pop-up waits; runs in the page. */
function clear(): boolean {
  const { Game, ViewMgr } = zqx
  const events = ViewMgr.getUIJsByName('main_sys')?.getMgrNodeJSByName('eventfunc')
  if (!events || !('popUps' in events) || !Game._loadFinish) return false
  const calm = events.popUps.isEmpty && !ViewMgr.getShowUINum()
  ViewMgr.closeAllUI()
  return calm
}

/** Finds the middle of the topmost node with those words or that name, in pixels of the page; runs in the page. */
function place(text: string): Place | undefined {
  if (!('stage' in globalThis)) return undefined
  const seen: Node[] = []
  const words = (part: object) => 'string' in part && String(part.string).replace(/<[^>]+>/g, '')
  stage.scene.find((node) => {
    const fits = node.name === text || node.components.some((part) => words(part) === text)
    if (fits && node.activeInHierarchy) seen.push(node)
    return false
  })
  const top = seen.at(-1)
  if (!top) return undefined
  const { x, y, width, height } = top.worldBox
  const { visible, scale } = stage
  return {
    blocked: !!stage.scene.find((node) => node.name === 'touch_mask', 2),
    x: (x + width / 2 - visible.x) * scale,
    y: (visible.y + visible.height - y - height / 2) * scale,
  }
}

interface Place {
  x: number
  y: number
  /** No touch is taken for some frames after a view has closed. */
  blocked: boolean
}

/** Where it is now, if anywhere. */
export const look = (page: Page, text: string) => page.evaluate(place, text)

/** Whether something on the screen has its picture from the file at that address. */
export const hasPicture = (page: Page, file: string) =>
  page.evaluate(
    (address) =>
      !!stage.scene.find(({ components }) =>
        components.some((part) => {
          const texture = (part as Sprite).spriteFrame?.texture
          return texture?.address.endsWith(address) && texture.ready
        }),
      ),
    file,
  )

/** Waits until the player sees it at rest, and tells where. What is `fleeting`, a tip, need not rest. */
export async function see(
  page: Page,
  text: string,
  { fleeting = false, patience = 45_000 } = {},
): Promise<Place> {
  let last: Place | undefined
  for (const end = Date.now() + patience; Date.now() < end; await page.waitForTimeout(100)) {
    const place = await look(page, text)
    if (place && (fleeting || (!place.blocked && place.x === last?.x && place.y === last.y))) return place
    last = place
  }
  throw new Error(`"${text}" is not to be seen`)
}

/** Presses what bears the text or the name. */
export async function press(page: Page, text: string, patience?: number): Promise<void> {
  const { x, y } = await see(page, text, { patience })
  // What has just come beneath a finger takes no tap.
  await page.waitForTimeout(300)
  await page.mouse.click(x, y, { delay: 50 })
}

/** From this level on, pop-ups follow a login. */
const FIRST_POP_UPS = 3

/** Leads an account that the address names from the open page into the game, and closes what opens by itself. */
export async function enterGame(page: Page): Promise<void> {
  for (const step of ['同意', 'ndCloseBtn', 'ndLoginBtn']) await press(page, step)
  const account = new URL(page.url()).searchParams.get('uid') ?? ''
  // The report of her time away is the first of the pop-ups that follow her login.
  if (account === 'veteran') await see(page, 'txtAway')
  else if (roleOf(playerOf(account)).lv < FIRST_POP_UPS) return
  while (!(await page.evaluate(clear))) await page.waitForTimeout(200)
}
