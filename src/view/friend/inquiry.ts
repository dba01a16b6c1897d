import type { BaseComponent } from '../../core/component/base_component'
import { roleData } from '../../mgrs/code_base/role'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import type { Person } from './people'

export type Question = 'recommend' | 'search'

export const lastAnswer = (): Person[] => zqx.NewStore.getData('CommendListInfo').list ?? []

/**
 * A view's questions for trainers. One message answers them all, also the search that every profile makes, so only
 * the order tells what an answer is for.
 */
export class Inquiry {
  private open: Question[] = []

  constructor(owner: BaseComponent, answered: (people: Person[], question: Question) => void) {
    owner.addStateLister(() => {
      const question = this.open.shift()
      if (question) answered(lastAnswer(), question)
    }, 'MsgCommendFriendListRsp')
    owner.addStateLister(() => {
      this.open = []
    }, 'MsgError')
    // A search is not sent again over a new connection.
    owner.addStateLister(() => {
      this.open = this.open.filter((question) => question === 'recommend')
    }, 'NetReconnected')
  }

  recommend(): void {
    this.open.push('recommend')
    zqx.Net.request(Proto_MAP.Friend.MsgCommendFriendListReq, { roleId: roleData().roleId ?? 0 })
  }

  search(roleName: string): void {
    this.open.push('search')
    zqx.Net.request(Proto_MAP.Friend.MsgSearchRoleReq, { roleName })
  }
}
