import { beforeEach, expect, it, vi } from 'vitest'
import { Label, LabelOutline, Node, RichText } from '#engine'
import { colorEnum } from '../../src/core/component/color_enum'
import { codeBase } from '../../src/mgrs/code_base'
import { DataMgr } from '../../src/mgrs/data_mgr'
import { texts, useManagers, useStore, useTables } from './world'

const color = {
  1: { color: '00FF00', outline: '112233' },
  5: { color: 'FF0000' },
  7: { color: 'FFFF00', outline: '445566' },
}

const showUI = vi.fn()

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  useManagers({ CodeBase: codeBase, DataMgr: new DataMgr(), ViewMgr: { showUI } })
  useTables({
    color,
    err: texts({ 37040: '000000' }),
    item: {
      99: { name: 'Egg', type: 'PROP', quality: 7 },
      97: { name: 'Ash', quality: 5 },
      98: { name: 'Gem', quality: 5, goldline: 1 },
    },
  })
})

/** A label's colour, and its outline's when it has one. */
function look(label: Label) {
  const rim = label.getComponent(LabelOutline)
  return [label.node.color, rim?.enabled && rim.color]
}

it('colours a label, with the outline of its colour row only', () => {
  const label = new Node('label').addComponent(Label)
  codeBase.getColorCfg(label, 1)
  expect(look(label)).toEqual([0x00ff00, 0x112233])
  codeBase.getColorCfg(label, 5)
  codeBase.getColorCfg(label, 99)
  expect(look(label)).toEqual([0xff0000, false])
  label.node.addComponent(colorEnum).colorId = 7
  expect(look(label)).toEqual([0xffff00, 0x445566])
})

it('writes what is needed and what there is, red when it is too little', () => {
  const label = new Node('label').addComponent(Label)
  useStore({ bagInfo: { countMgr: { 99: 4 } } })
  codeBase.setItemCount(label, { id: 99, count: 4 })
  expect([label.string, label.node.color]).toEqual(['4/4', 0x00ff00])
  codeBase.setItemCount(label, { id: 99, count: 5 })
  expect([label.string, label.node.color]).toEqual(['5/4', 0xff0000])
})

it('writes the name of an item, which opens with a tap', () => {
  const label = new Node('label').addComponent(RichText)
  for (const suffix of ['x1', 'x2']) codeBase.setItemRichtext(99, label, suffix)
  expect(label.string).toBe('<outline width=2 color=445566><color=FFFF00>Eggx2</color></outline>')
  expect(codeBase.clearRtProto(label.string)).toBe('Eggx2')
  label.node.emit('touch-end', {} as never)
  expect(showUI.mock.calls.map(([view]) => view)).toEqual(['item_detail_pop'])
  expect(codeBase.setItemRichtext(8, label)).toBe('')
})

it('gives a name with a gold line no outline that its colour lacks', () => {
  const label = new Node('label').addComponent(RichText)
  expect(codeBase.setItemRichtext(97, label)).toContain('<outline width=2 color=000000>')
  expect(codeBase.setItemRichtext(98, label)).toBe('<color=FF0000>Gem</color>')
})

it('fills placeholders of any look, and takes the values as they stand', () => {
  expect(codeBase.replaceString('[$1] [$0] [$2] $0', '[$0]', '$&', 0)).toBe('0 $& [$2] $0')
})
