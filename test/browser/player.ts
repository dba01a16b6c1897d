import type { Page } from 'playwright-core'
import { roleOf } from '../../sandbox/features/role/role'
import { playerOf } from '../../sandbox/player'

/** Gathers all that the page's scripts export in `parts`. */
const FIND_PARTS = `
  const scripts = performance.getEntriesByType('resource').filter(({ name }) => /assets.[^/]+[.]js$/.test(name))
  const parts = (await Promise.all(scripts.map(({ name }) => import(name)))).flatMap(Object.values)`

/** Closes what is open, and tells whether nothing was and no pop-up waits; runs in the page. */
const CLEAR = `(async () => {
  ${FIND_PARTS}
  const { Game, ViewMgr } = parts.find((part) => part?.ViewMgr && part.NewStore)
  const popUps = ViewMgr.getUIJsByName('main_sys')?.node.components.find((part) => part.popUps)?.popUps
  if (!popUps || !Game._loadFinish) return false
  const calm = popUps.isEmpty && !ViewMgr.getShowUINum()
  ViewMgr.closeAllUI()
  return calm
})()`

/** Finds the middle of the topmost node with that text or name, in pixels of the page; runs in the page. */
const PLACE = `async (text) => {
  ${FIND_PARTS}
  const stage = parts.find((part) => part?.constructor?.name === 'Stage' && part.scene)
  if (!stage) return undefined
  const seen = []
  stage.scene.find((node) => {
    const fits = node.name === text || node.components.some((part) => part.string === text)
    if (fits && node.activeInHierarchy) seen.push(node)
    return false
  })
  if (!seen.length) return undefined
  const blocked = !!stage.scene.find((node) => node.name === 'touch_mask', 2)
  const { x, y, width, height } = seen.at(-1).worldBox
  const { visible, scale } = stage
  return {
    blocked,
    x: (x + width / 2 - visible.x) * scale,
    y: (visible.y + visible.height - y - height / 2) * scale,
  }
}`

interface Place {
  x: number
  y: number
  /** No touch is taken for some frames after a view has closed. */
  blocked: boolean
}

/** Where it is now, if anywhere. */
export const look = (page: Page, text: string) =>
  page.evaluate<Place | undefined>(`(${PLACE})(${JSON.stringify(text)})`)

/** Waits until the player sees it at rest, and tells where. What is `fleeting`, a tip, need not rest. */
export async function see(page: Page, text: string, { fleeting = false } = {}): Promise<Place> {
  let last: Place | undefined
  for (const end = Date.now() + 45_000; Date.now() < end; await page.waitForTimeout(100)) {
    const place = await look(page, text)
    if (place && (fleeting || (!place.blocked && place.x === last?.x && place.y === last.y))) return place
    last = place
  }
  throw new Error(`"${text}" is not to be seen`)
}

/** Presses what bears the text or the name. */
export async function press(page: Page, text: string): Promise<void> {
  const { x, y } = await see(page, text)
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
  while (!(await page.evaluate(CLEAR))) await page.waitForTimeout(200)
}
