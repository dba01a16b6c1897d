// What a host page sets before the client starts; this one belongs to the stand-in world.
const server = `${location.origin}/`
const debug = new URLSearchParams(location.search).has('debug')
const TimeZone = 8

Object.assign(
  globalThis,
  // The form for developers looks for its servers on the page's own address.
  debug
    ? { LOCAL_DEBUG: true, TimeZone }
    : {
        SERURL: `${server}api/Navigation/index/`,
        RESURL: `${server}resources/`,
        RVER: '1',
        CVER: '1',
        PLANTFORM: 'zuvo',
        Gid: '113',
        TimeZone,
        SaveAccount: true,
      },
)

// This host takes no money and downloads nothing: a sheet over the game lets the player choose the outcome.
{
  const ask = async (func, query) => {
    const answer = await fetch(
      `${server}api/Host/?${new URLSearchParams({ module: 'Host', func, ...query })}`,
    )
    return answer.json()
  }

  const element = (tag, style, ...children) => {
    const made = document.createElement(tag)
    made.style.cssText = style
    made.append(...children)
    return made
  }

  /** Blocks the game until a button is chosen; `agree` tells whether it went through. */
  const showSheet = async (query, agree, done) => {
    const sheet = element(
      'dialog',
      'width: min(80vw, 22em); padding: 1.2em; border: 1px solid #888; font: 17px/1.4 system-ui, sans-serif',
    )
    // Escape closes it at any time: a payment that is under way is still told as it ends.
    let outcome = false
    sheet.addEventListener('close', async () => {
      sheet.remove()
      done({ result: await outcome })
    })
    document.body.append(sheet)
    sheet.showModal()

    const words = await ask('Sheet', query).catch(() => undefined)
    if (!words) return sheet.close()

    const button = (caption, onclick) =>
      Object.assign(element('button', 'flex: 1; padding: 0.6em; font: inherit', caption), { onclick })
    const buttons = element('div', 'display: flex; gap: 0.6em')
    const news = element('p', '', words.goods)
    const fail = () => {
      news.textContent = words.failed
      buttons.replaceChildren(button(words.close, () => sheet.close()))
    }
    buttons.append(
      button(words.agree, async () => {
        buttons.inert = true
        outcome = agree().catch(() => false)
        const result = await outcome
        buttons.inert = false
        if (result) sheet.close()
        else fail()
      }),
      button(words.cancel, () => sheet.close()),
      button(words.fail, fail),
    )
    sheet.append(element('strong', '', words.title), news, buttons)
    // The second half of the double tap that has opened the sheet chooses nothing.
    buttons.inert = true
    setTimeout(() => {
      buttons.inert = false
    }, 300)
  }

  Object.assign(globalThis, {
    pay({ roleid, rechargeid }, done) {
      const order = { roleid, rechargeid }
      showSheet(order, async () => (await ask('Pay', order)).result, done)
    },
    downloadGame(done) {
      showSheet({}, async () => true, done)
    },
  })
}
