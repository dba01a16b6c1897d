import { main_btns_unit } from '../main_btns_unit'

export const layout = (
  <node width={144} height={0} needs={['main_btn_unit']}>
    <scroll name="ndWindow" width={144} anchor={[0.5, 1]}>
      <column name="pnlBtns" width={144} gap={26} padding={{ top: 14, bottom: 22 }} />
    </scroll>
  </node>
)

/** A strip of one column, which scrolls when it has more buttons than room. */
export class main_column_unit extends main_btns_unit {
  maxHeight = 960

  override initWidget(): void {
    super.initWidget()
    this.part('pnlBtns').on('size', () => this.arrange())
  }

  protected override arrange(): void {
    this.part('ndWindow').height = Math.min(this.maxHeight, this.part('pnlBtns').height)
  }
}
