import { folder } from '../../core/component/picture_paths'
import { Banner, Btn, Landscape, Piece, Plinth, Rewards, Txt } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { bindGift } from './red_points'

declare module '../../newStore' {
  interface DesignEvents {
    /** The player has seen the gift for binding the account. */
    HideBindRedPoint: undefined
  }
}

const FOOT = 200

export const layout = (
  <node cover>
    <Banner
      wash="water"
      hero="letter-5"
      things={['key-6', 1]}
      title={['绑定有礼', 'Link Up', '연동 선물']}
      line={[
        '绑定邮箱，进度不再丢失。',
        'Add an email and never lose your progress.',
        '이메일로 계정을 지키세요.',
      ]}
      top={0}
    />
    <Landscape name="spBg" left={0} right={0} top={274} bottom={FOOT + 10}>
      <node centerX={0} bottom={96}>
        <Plinth name="trainer" size={360} />
      </node>
    </Landscape>
    <Piece is="row" left={0} right={0} bottom={0} height={FOOT}>
      <Txt
        text={['绑定即可领取', 'Our thanks for linking', '연동하면 받는 선물']}
        as="rowTitle"
        left={24}
        top={24}
      />
      <Rewards name="vwItem" size={96} left={22} right={290} bottom={30} />
      <Btn
        text={['绑定', 'Link now', '연동하기']}
        kind="gold"
        width={248}
        right={22}
        bottom={28}
        click="didClickBindBtn"
      />
    </Piece>
  </node>
)

const GIFT = 2
const BOUND = 1003985

/** Offers a gift for binding the account to an e-mail address. */
export class bindmail_gift_sys extends view_base {
  override initWidget(): void {
    bindGift.seen = true
    zqx.NewStore.triggerDesignListener('HideBindRedPoint')
    this.part('spBg', Landscape).showLand(`${folder('other')}bg_bdyl_bj`)
    this.part('trainer', Plinth).showImage(zqx.DataMgr.getDataInst('Role').getRolePlayerId(), 'trainer')
    this.part('vwItem', Rewards).show(Config('collectionReward')?.[GIFT]?.reward)
    this.addStateLister(({ result }) => {
      if (!result) return
      zqx.ViewMgr.closeUI('common_actlist_base')
      tell(BOUND)
    }, 'MsgBindMailRsp')
  }

  didClickBindBtn(): void {
    zqx.ViewMgr.showUI('bindmail_account_sys')
  }
}
