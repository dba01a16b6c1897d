import { expect, it, vi } from 'vitest'
import { Config, setTableArchive, tableNamed } from '../../src/tables'
import { useTables } from './world'

it('knows no table and complains of none before an archive has come', () => {
  const warn = vi.spyOn(console, 'warn')
  expect(Config('item')).toBeUndefined()
  expect(warn).not.toHaveBeenCalled()
})

it('reads each table once, without the row "null", in the order of the ids', () => {
  const text = vi.fn(() => '{"20": {"name": "b"}, "3": {"name": "a"}, "null": {}}')
  setTableArchive({ text })
  expect(Config('i18n')).toBe(Config('i18n'))
  expect(Object.keys(Config('i18n')!)).toEqual(['3', '20'])
  expect(text).toHaveBeenCalledOnce()
})

it('forgets the tables of the archive before', () => {
  useTables({ sound: { 1: {} } })
  Config('sound')
  useTables({ sound: { 2: {} } })
  expect(Config('sound')).toEqual({ 2: {} })
})

it('knows an empty cell by its column, however it is written', () => {
  useTables({
    map: { 1: { id: 0, res: 0, bornpoint: '', point: 0, music: [] } },
    guidestep: { 1: { rect: [], piercerects: [] } },
    view: { 1: { cond: 0 } },
  })
  expect(Config('map')).toEqual({ 1: { id: 0, res: '', bornpoint: [] } })
  expect(Config('guidestep')).toEqual({ 1: { rect: [] } })
  expect(Config('view')).toEqual({ 1: {} })
})

it('names a missing or a broken table once and gives nothing', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  useTables({ broken: '{"1": ' })
  expect([tableNamed('lost'), tableNamed('lost'), tableNamed('broken'), tableNamed('broken')]).toEqual(
    Array(4).fill(undefined),
  )
  expect(warn.mock.calls).toEqual([['表不存在==>>', 'lost']])
  expect(error).toHaveBeenCalledOnce()
})
