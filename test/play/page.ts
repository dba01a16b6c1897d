// The client in a page, where it plays a film again. It draws only for a picture.
import { AudioClip, assets, Label, loop, Texture } from '#engine'
import { openPage } from '../../src/engine/draw'
import { screen } from '../../src/engine/scene/changes'
import { loadLateSkin, loadSkin } from '../../src/skin/atlas'
import { acts, type Language, reader } from './acts'
import type { Projector, Step } from './film'
import { inFront, isInView, nameOf, textOn, views } from './screen'
import { slips, watchTexts } from './slips'

let requests = 0
const { fetch } = globalThis
globalThis.fetch = async (...request) => {
  requests += 1
  try {
    const answer = await fetch(...request)
    const body = await answer.arrayBuffer()
    // Who reads it asks the next question before the page can seem to rest.
    return Object.assign(new Response(body, answer), {
      text: async () => new TextDecoder().decode(body),
      blob: async () => new Blob([body]),
    })
  } finally {
    requests -= 1
  }
}

/** A large picture that nobody saw for a while is made again when it is drawn. */
const { createImageBitmap } = globalThis
globalThis.createImageBitmap = async (...how: unknown[]) => {
  requests += 1
  try {
    return await Reflect.apply(createImageBitmap, globalThis, how)
  } finally {
    requests -= 1
  }
}

const turn = () =>
  new Promise((done) => {
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = done
    port2.postMessage(0)
  })

async function loaded(): Promise<void> {
  await turn()
  while (requests || assets.busy) await new Promise((done) => setTimeout(done, 2))
}

let drawing = false
loop.during('draw', () => {
  if (drawing) return
  screen.stale = false
  screen.changed.length = 0
})

const isCut = (label: Label) =>
  !label.string.endsWith('…') && !!label.paint().at(-1)?.letters.at(-1)?.text.endsWith('…')

/** Whether a line ends within a word. */
function isBroken(label: Label): boolean {
  let rest = label.string
  return label.paint().some(({ letters }) => {
    const line = letters.map(({ text }) => text).join('')
    const end = rest.indexOf(line) + line.length
    const broken = /[\p{Script=Latin}\p{Script=Hangul}]{2}/u.test(rest.slice(end - 1, end + 1))
    rest = rest.slice(end)
    return broken
  })
}

const projector: Projector = {
  async open(language: Language) {
    reader.language = language
    console.log = () => {}
    assets.handle(['.mp3', '.wav'], async (address) => new AudioClip(address, 0))
    watchTexts()
    await Promise.all([loadSkin(), loadLateSkin()])
    await openPage(document.body)
    // It would take frames that the film doesn't have.
    Texture._prepare = undefined
    loop.stop()
  },

  async play(steps: Step[]) {
    for (const [at, [name, ...args]] of steps.entries()) {
      if (name === 'tick') Date.now = () => Number(args[0])
      try {
        await Reflect.apply(acts[name], undefined, args)
      } catch (error) {
        slips.add(`The page cannot ${name}: ${error}`)
      }
      const next = steps[at + 1]?.[0]
      const atOnce = next === 'lift' || (name === 'lift' && next === 'press')
      if (!atOnce) await loaded()
    }
  },

  async draw() {
    drawing = screen.stale = true
    // A text is sharp once it has rested for a frame.
    for (let round = 0; round < 2 && screen.stale; round++) {
      loop.step(0)
      await loaded()
    }
    drawing = false
    const notes = inFront().flatMap((node) => {
      const label = node.getComponent(Label)
      const fault = label && isInView(node) && (isCut(label) ? 'cut' : isBroken(label) && 'broken in a word')
      return fault ? `${fault}: "${textOn(node).slice(0, 50)}" in ${nameOf(node)}` : []
    })
    return { views: views(), faults: slips.take(), notes }
  },
}

Object.assign(globalThis, { projector })
