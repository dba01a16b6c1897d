import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { type Host, pretendHost, storage } from '#engine'
import { host as page, settings } from '../../src/config'
import { type GameLimit, globals } from '../../src/global'
import type { Agreement } from '../../src/mgrs/sdk_mgr/agreement'
import { PlayTime } from '../../src/mgrs/time_mgr/play_time'
import { zqx } from '../../src/zqx'
import { texts, useTables } from '../core/world'
import {
  end,
  game,
  hostCalls,
  Line,
  navigation,
  opened,
  pass,
  play,
  screen,
  start,
  told,
  views,
} from './world'

const own = { ...settings }

beforeEach(() => {
  for (const way of ['log', 'warn', 'error'] as const) vi.spyOn(console, way).mockImplementation(() => {})
  vi.clearAllMocks()
  start()
  Object.assign(globals, { IsAgreement: false, IsShowAgreement: false, LanguageIndex: 0 })
})

afterEach(() => {
  end()
  pretendHost()
  for (const name of [
    'pay',
    'login',
    'report',
    'wxReportPerformance',
    'openUrl',
    'checkBlockWord',
    'init',
  ] as const)
    delete page[name]
  for (const name of Object.keys(settings)) if (!(name in own)) Reflect.deleteProperty(settings, name)
  Object.assign(settings, own)
  storage.remove('agreement')
  globals.GameLimit = null
  vi.restoreAllMocks()
})

/** A native app around the client; answers by function name. */
function nativeHost(answers: Record<string, unknown> = {}, system: Host['system'] = 'Android') {
  const calls: unknown[][] = []
  const callStatic = (...call: [string, string, string?]) => {
    calls.push(call)
    return answers[call[0]]
  }
  pretendHost({ bridge: { callStatic }, system })
  return { calls, named: (name: string) => calls.filter(([method]) => method === name) }
}

describe('a native call', () => {
  it.each([
    ['Android', { funcName: 'f' }, ['f', '()V', undefined]],
    ['Android', { funcName: 'f', param: 5, retType: 'bool' }, ['f', '(Ljava/lang/String;)Z', '5']],
    [
      'Android',
      { funcName: 'f', param: { a: 1 }, retType: 'string' },
      ['f', '(Ljava/lang/String;)Ljava/lang/String;', '{"a":1}'],
    ],
    ['iOS', { funcName: 'f', param: 'x' }, ['f:', '', 'x']],
    ['iOS', { funcName: 'f', param: '' }, ['f', '', undefined]],
    ['other', { funcName: 'f' }, undefined],
  ] as const)('on %s with %j', (system, request, expected) => {
    const { calls } = nativeHost({}, system)
    expect(zqx.SdkMgr.callNativeMethod(request)).toBeNull()
    expect(calls).toEqual(expected ? [expected] : [])
  })
})

describe('the way to an account', () => {
  const begin = () => {
    zqx.LoginMgr.startCheckLogin()
    pass(0.5)
  }
  const mustAgree: Agreement = {
    result: true,
    cmopen: true,
    notice: { explain: { title: 't', content: 'c' } },
  }

  it('leads through the agreement, once for good', () => {
    navigation.answers['Notice/getplozanNotice'] = () => mustAgree
    begin()
    expect([...views]).toEqual(['login_agreement_sys'])
    const { cancelCall, sureCall } = opened.get('login_agreement_sys') as Agreement

    views.delete('login_agreement_sys')
    cancelCall?.()
    pass(0.5)
    expect([...views]).toEqual(['sdk_login_pop'])
    const pop = opened.get('sdk_login_pop') as { retry(): void; stays: boolean }
    expect(pop.stays).toBe(true)
    pop.retry()
    views.delete('sdk_login_pop')
    pass(0.5)
    expect([...views]).toEqual(['login_agreement_sys'])

    views.delete('login_agreement_sys')
    sureCall?.()
    expect([...views]).toEqual(['login_account_pop'])
    globals.IsAgreement = false
    pass(0.5)
    expect(globals.IsAgreement).toBe(true)
  })

  it.each([
    ['is not needed', () => ({ result: true, cmopen: false })],
    ['cannot be had', () => undefined],
    ['has no entries', () => ({})],
    ['is empty', () => ({ result: false, notice: null })],
    ['has empty entries', () => ({ notice: { a: null, b: { open: '1', button: null, title: 't' } } })],
  ])('does not wait for an agreement that %s, also after a logout', (_, answer) => {
    navigation.answers['Notice/getplozanNotice'] = answer
    begin()
    expect([...views]).toEqual(['login_account_pop'])
    game.reconnect()
    pass(0.5)
    expect([...views]).toEqual(['login_account_pop'])
    expect(storage.get('agreement')).toBeNull()
  })

  it('asks for no agreement where the deployment has closed it', () => {
    navigation.answers['Notice/getplozanNotice'] = () => mustAgree
    settings.CloseAgreement = true
    begin()
    expect([...views]).toEqual(['login_account_pop'])
  })

  it('fills the login screen from the first answer', () => {
    const entry = { open: '1', title: 't', content: 'c' }
    const notice = {
      age: { open: '12' },
      a: { ...entry, button: 'Terms' },
      b: { ...entry, button: 'x' },
      c: { ...entry, open: '0', button: 'Off' },
    }
    navigation.answers['Notice/getplozanNotice'] = () => ({ ...mustAgree, notice })
    begin()
    expect(screen.setAgeTips).toHaveBeenCalledWith('12')
    expect(screen.addStrBtn.mock.calls.map(([{ name }]) => name)).toEqual(['Terms'])
  })

  it('writes the agreement in another language, and keeps the old text without an answer', () => {
    const entry = { open: '1', title: 't', content: 'c' }
    let button = '协议'
    navigation.answers['Notice/getplozanNotice'] = () => ({
      result: true,
      notice: { a: { ...entry, button } },
    })
    begin()
    button = 'Terms'
    zqx.SdkMgr.renewAgreement()
    const shown = { notice: { a: { button: 'Terms' } } }
    expect(screen.removeStrBtns).toHaveBeenCalledTimes(2)
    expect(screen.addStrBtn).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'Terms' }))
    expect(screen.setAgreementToggle.mock.lastCall).toMatchObject([shown])
    navigation.answers['Notice/getplozanNotice'] = () => undefined
    zqx.SdkMgr.renewAgreement()
    expect(globals.AgreementJson).toMatchObject(shown)
  })

  it('has the agreement in the language of an account that was known before its answer', () => {
    const buttons = ['协议', 'Terms']
    navigation.answers['Notice/getplozanNotice'] = () => ({
      result: true,
      notice: { a: { open: '1', title: 't', content: 'c', button: buttons.shift() } },
    })
    navigation.hold = true
    begin()
    globals.LanguageIndex = 1
    navigation.hold = false
    for (const answer of navigation.held) answer()
    expect(screen.addStrBtn.mock.calls.map(([{ name }]) => name)).toEqual(['Terms'])
  })

  it('takes no account from a link while the host logs the player in', () => {
    vi.stubGlobal('location', { search: '?uid=mallory', href: 'http://x/?uid=mallory' })
    globals.IsAgreement = true
    const { named } = nativeHost({ isOpenSdk: true })
    begin()
    expect(zqx.LoginMgr.account).toBeUndefined()
    expect(named('login')).toHaveLength(1)
    hostCalls.xqvLoginSuccess('{"result":true,"data":{"uid":5,"platform":"p","exparam":"x"}}')
    pass(0.5)
    expect(zqx.LoginMgr).toMatchObject({ account: '5', token: expect.any(String) })
    expect(settings).toMatchObject({ ChannelId: 'p', PLANTFORM: 'x' })
  })

  it('takes it from the link where the host has no login', () => {
    vi.stubGlobal('location', { search: '?uid=anna', href: 'http://x/?uid=anna' })
    globals.IsAgreement = true
    begin()
    expect(zqx.LoginMgr.account).toBe('anna')
  })

  it.each<[string, typeof page.login]>([
    ['has failed', (done) => done({ result: false })],
    [
      'throws',
      () => {
        throw new Error('offline')
      },
    ],
    ['rejects', () => Promise.reject(new Error('offline'))],
  ])('lets the player try again after the host %s', async (_, login) => {
    globals.IsAgreement = true
    page.login = vi.fn(login)
    begin()
    expect(page.login).toHaveBeenCalledOnce()
    await Promise.resolve()
    const pop = opened.get('sdk_login_pop') as { retry(): void; stays: boolean }
    expect(pop.stays).toBe(true)
    pop.retry()
    expect(page.login).toHaveBeenCalledTimes(2)
  })

  it('leads into the game where the page’s scripts are blocked', () => {
    const blocked = () => {
      throw new Error('blocked')
    }
    Object.assign(page, { init: blocked, report: blocked, wxReportPerformance: blocked })
    zqx.SdkMgr.init()
    play()
    expect(game.enterGame).toHaveBeenCalledOnce()
  })

  it('asks for the account only after the news that somebody else has signed in', () => {
    globals.IsAgreement = globals.IsOtherLogin = true
    page.login = vi.fn()
    begin()
    pass(0.5)
    expect(page.login).not.toHaveBeenCalled()
    globals.IsOtherLogin = false
    pass(0.5)
    expect(page.login).toHaveBeenCalledOnce()
  })

  it.each([
    ['begins anew', undefined, 2, false],
    ['waits for the player when the host wants it', { login: 0 }, 1, true],
  ])('%s after the host has logged the player out', (_, answer, logins, stays) => {
    globals.IsAgreement = true
    page.login = vi.fn()
    begin()
    hostCalls.xqvLogout(answer)
    pass(0.5)
    expect(page.login).toHaveBeenCalledTimes(logins)
    expect(opened.get('sdk_login_pop')).toMatchObject({ stays })
  })

  it('calls only those pages of the host that it has offered', () => {
    settings.OpenNativeAgreement = true
    const explain = { title: 't', content: "<on click='nativeAgreement' param='terms'>terms</on>" }
    const notice = [
      { btn: 'User', call: 'userCenter' },
      { btn: 'Privacy', call: 'privacy' },
    ]
    const { named } = nativeHost({ getFirstPageBtns: JSON.stringify({ notice, explain }) })
    begin()
    const { notice: shown = {} } = opened.get('login_agreement_sys') as Agreement
    expect(Object.values(shown).map(({ button }) => button)).toEqual(['Privacy', undefined])
    for (const page of ['terms', 'privacy', 'pay']) zqx.SdkMgr.openNativePage(page)
    expect(['terms', 'privacy', 'pay'].map((page) => named(page).length)).toEqual([1, 1, 0])
  })

  it.each([{ notice: null, explain: { title: 't', content: 'c' } }, { explain: { title: 't' } }])(
    'shows the agreement of an app that leaves out some of it: %j',
    (answer) => {
      settings.OpenNativeAgreement = true
      nativeHost({ getFirstPageBtns: JSON.stringify(answer) })
      begin()
      expect(screen.setNdAgreement).toHaveBeenCalledWith({ explain: answer.explain })
    },
  )
})

it.each([
  ['https://example.com/', true],
  ['weixin://dl', true],
  ['javascript:alert(1)', false],
  [' JAVA\nSCRIPT:alert(1)', false],
  ['data:text/html,x', false],
])('opens %j: %s', (url, opens) => {
  vi.stubGlobal('location', { href: 'http://game.example/' })
  const open = vi.fn()
  vi.stubGlobal('window', { open })
  zqx.SdkMgr.openUrl(url)
  expect(open.mock.calls).toEqual(opens ? [[url, '_blank', 'noopener']] : [])
  zqx.SdkMgr.openUrl({ url, isText: true })
  expect(views.has('common_webview_pop')).toBe(opens)
})

describe('a payment', () => {
  beforeEach(() => {
    useTables({
      err: texts({}),
      recharge: {
        1: { currency: '3:30.9|4:99', diamonds: '2:300|1:5' },
        2: { currency: '3:30' },
        3: { currency: '' },
        4: { currency: '3:6' },
      },
    })
  })
  const limit = (more: Partial<GameLimit>) => {
    globals.GameLimit = {
      Age: 2,
      RealName: true,
      OncePay: 50,
      MonthPay: 100,
      AllPay: 0,
      GameTime: 9,
      TimeLength: 3,
      TimeLimit: { start: 0, ended: 9 },
      ...more,
    }
  }

  it('goes to the host with the count, and settles once', () => {
    page.pay = vi.fn((_record, done) => done({ result: true }))
    const succ = vi.fn()
    limit({ AllPay: 10 })
    zqx.SdkMgr.requestRecharge({ payId: 1, succ })
    const order = {
      datatype: '6',
      rechargeid: '1',
      paycount: '300',
      args: '0',
      roleid: '0',
      level: '1',
      vip: '1',
    }
    expect(page.pay).toHaveBeenCalledWith(expect.objectContaining(order), expect.any(Function))
    expect(succ).toHaveBeenCalledOnce()
    expect(globals).toMatchObject({ RechargeSuccess: true, GameLimit: { AllPay: 40 } })
    zqx.SdkMgr.requestRecharge(2)
    expect(page.pay).toHaveBeenLastCalledWith(
      expect.objectContaining({ paycount: '1' }),
      expect.any(Function),
    )
    expect(succ).toHaveBeenCalledOnce()
  })

  it.each([
    ['the price is above the limit for one', { OncePay: 20 }, 2, 1],
    ['the month is full', { AllPay: 80 }, 2, 1],
    ['the player is too young', { Age: 1 }, 2, 1],
    ['the row has no price', {}, 3, 0],
  ])('is refused when %s, with or without words for it', (_, more, payId, words) => {
    page.pay = vi.fn()
    limit(more)
    zqx.SdkMgr.requestRecharge(payId)
    expect(page.pay).not.toHaveBeenCalled()
    expect(told).toHaveLength(words)
  })

  afterEach(() => hostCalls.xqvPayFailed())

  it('is ordered once until the page has answered, whatever the page does then', async () => {
    const pays = vi.fn()
    const order = (payId: number) => {
      zqx.SdkMgr.requestRecharge(payId)
      return pays.mock.calls.length
    }
    page.pay = pays
    expect([order(1), order(1), order(2), order(1)]).toEqual([1, 1, 2, 2])
    const [, done] = pays.mock.calls[0]!
    done({ result: false })
    done({ result: true })
    expect(told).toHaveLength(3)
    pays.mockRejectedValueOnce(new Error('offline'))
    expect(order(1)).toBe(3)
    await vi.waitFor(() => expect(order(1)).toBe(4))
  })

  it('counts its own price, also while another one is under way', () => {
    const pays = vi.fn()
    const succ = vi.fn()
    page.pay = pays
    limit({})
    zqx.SdkMgr.requestRecharge({ payId: 1, succ })
    zqx.SdkMgr.requestRecharge(4)
    const paid = pays.mock.calls.map(([, done]) => {
      done({ result: true })
      return [globals.GameLimit?.AllPay, succ.mock.calls.length]
    })
    expect(paid).toEqual([
      [30, 1],
      [36, 1],
    ])
  })

  it('settles no earlier one that was cancelled', () => {
    const succ = vi.fn()
    page.pay = vi.fn()
    zqx.SdkMgr.requestRecharge({ payId: 1, succ })
    zqx.SdkMgr.requestRecharge(2)
    expect(page.pay).toHaveBeenCalledTimes(2)
    hostCalls.xqvPaySuccess()
    expect(succ).not.toHaveBeenCalled()
  })

  it('is refused in words where the deployment has closed it without any', () => {
    settings.RechargeClose = true
    zqx.SdkMgr.requestRecharge(1)
    expect(told).toEqual([expect.stringMatching(/^alert ./)])
  })

  it('fails where nobody can take it, and the player is told', () => {
    const fail = vi.fn()
    zqx.SdkMgr.requestRecharge({ payId: 2, fail })
    expect(fail).toHaveBeenCalledOnce()
    expect(told).toHaveLength(1)
  })
})

it.each([
  ['https://nav.example.com/', false, true],
  ['http://127.0.0.1:8000/', false, true],
  ['http://localhost/', false, true],
  ['http://[::1]/', false, true],
  ['http://nav.example.com/', true, true],
  ['http://nav.example.com/?https://', false, false],
  ['http://localhost.example.com/', false, false],
  ['http://127.0.0.1@example.com/', false, false],
  ['', false, false],
])('a password for %s (debugging: %s) is sent: %s', (HOST, LOCAL_DEBUG, sent) => {
  Object.assign(settings, { HOST, LOCAL_DEBUG })
  const answer = { result: false, msg: 'no' }
  navigation.answers['Notice/getValidationInfo'] = () => answer
  const callfunc = vi.fn(() => false)
  zqx.LoginMgr.requestRealNameRegister({ account: 'anna66', password: 'secret1', callfunc })
  expect(navigation.asked).toHaveLength(sent ? 1 : 0)
  expect(callfunc.mock.calls).toEqual([
    [sent ? answer : { result: false, msg: expect.stringContaining('HTTPS') }],
  ])
})

describe('a registration', () => {
  const register = (answer: unknown) => {
    settings.HOST = 'https://nav.example.com/'
    navigation.answers['Notice/getValidationInfo'] = () => answer
    const callfunc = vi.fn((given?: object) => !!given)
    zqx.LoginMgr.requestRealNameRegister({ account: 'anna66', password: 'secret1', callfunc })
    return callfunc.mock.calls
  }

  it.each([{}, { data: [] }, { data: { old: 4 } }])('that names no account fails: %j', (answer) => {
    expect(register({ result: true, ...answer })).toEqual([[]])
    expect([zqx.LoginMgr.account, globals.GameLimit]).toEqual([undefined, null])
  })

  it.each([undefined, null])(
    'lets a minor play at any time, however long, where its limits are %j',
    (limit) => {
      const time = {
        remain_playtime: limit,
        allow_playtime: limit,
        start_playtime: limit,
        end_playtime: limit,
      }
      const money = { month_recharge: 200, recharge: limit }
      register({ result: true, data: { accid: 5, old: 2, ...time, ...money } })
      expect([new PlayTime()._checkGameTimeLimit(), told]).toEqual([true, []])
      expect(zqx.CodeBase.hasDailyLimit()).toBe(false)
      expect(zqx.CodeBase.getRealNameBuy(200)).toBeUndefined()
      expect(zqx.CodeBase.getRealNameBuy(201)).toContain('200')
    },
  )

  it('limits a minor by numbers that came as texts', () => {
    const money = { once_recharge: '50', month_recharge: '200', recharge: '6' }
    const time = { remain_playtime: '3600', allow_playtime: '5400', start_playtime: '8', end_playtime: '22' }
    register({ result: true, data: { accid: 5, old: '2', ...money, ...time } })
    expect(zqx.LoginMgr.account).toBe('5')
    const mayPay = [6, 50, 51, 195].map((price) => zqx.CodeBase.getRealNameBuy(price) ?? true)
    expect(mayPay).toEqual([true, true, expect.stringContaining('50'), expect.stringContaining('200')])
    expect(mayPay.join()).not.toContain('${')
  })
})

it('reports each new level once, and the second with its guide steps', () => {
  const kinds: string[] = []
  page.report = ({ datatype }) => void kinds.push(datatype)
  play()
  const levelUp = (lv: number) => {
    Line.last.say('Role.MsgRoleAttrUpdate', { data: [{ name: 'lv', value: `${lv}` }] })
    kinds.length = 0
    zqx.SdkMgr.reportRoleLevelUp()
    return [...kinds]
  }
  expect([levelUp(2), levelUp(2), levelUp(3)]).toEqual([['4', '26', '41'], [], ['4']])
})

describe('the word filter', () => {
  const check = (text: string, channel = 0) => {
    const answered = vi.fn()
    const asked: Record<string, unknown>[] = []
    navigation.answers['Notice/checkBlockWord'] = (query) => {
      asked.push(query)
      return { result: false, msg: 'no' }
    }
    zqx.SdkMgr.checkComments(text, channel, 1, answered)
    return { answer: answered.mock.calls[0]?.[0], asked }
  }
  it.each([
    ['#cmd', undefined],
    ['12 34', undefined],
    [' ,。！!', undefined],
    ['a d&m#i=n', 'admin'],
    ['灯 谷', '灯谷'],
  ])('asks about %j as %j', (text, word) => {
    const { answer, asked } = check(text)
    expect(asked.map((query) => query.word)).toEqual(word ? [word] : [])
    expect(answer).toEqual(word ? { result: false, msg: 'no' } : { result: true })
  })

  it.each([undefined, {}])('tells the player when it gives %j, and passes nothing on', (value) => {
    vi.spyOn(console, 'warn').mockImplementation(() => {})
    navigation.answers['Notice/checkBlockWord'] = () => value
    const answered = vi.fn()
    zqx.SdkMgr.checkComments('Anna', 0, 2, answered)
    expect([answered.mock.calls, told]).toEqual([[], [expect.stringContaining('tip')]])
  })

  it.each(['the service', 'the page'])('says that words were refused where %s names no reason', (who) => {
    const refused = { result: false }
    if (who === 'the page') page.checkBlockWord = (_word, _channel, done) => done(refused)
    else navigation.answers['Notice/checkBlockWord'] = () => refused
    const answered = vi.fn()
    zqx.SdkMgr.checkComments('Anna', 0, 2, answered)
    expect(answered).toHaveBeenCalledWith({ result: false, msg: expect.stringMatching(/./) })
  })

  it('leaves the role out between servers', () => {
    expect(check('hello', 6).asked[0]).not.toHaveProperty('roleid')
    expect(check('hello', 1).asked[0]).toHaveProperty('roleid')
  })
})
