/*
 * Shows the pairings of the guild war: one in the banner and the rest in a list. The answer's `up`
 * supplies the banner, of which only the first pair is used, and `down` fills the list.
 */
import { Banner, List, Pop } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { guild_hegemony_against_unit } from './guild_hegemony_against_unit'

export const layout = (
  <Pop title={1003713} width={688} gap={14}>
    <Banner wash="fire" width={608} height={200}>
      <prefab is="guild_hegemony_against_unit" name="first" scale={0.93} hidden />
    </Banner>
    <List
      name="pairs"
      cell="guild_hegemony_against_unit"
      gap={8}
      width={608}
      height={600}
      emptyIcon="icon-guild"
    />
  </Pop>
)

/** Which guild fights which. */
export class guild_hegemony_against_sys extends view_base {
  override initWidget(): void {
    // The listener is in place before the request goes out. Without a first pair the banner's unit
    // stays hidden and isn't filled.
    this.addStateLister(({ up: [first], down }) => {
      this.shown('first', !!first)
      if (first) this.part('first', guild_hegemony_against_unit).initData(0, first)
      this.list('pairs', guild_hegemony_against_unit).showItem(down)
    }, 'MsgGetAlliFightListRsp')
    zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightListReq)
  }
}
