import { Banner, Btn, Pop, Rewards, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { cityData } from '../../../mgrs/code_base/underground'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'

const RESULT = 1003316

export const layout = (
  <Pop title={['赛季结算', 'Season results', '시즌 결산']}>
    <Banner wash="night" hero="chest-6" things={['crown', 'lantern']} width={552} height={240} />
    <Txt name="txtResult" width={552} align="center" overflow="resizeHeight" />
    <Rewards name="rewards" named />
    <Btn text={['领取', 'Claim', '받기']} kind="gold" click="didClickTake" />
  </Pop>
)

/** Hands out what the last season has earned. */
export class undergroundCity_settlement_pop extends view_base {
  override initWidget(): void {
    const { endSeason = 0, beforePassIdCount = 0, endRewardId = 0 } = cityData()
    this.write('txtResult', text(RESULT, endSeason, beforePassIdCount))
    this.part('rewards', Rewards).show(Config('dungeonreward')?.[endRewardId]?.reward)
  }

  didClickTake(): void {
    zqx.Net.request(Proto_MAP.Dungeons.MsgGetRwdByPlayerReq)
    zqx.NewStore.note('dungeonsData', (city) => {
      city.endRewardId = 0
    })
    this.close()
  }
}
