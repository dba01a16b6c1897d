import { afterEach, expect, it, vi } from 'vitest'
import { Node, stage } from '#engine'
import { BaseComponent } from '../../src/core/component/base_component'
import { zqx } from '../../src/zqx'
import { end, Line, play, start } from '../login/world'

afterEach(() => {
  stage.scene.clear()
  end()
  vi.restoreAllMocks()
})

it('a screen draws again, once all has been heard, when something changes that it has read', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  start()
  play()
  const { NewStore } = zqx
  const drawn = vi.fn()
  let heard = false
  class Letters extends BaseComponent {
    readsFriends = false
    override initWidget(): void {
      this.follow(this.draw)
      this.addStateLister(() => {
        heard = true
        NewStore.getData('roleInfo')
      }, 'MsgMailListRsp')
    }
    draw(): void {
      drawn(heard)
      NewStore.getData('mailInfo')
      if (this.readsFriends) NewStore.getData('friendInfo')
    }
  }
  const node = new Node('letters')
  stage.scene.addChild(node)
  const letters = node.addComponent(Letters)
  const drawsAt = (change: () => void) => {
    drawn.mockClear()
    change()
    return drawn.mock.calls.length
  }
  const mails = () => Line.last.say('Mail.MsgMailListRsp', {})
  const friends = () => Line.last.say('Friend.MsgFriendListRsp', {})
  expect(drawsAt(mails)).toBe(1)
  expect(drawn, 'the listeners come first').toHaveBeenLastCalledWith(true)
  expect(drawsAt(() => NewStore.together(() => [mails(), mails()]))).toBe(1)
  expect(drawsAt(() => NewStore.note('mailInfo', () => {}))).toBe(1)
  expect(drawsAt(friends), 'it has not read that').toBe(0)
  expect(
    drawsAt(() => NewStore.note('roleInfo', () => {})),
    'only a listener has read that',
  ).toBe(0)
  letters.readsFriends = true
  letters.draw()
  expect(drawsAt(friends), 'it has read that by now').toBe(1)
})
