/*
 * Draws an honoured guild on a podium, with its emblem, name, crown and medal.
 */
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { MEDALS, Piece, Txt } from '../../core/kit'
import { emblemOf } from '../guild'

export const layout = (
  <node width={192} height={280}>
    <Piece is="podium" bottom={0} width={184} height={150} />
    <sprite name="spEmblem" y={44} width={120} height={120} />
    <sprite
      name="crown"
      y={116}
      width={48}
      height={48}
      use={looks('skin/crown-1', 'skin/crown-2', 'skin/crown-3')}
    />
    <sprite name="medal" y={-56} width={52} height={57} use={looks(...MEDALS)} />
    <Txt name="txtName" as="label" y={-104} width={164} height={32} align="center" overflow="shrink" />
  </node>
)

/** A guild that the last season has honoured. */
export class guild_hegemony_rank_guildTitle_unit extends BaseComponent {
  /**
   * The index counts from 0, so the first guild takes 'skin/crown-1' and the first of MEDALS.
   */
  initData(_index: number, { index, name, alliLv }: { index: number; name: string; alliLv: number }): void {
    for (const honour of ['crown', 'medal']) {
      // A place without a medal loses its crown too, since both depend on MEDALS having an entry
      // at that index.
      this.shown(honour, !!MEDALS[index])
      this.part(honour, SpriteList).index = index
    }
    // The emblem follows from the guild's level alone.
    this.picture('spEmblem', emblemOf(alliLv))
    this.write('txtName', name)
  }
}
