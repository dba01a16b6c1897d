import { expect, it } from 'vitest'
import { makeSettings, missingSettings } from '../../src/config'
import { completeUIConfig, type UIConfig } from '../../src/config/ui_config'
import { BaseUiData, completeGlobalTables, MoneyId, MoneyTypeName, TaskViewNum } from '../../src/global'
import { useTables } from './world'

const servers = { SERURL: 'https://nav/', RESURL: 'https://res/', RVER: 'r1' }

it.each([
  ['the client version', { CVER: 'c2' }, 'https://res/c2/', 'https://res/c2/'],
  [
    'servers of their own',
    { CVER: 'c2', WEBURL: 'https://web/', COMURL: 'https://com/', COMVER: 'm3' },
    'https://web/c2/',
    'https://com/m3/',
  ],
  ['the resource version when there is no other', {}, 'https://res/r1/', 'https://res/r1/'],
])('derives the addresses from %s', (_, host, web, common) => {
  const settings = makeSettings({ ...servers, ...host })
  expect(settings).toMatchObject({
    HOST: 'https://nav/',
    RES_SERVER: 'https://res/r1/',
    WEB_SERVER: web,
    COM_SERVER: common,
  })
  expect(settings.OpenGuide).toBe(true)
})

it('has values of its own for local debugging, without a guide', () => {
  const settings = makeSettings({ ...servers, LOCAL_DEBUG: true }, 'http://127.0.0.1:1')
  expect(settings.HOST).toBe('http://127.0.0.1:1/api/Navigation/index/')
  expect([settings.OpenGuide, settings.COM_SERVER, settings.TimeZone]).toEqual([undefined, undefined, 8])
})

it.each([
  [{}, ['SERURL', 'RESURL', 'RVER']],
  [{ ...servers, RVER: '' }, ['RVER']],
  [servers, []],
  [{ LOCAL_DEBUG: true }, []],
])('knows what is missing in %o', (host, missing) => {
  expect(missingSettings(host)).toEqual(missing)
})

it('leaves the host alone when the client changes a setting', () => {
  const host = { PLANTFORM: 'host' }
  const settings = makeSettings(host)
  settings.PLANTFORM = 'login'
  expect([settings.PLANTFORM, host.PLANTFORM]).toEqual(['login', 'host'])
})

it('finds the remote view descriptions of the game that the page names', () => {
  const config = {
    UIHost: 'http://ui',
    Post: '/post',
    UIPath: 'p',
    AtlasDir: 'a/',
    AtlasJson: 'a.json',
  } as UIConfig
  completeUIConfig(config, 'http://page/?game=pets&x=1')
  config.initConfig()
  expect(config).toMatchObject({
    UIUrl: 'http://ui/ui/pets/ui/p',
    AtlasJsonUrl: 'http://ui/ui/pets/ui/a.json',
  })
})

it('lets every tab container open a tab set that exists', () => {
  const sets = Object.values(TaskViewNum)
    .filter(({ viewName, ComBaseId }) => viewName === 'common_uibase_sys' && ComBaseId)
    .map(({ ComBaseId }) => ComBaseId!)
  // One way's tab set comes with the tables.
  expect(sets.filter((set) => !BaseUiData[set])).toEqual(['activeQuestTask_sys'])
})

it('completes ways, currencies and tab sets from the data tables', () => {
  useTables({
    view: { 18: { id: 18, viewName: 'new_pop' }, 9001: { viewName: 'added_sys' } },
    currency: { 5: { name: 'coin' }, 90: { name: 'shell' } },
    baseuidata: {
      1: { ui: 'common_bag_sys', hideUnderBtn: true },
      2: { ui: 'added', list: [{ panelUI: 'a' }] },
      3: { ui: 'added', fullUI: true, list: 0 },
    },
  })
  completeGlobalTables()
  expect([TaskViewNum[18], TaskViewNum[9001]]).toEqual([{ viewName: 'new_pop' }, { viewName: 'added_sys' }])
  expect([MoneyTypeName[90], MoneyId.shell, MoneyId.coin]).toEqual(['shell', '90', '5'])
  expect([BaseUiData.common_bag_sys!.list.length, BaseUiData.common_bag_sys!.hideUnderBtn]).toEqual([3, true])
  expect(BaseUiData.added).toMatchObject({ list: [{ panelUI: 'a' }], fullUI: true })
})
