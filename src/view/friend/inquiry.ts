import type { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { roleData } from '../../mgrs/code_base/role'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import type { Person } from './people'

export type Question = 'recommend' | 'search'

export const lastAnswer = (): readonly Person[] => zqx.NewStore.getData('CommendListInfo').list ?? []

/**
 * A view's questions for trainers. One message answers them all, also the search that every profile makes, so only
 * the order tells what an answer is for.
 */
export class Inquiry {
  private open: Question[] = []
  private readonly asked: Pending

  constructor(owner: BaseComponent, answered: (people: readonly Person[], question: Question) => void) {
    this.asked = new Pending(owner, [], (how) => {
      // A search is not sent again over a new connection.
      this.open = this.open.filter((question) => how === 'reconnected' && question === 'recommend')
      if (this.open.length) this.asked.begin()
    })
    owner.addStateLister(() => {
      const question = this.open.shift()
      if (!this.open.length) this.asked.end()
      if (question) answered(lastAnswer(), question)
    }, 'MsgCommendFriendListRsp')
  }

  recommend(): void {
    this.open.push('recommend')
    this.asked.send(Proto_MAP.Friend.MsgCommendFriendListReq, { roleId: roleData().roleId ?? 0 })
  }

  search(roleName: string): void {
    this.open.push('search')
    this.asked.send(Proto_MAP.Friend.MsgSearchRoleReq, { roleName })
  }
}
