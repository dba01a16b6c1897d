/*
 * Handles renaming the player and giving up the account, and puts the rename limit and prices into
 * the config table from the same constants that the handler checks.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Tables } from '../../tables'
import { give } from '../item/bag'
import { changeRole, roleOf } from '../role/role'

/**
 * Indexed by the renames already made: the first is free, the next cost 100, 200 and 400, and
 * later ones stay at 400.
 */
const PRICES = [0, 100, 200, 400]
const RENAMES = 20
const DIAMONDS = 1

export const tables: Tables = {
  configvalue: {
    10001: { content: String(RENAMES) },
    10002: { content: ['gold', ...PRICES].join('|') },
  },
}

/** What the trainer card and its windows say. */
export const i18n: Texts = {
  1001013: ['使用', 'Use'],
  1001016: ['解锁', 'Unlock'],
  1001022: ['已复制', 'Copied'],
  1001028: ['要切换到另一个账号吗？', 'Leave the game and log in with another account?'],
  1001038: ['切换语言需要重新登录，确定吗？', 'You log in again to change the language. Go on?'],
  1001041: ['输入新的名字', 'Your new name'],
  1001042: ['剩余改名次数：', 'Renames left: '],
  1001044: ['名字太长了', 'This name is too long'],
  1001046: ['改名次数已用完', 'You cannot change your name any more'],
  1001049: ['未加入公会', 'No guild'],
  1004012: ['确认注销', 'delete me'],
  1004019: ['输入的文字不对', 'That is not the text'],
}

export const messages: Handlers = {
  'Role.MsgChangeNameReq'(player, { name }) {
    const { changecount, gold } = roleOf(player)
    const price = PRICES[changecount] ?? PRICES.at(-1)!
    // Limit and funds are checked before anything is taken, so a refusal leaves name, count and
    // diamonds unchanged.
    if (changecount >= RENAMES || gold < price) return player.refuse(12)
    // Skipped for the free first rename.
    if (price) give(player, DIAMONDS, -price)
    changeRole(player, { name, changecount: changecount + 1 })
  },
  'Role.MsgDelMyAccountReq': (player) => changeRole(player, { roleId: 0 }),
}
