import { LongText, Pop, Txt } from '../../core/kit'
import { view_base } from '../view_base'

export const layout = (
  <Pop>
    <Txt name="txtSmall" as="rowTitle" role="title" width={552} align="center" overflow="shrink" />
    <LongText name="rtDescribe" width={552} most={560} />
  </Pop>
)

interface Introduction {
  title?: string
  smtitle?: string
  des?: string
}

/** Introduces a thing or a function. */
export class common_Introduce_pop extends view_base {
  private data!: Introduction

  override initData(data: Introduction): void {
    this.data = data
  }

  override initWidget(): void {
    const { title, smtitle, des } = this.data
    this.write('txtTitle', title)
    this.write('txtSmall', smtitle)
    this.write('rtDescribe', des)
  }
}
