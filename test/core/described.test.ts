import { afterEach, expect, test, vi } from 'vitest'
import {
  Button,
  Component,
  EditBox,
  type Label,
  loop,
  type Node,
  RichText,
  registerClass,
  ScrollView,
  Sprite,
  stage,
  Texture,
} from '#engine'
import { host } from '../../src/config'
import type { UIConfig } from '../../src/config/ui_config'
import { CCResolver, loadDescribedViews } from '../../src/core/cc_resolver'

class shop_sys extends Component {
  title?: Label
  limits: unknown
  hours: unknown
  colour: unknown
  icon: unknown
  tapped: unknown[] = []
  started = 0

  onStart() {
    this.started += 1
  }
  buy(_button: Button, what: string) {
    this.tapped.push(what)
  }
}
registerClass(shop_sys)

const ui = {
  prefabs: {
    shop: {
      name: 'shop',
      opa: 300,
      coms: [
        {
          type: 'script',
          js: 'views/shop/shop_sys',
          ps: [
            { k: 'title', t: 'label', v: 'shop/head/title' },
            { k: 'limits', t: '', v: [{ t: 'num', v: '3' }] },
            {
              k: 'hours',
              t: 'Hours',
              v: [
                { k: 'from', t: 'num', v: 8 },
                { k: 'sign', t: 'node', v: 'shop/head' },
              ],
            },
            { k: 'colour', t: 'color', v: '10.9|20|30|255' },
            { k: 'icon', t: 'atlas', v: 'common/coin' },
            { k: '', t: 'num', v: 1 },
          ],
        },
        { type: 'hologram' },
      ],
      childs: [
        {
          name: 'head',
          childs: [{ name: 'title', coms: [{ type: 'label', str: 'Shop', font: 'big' }] }],
        },
        {
          name: 'buy',
          coms: [
            { type: 'sprite', img: 'common/button' },
            { type: 'button', ps: [{ nd: 'shop', js: 'views/shop/shop_sys', call: 'buy:egg:1' }] },
          ],
        },
        { name: 'count', size: { w: 200, h: 40 }, coms: [{ type: 'editbox', bgi: 'common/button', if: 0 }] },
        { name: 'hint', coms: [{ type: 'richtext', str: 'Buy one' }] },
      ],
    },
    list: {
      name: 'list',
      size: { w: 300, h: 300 },
      childs: [
        {
          name: 'rows',
          coms: [
            { type: 'widget', t: [1, 20, 1], b: [1, 20, 1] },
            { type: 'scrollview', svv: true, svh: false, nd: 'list/rows/view/content' },
          ],
          childs: [{ name: 'view', childs: [{ name: 'content', size: { w: 300, h: 900 } }] }],
        },
      ],
    },
  },
  textures: { 'common/button': { l: 4, r: 4 } },
  fontstyles: { big: [40, 48, 'Serif'], default: [22, 30, 'Mono'] },
}
const atlas = {
  common: { fileName: 'common_0', frame: { coin: [0, 0, 20, 20], button: [20, 0, 60, 30] } },
}

const asked: string[] = []
let failing = false
let pictureLost = false

function makeResolver() {
  asked.length = 0
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(url)
    if (failing) throw new Error('no net')
    return new Response(JSON.stringify(url.includes('atlas') ? atlas : ui))
  })
  const resolver = new CCResolver()
  resolver.setData({
    uiUrl: 'http://host/ui.json',
    atlasJsonUrl: 'http://host/atlas.json',
    atlasDirUrl: 'http://host/pictures',
    loadFunc: (address, callback) => {
      asked.push(address)
      if (pictureLost) return callback(new Error('404'))
      callback(
        null,
        new Texture({ width: 128, height: 64, image: { width: 128, height: 64 } as ImageBitmap }),
      )
    },
  })
  return resolver
}

const arrived = (resolver: CCResolver) => new Promise<unknown>((done) => resolver.initData(done))

afterEach(() => {
  failing = pictureLost = false
  vi.unstubAllGlobals()
})

test('a host finds its views in the registry on its page', async () => {
  makeResolver()
  const config = { initConfig() {}, UIUrl: 'http://host/ui.json', AtlasJsonUrl: 'http://host/atlas.json' }
  await new Promise<void>((ready) => loadDescribedViews(config as unknown as UIConfig, ready))
  expect(host.zqx?.CCResolver?.getUINode('list')?.name).toBe('list')
})

test('asks once for both descriptions, however many wait', async () => {
  const resolver = makeResolver()
  const order: number[] = []
  await Promise.all([1, 2].map((each) => arrived(resolver).then(() => order.push(each))))
  expect(order).toEqual([1, 2])
  expect(asked).toEqual(['http://host/ui.json', 'http://host/atlas.json'])
})

test('builds a described view with its fields, handlers, fonts and pictures', async () => {
  const resolver = makeResolver()
  await arrived(resolver)
  const root = resolver.getUINode('shop') as Node
  const shop = root.getComponent(shop_sys)!
  const button = root.child('buy')!

  expect(root.opacity).toBe(255)
  expect(shop.title?.string).toBe('Shop')
  expect(shop.title?.font).toMatchObject({ size: 40, lineHeight: 48, family: 'Serif' })
  expect(shop).toMatchObject({ limits: [3], colour: { r: 10, g: 20, b: 30, a: 255 }, started: 1 })

  expect(shop.hours).toEqual({ from: 8, sign: root.child('head') })

  const [handler] = button.getComponent(Button)!.clickEvents
  expect(handler).toMatchObject({ component: shop, handler: 'buy', custom: 'egg:1' })

  const frame = button.getComponent(Sprite)!.spriteFrame!
  expect(frame.rect).toEqual({ x: 20, y: 0, width: 60, height: 30 })
  expect(frame.insets).toEqual({ t: 0, l: 4, r: 4, b: 0 })
  expect(frame.texture.image).toBeDefined()

  const count = root.child('count')!
  expect(count.getComponent(EditBox)!.password).toBe(true)
  expect(count.getComponent(Sprite)!.spriteFrame!.name).toBe('button')
  expect(count.getComponent(EditBox)!.font).toMatchObject({ size: 22, lineHeight: 30, family: 'Mono' })
  expect(root.child('hint')!.getComponent(RichText)!.font).toMatchObject({ size: 22, family: 'Mono' })
})

test('loads an image file again once its address was released, or when it could not be had', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const resolver = makeResolver()
  await arrived(resolver)
  pictureLost = true
  resolver.getUINode('shop')
  const lost = asked.length
  pictureLost = false
  resolver.getUINode('shop')
  resolver.releaseAtlasAtUrl('http://host/pictures/common_0.png')
  resolver.getUINode('shop')
  expect(asked.slice(lost)).toEqual(Array(2).fill('http://host/pictures/common_0.png'))
})

test('scrolls what a described view holds, however it is stretched', async () => {
  const resolver = makeResolver()
  await arrived(resolver)
  const root = resolver.getUINode('list') as Node
  stage.scene.addChild(root)
  loop.step()
  const { node, content } = root.child('rows')!.getComponent(ScrollView)!
  expect([node.height, content!.height]).toEqual([260, 900])
})

test('says that a description is missing, and can be asked again', async () => {
  const resolver = makeResolver()
  failing = true
  expect(await arrived(resolver)).toBeUndefined()
  expect(resolver.getUINode('shop')).toBeUndefined()
  failing = false
  expect(await arrived(resolver)).toMatchObject({ textures: ui.textures })
})
