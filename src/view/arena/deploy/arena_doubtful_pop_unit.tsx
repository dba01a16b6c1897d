import { type CardMarks, CreatureCard, type CreatureLike } from '../../../core/kit'
import { zqx } from '../../../zqx'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A creature was tapped; one on a slot has no `script`. */
    clickLookArenaElves: { uid: number; isclose: true; script?: CreatureCard | undefined }
    /** The card of this creature is to act as if it was tapped. */
    showSelectElves: { uid: number }
  }
}

export const layout = CreatureCard.layout({})

/** A creature that could fight in the arena. */
export class arena_doubtful_pop_unit extends CreatureCard {
  private uid: number | undefined

  override initWidget(): void {
    this.addStateLister(({ uid }) => {
      if (uid === this.uid && this.node.active)
        zqx.NewStore.triggerDesignListener('clickLookArenaElves', { uid, isclose: true, script: this })
    }, 'showSelectElves')
  }

  override show(creature: CreatureLike, marks?: CardMarks): void {
    this.uid = typeof creature === 'number' ? undefined : creature.uid
    super.show(creature, marks)
  }
}
