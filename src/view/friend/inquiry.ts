import type { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { roleData } from '../../mgrs/code_base/role'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import type { Person } from './people'

export type Question = 'recommend' | 'search'

export const lastAnswer = (): readonly Person[] => zqx.NewStore.getData('CommendListInfo').list ?? []

interface Asked {
  readonly question: Question
  readonly sent: Sent | undefined
}

/**
 * A view's questions for trainers. One message answers them all, also the search that every profile makes; the book of
 * requests knows which.
 */
export class Inquiry {
  private open: Asked[] = []
  private readonly asked: Pending

  constructor(owner: BaseComponent, answered: (people: readonly Person[], question: Question) => void) {
    this.asked = new Pending(owner, (how) => {
      if (how === 'answered') return
      // A search is not sent again over a new connection.
      this.open = this.open.filter(({ question }) => how === 'reconnected' && question === 'recommend')
      if (this.open.length) this.asked.begin()
    })
    owner.addStateLister(() => {
      const asked = this.open.find(({ sent }) => sent?.fate === 'answered') ?? this.fruitless()
      if (!asked) return
      this.open = this.open.filter((other) => other !== asked)
      answered(lastAnswer(), asked.question)
    }, 'MsgCommendFriendListRsp')
  }

  /** A profile asks for somebody who is there, so it is the search that has found nobody. */
  private fruitless(): Asked | undefined {
    const search = lastAnswer().length ? undefined : this.open.find(({ question }) => question === 'search')
    if (search?.sent) zqx.Net.requests.end(search.sent)
    return search
  }

  recommend(): void {
    const sent = this.asked.send(Proto_MAP.Friend.MsgCommendFriendListReq, { roleId: roleData().roleId ?? 0 })
    this.open.push({ question: 'recommend', sent })
  }

  search(roleName: string): void {
    const sent = this.asked.send(Proto_MAP.Friend.MsgSearchRoleReq, { roleName })
    this.open.push({ question: 'search', sent })
  }
}
