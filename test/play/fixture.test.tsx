import { beforeAll, expect, test } from 'vitest'
import { Component, component, registerPrefab } from '#engine'
import { Btn, Pop, Rich, Txt } from '../../src/core/kit'
import { plain } from '../../src/mgrs/code_base/players_words'
import { view_base } from '../../src/view/view_base'
import { expectError, hold, link, play, seconds, show, shown, tap } from '../play'
import { slips } from './slips'

const done: string[] = []

class Links extends Component {
  follow(_event: unknown, param: string): void {
    done.push(param)
  }
}

class trial_pop extends view_base {
  override initWidget(): void {
    this.write(
      'rtLinks',
      '<on click="follow" param="a">Terms</on> and <on click="follow" param="b">Rules</on>',
    )
    this.write('txtHidden', 'undefined')
  }
  gain(text: string): void {
    this.write('txtGain', text)
  }
  greet(words: string): void {
    this.write('rtLinks', words)
  }
  more(): void {
    done.push('more')
  }
}

const layout = (
  <Pop>
    <Rich name="rtLinks" use={component(Links)} />
    <Txt name="txtHidden" hidden />
    <Txt name="txtGain" />
    <Btn name="btnMore" click="more" loginTouch />
  </Pop>
)
registerPrefab({ name: 'trial_pop', layout, type: trial_pop })

beforeAll(async () => void (await play('new')))

test('each link of a text is tapped by itself, and a held button repeats', async () => {
  await show('trial_pop')
  await tap(link('Rules'))
  await tap(link('Terms'))
  expect(done.splice(0)).toEqual(['b', 'a'])
  await hold('btnMore', 2)
  expect(done.length).toBeGreaterThan(7)
})

test('a broken text counts although it is shown for a moment only, a hidden one does not', async () => {
  await show('trial_pop')
  for (const text of ['Gained NaN', 'Gained 5']) {
    shown(trial_pop).gain(text)
    await seconds(0.1)
  }
  expect(slips.take()).toEqual(['The player reads "Gained NaN" in txtGain'])
})

test('a player’s name counts where it is markup', async () => {
  await show('trial_pop')
  for (const words of ['<Wynn> is here', plain('<Wynn> is here')]) {
    shown(trial_pop).greet(words)
    await seconds(0.1)
  }
  expect(slips.take()).toEqual(['The player reads "<Wynn> is here" in rtLinks'])
})

test('an error counts unless it is expected, and so does an expected one that stays away', () => {
  expectError('provoked')
  expectError(/never/)
  console.error('provoked:', 7)
  console.error('swallowed:', 8)
  expect(slips.take()).toEqual(['console.error: swallowed: 8', 'No error said /never/'])
})
