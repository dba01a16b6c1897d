/*
 * Lets the player mark one of three languages and applies it after a confirmation. A tap on a
 * strip changes only `chosen` and the marks. `didClickSure` closes the popup if the choice equals
 * the current language; otherwise it shows an alert, and only its sure callback changes the global
 * index, stores it, switches the language and then the account.
 */
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Btn, Pop, pressable, Strip, signs, Txt } from '../../core/kit'
import { globals, lang } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

/**
 * An entry's place is the value compared with `globals.LanguageIndex` and stored, so a new order
 * would change what stored choices mean.
 */
const LANGUAGES = ['中文', 'English', '한국어'].map(signs)

export const layout = (
  <Pop width={576} title={['语言', 'Language', '언어']}>
    <column gap={12}>
      {LANGUAGES.map((text, index) => (
        <Strip
          is="row"
          width={440}
          height={104}
          padding={{ left: 28 }}
          gap={20}
          use={pressable(['choose', `${index}`])}
        >
          <sprite name={`mark${index}`} use={looks('skin/radio-off', 'skin/radio-on')} />
          <Txt as="rowTitle" text={text} />
        </Strip>
      ))}
    </column>
    <Btn text={['确定', 'OK', '확인']} kind="gold" click="didClickSure" />
  </Pop>
)

const LOGIN_AGAIN = 1001038

/** Chooses the language; another one leads back to the login. */
export class language_change_pop extends view_base {
  private chosen = globals.LanguageIndex

  override initWidget(): void {
    this.mark()
  }

  choose(_event: unknown, index: string): void {
    // `pressable` hands the index over as a string, while `mark` compares with `===`.
    this.chosen = Number(index) as typeof this.chosen
    this.mark()
  }

  private mark(): void {
    for (const index of LANGUAGES.keys())
      this.part(`mark${index}`, SpriteList).index = index === this.chosen ? 1 : 0
  }

  didClickSure(): void {
    const { chosen } = this
    if (chosen === globals.LanguageIndex) return this.close()
    zqx.ViewMgr.showAlert({
      title: lang.TipsTitle,
      describe: text(LOGIN_AGAIN),
      sureCallback() {
        globals.LanguageIndex = chosen
        // 0 reads as no choice.
        zqx.CodeBase.setStorageAccInfo('LanguageNum', chosen || -1)
        zqx.Game.switchLanguage()
        zqx.SdkMgr.switchAccount()
      },
    })
  }
}
