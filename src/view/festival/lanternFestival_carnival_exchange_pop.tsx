/*
 * Runs the carnival's stall: a strip of purses above a list of offers. The first entries come from
 * whoever opens the window, and each shop answer replaces them and redraws both lists. The window
 * sends no request for the shop on opening, only after a reconnection.
 */
import { List, Pop } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type ExchangeEntry, exchangeEntries } from './carnival'
import { lanternFestival_carnival_exchange_prop_unit } from './lanternFestival_carnival_exchange_prop_unit'
import { lanternFestival_carnival_exchange_unit } from './lanternFestival_carnival_exchange_unit'

export const layout = (
  <Pop title={['嘉年华商店', 'Carnival stall', '카니발 상점']} width={688} gap={12}>
    <List
      name="purses"
      cell="lanternFestival_carnival_exchange_prop_unit"
      direction="horizontal"
      height={60}
      maxLength={624}
      enterAnim={false}
    />
    <List
      name="offers"
      cell="lanternFestival_carnival_exchange_unit"
      width={624}
      height={760}
      gap={8}
      emptyIcon="icon-shop"
    />
  </Pop>
)

const CURRENCIES = 10433

/** The carnival's stall, which takes what was made there. */
export class lanternFestival_carnival_exchange_pop extends view_base {
  private entries: readonly ExchangeEntry[] = []

  /**
   * Without entries the list starts empty and stays so until a shop answer comes.
   */
  override initData(entries: readonly ExchangeEntry[] = []): void {
    this.entries = entries
  }

  override initWidget(): void {
    this.addStateLister((shop) => {
      this.entries = exchangeEntries(shop)
      this.draw()
    }, 'MsgGetActYXCrazeShopRsp')
    // Entries held from before a lost connection may be out of date, so they are asked for again;
    // the listener above takes the answer.
    this.addStateLister(() => zqx.Net.request(Proto_MAP.Activity.MsgGetActYXCrazeShopReq), 'NetReconnected')
    this.follow(this.draw)
  }

  private draw(): void {
    // Zeros in the configured list are skipped, so 12, 0 and 15 would give two purses.
    const currencies = configNumbers(CURRENCIES).flatMap((id) => (id ? { id } : []))
    this.list('purses', lanternFestival_carnival_exchange_prop_unit).showItem(currencies)
    this.list('offers', lanternFestival_carnival_exchange_unit).showItem(this.entries)
  }
}
