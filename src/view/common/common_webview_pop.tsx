import { List, Pop } from '../../core/kit'
import { lang } from '../../global'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_webview_unit } from './common_webview_unit'

export const layout = (
  <Pop>
    <List name="list" cell="common_webview_unit" width={552} gap={4} maxLength={760} enterAnim={false} />
  </Pop>
)

interface PageAddress {
  url: string
  title?: string
}

/** Shows a page of the net as plain text. */
export class common_webview_pop extends view_base {
  private page: PageAddress | undefined

  override initData(page: PageAddress): void {
    this.page = page
  }

  override initWidget(): void {
    if (this.page) this.setData(this.page)
  }

  setData(page: PageAddress): void {
    this.page = page
    this.write('txtTitle', page.title)
    const succ = (text: string) => {
      // Another page may have been asked for since.
      if (this.isValid && page === this.page) this.setContent(text)
    }
    zqx.Http.getText({ url: page.url, succ, fail: () => succ(lang.TxtNetErrorTips) })
  }

  setContent(text: string): void {
    if (text) this.list('list', common_webview_unit).showItem(pageLines(text), 0)
  }
}

/** The lines of a page; links leave their words. */
export function pageLines(text: string): string[] {
  const end = ['\r\n', '\n'].find((each) => text.includes(each)) ?? '\r'
  return text
    .split(end)
    .map((line) => line.replace(`${' '.repeat(8)}<br>`, ''))
    .filter(Boolean)
    .map((line) => line.replace(/<a href='[^>]*>/, '\n').replace('</a>', '\n'))
}
