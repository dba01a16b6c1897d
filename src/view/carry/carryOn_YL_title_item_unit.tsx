import { ChipTab } from '../../core/kit'
import { zqx } from '../../zqx'
import type { QualityTab } from '../gear'

declare module '../../newStore' {
  interface DesignEvents {
    /** A tab of the catalogue was tapped, from 1. */
    carray_YL_title: { index: number; quality: number }
  }
}

export const layout = ChipTab.layout({})

/** A quality in the catalogue of carried items. */
export class carryOn_YL_title_item_unit extends ChipTab<QualityTab> {
  override didClick(): void {
    this.clickTitleStateFunc()
  }

  clickTitleStateFunc(): void {
    zqx.NewStore.triggerDesignListener('carray_YL_title', {
      index: this.index + 1,
      quality: this.entry.quality,
    })
  }
}
