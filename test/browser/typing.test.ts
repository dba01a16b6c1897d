import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { useScene } from './scene'

const open = useScene('typing')
let page: Page

beforeEach(async () => {
  page = await open({ hasTouch: true })
  await page.waitForSelector('canvas')
  await page.waitForTimeout(300)
  await page.touchscreen.tap(360, 640)
  return () => page.context().close()
})

test('a handler corrects the text while the player goes on typing', async () => {
  await page.keyboard.type('100')
  expect(await page.title()).toBe('99')
  await page.keyboard.press('Backspace')
  await page.keyboard.type('5')
  expect(await page.title()).toBe('95')
  await page.touchscreen.tap(20, 20)
  expect(await page.title()).toBe('95 ended')
  expect(await page.locator('input').isVisible()).toBe(false)
})

test('letters that are still being put together wait until they are chosen', async () => {
  const system = await page.context().newCDPSession(page)
  await system.send('Input.imeSetComposition', { text: 'ni hao', selectionStart: 6, selectionEnd: 6 })
  expect(await page.title()).toBe('')
  await system.send('Input.insertText', { text: '你好世界吗' })
  expect(await page.title()).toBe('你好世界')
  expect(await page.locator('input').inputValue()).toBe('你好世界')
})

test('a word that is still being put together stays when the field is covered', async () => {
  const system = await page.context().newCDPSession(page)
  await system.send('Input.imeSetComposition', { text: 'moss', selectionStart: 4, selectionEnd: 4 })
  await page.evaluate(
    `import('/src/engine/index.ts').then(({ EditBox, Node }) => EditBox.leaveFor(new Node()))`,
  )
  expect(await page.title()).toBe('moss ended')
})

test('the return key that ends a composition does not send the text', async () => {
  const system = await page.context().newCDPSession(page)
  const key = { type: 'rawKeyDown', key: 'Enter' } as const
  await page.keyboard.type('7')
  await system.send('Input.dispatchKeyEvent', { ...key, windowsVirtualKeyCode: 229 })
  expect(await page.title()).toBe('7')
  await system.send('Input.dispatchKeyEvent', { ...key, windowsVirtualKeyCode: 13 })
  expect(await page.title()).toBe('7 ended')
})

test('the keyboard stays until the finger is lifted', async () => {
  const system = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchEnd') =>
    system.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: 20, y: 20 }],
    })
  const field = page.locator('input')
  await touch('touchStart')
  expect(await field.isVisible()).toBe(true)
  await touch('touchEnd')
  expect(await field.isVisible()).toBe(false)
})

test('a field that rises above the keyboard of an app stays open', async () => {
  await page.touchscreen.tap(20, 20)
  await page.evaluate(`import('/src/engine/scene/stage.ts').then(({ stage }) =>
    stage.on('typing-began', ({ node }) => { node.y += 300 }))`)
  await page.touchscreen.tap(360, 640)
  await page.waitForTimeout(300)
  await page.keyboard.type('95')
  expect(await page.title()).toBe('95')
})

test('a selection that is drawn beyond the field with the mouse leaves it open', async () => {
  await page.keyboard.type('95')
  const { x, y, height } = (await page.locator('input').boundingBox())!
  await page.mouse.move(x + 150, y + height / 2)
  await page.mouse.down()
  await page.mouse.move(x - 50, y + height / 2)
  await page.mouse.up()
  await page.keyboard.type('7')
  expect(await page.title()).toBe('7')
})

test('a phone keyboard takes room from the page, not from the game, and leaves the field in sight', async () => {
  const canvas = page.locator('canvas')
  await page.setViewportSize({ width: 720, height: 600 })
  await page.waitForTimeout(300)
  expect((await canvas.boundingBox())?.height).toBe(1280)
  const field = await page.locator('input').boundingBox()
  expect(field!.y + field!.height).toBeLessThanOrEqual(600)

  await page.keyboard.press('Enter')
  await page.setViewportSize({ width: 720, height: 1280 })
  await page.waitForTimeout(700)
  expect(await canvas.boundingBox()).toEqual({ x: 0, y: 0, width: 720, height: 1280 })
})

test('the tab key leads to the next box, whose text stays on the page after typing', async () => {
  await page.keyboard.press('Tab')
  await page.keyboard.type('hello')
  await page.touchscreen.tap(20, 20)
  const shown = page.locator('textarea:visible')
  expect(await shown.inputValue()).toBe('hello')
  await page.touchscreen.tap(360, 440)
  await page.keyboard.type('!')
  expect(await shown.inputValue()).toBe('hello!')
})

test('a password is hidden while it is typed, and does not stay in the page', async () => {
  await page.touchscreen.tap(360, 840)
  await page.keyboard.type('lantern')
  const field = page.locator('input')
  const hiding = await field.evaluate((it) => getComputedStyle(it).getPropertyValue('-webkit-text-security'))
  expect([await field.inputValue(), hiding]).toEqual(['lantern', 'disc'])
  await page.keyboard.press('Enter')
  expect(await field.inputValue()).toBe('')
})

test('who types at once replaces a proposal, and goes on with words of their own', async () => {
  const field = page.locator('input')
  await page.touchscreen.tap(360, 1040)
  await page.keyboard.type('Ot')
  expect(await field.inputValue()).toBe('Ot')
  await page.touchscreen.tap(20, 20)
  await page.touchscreen.tap(360, 1040)
  await page.keyboard.press('End')
  await page.keyboard.type('to')
  expect(await field.inputValue()).toBe('Otto')
})
