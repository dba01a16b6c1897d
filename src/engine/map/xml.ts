/** One element of an XML text. */
export class XmlElement {
  readonly children: XmlElement[] = []
  /** What stands between its tags, without the children. */
  content = ''

  constructor(
    readonly name: string,
    private readonly attributes: ReadonlyMap<string, string>,
  ) {}

  text(attribute: string): string | undefined {
    return this.attributes.get(attribute)
  }

  /** `missing` also stands for what is no number. */
  number(attribute: string, missing = 0): number {
    const value = Number.parseFloat(this.attributes.get(attribute) ?? '')
    return Number.isFinite(value) ? value : missing
  }

  child(name: string): XmlElement | undefined {
    return this.children.find((child) => child.name === name)
  }
}

/** Comments, declarations, closing tags, opening tags. */
const TAG = /<!--[\s\S]*?-->|<[?!][^>]*>|<\/[^>]*>|<([^\s/>]+)((?:"[^"]*"|'[^']*'|[^"'>])*)>/g
const ATTRIBUTE = /([^\s=/]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g

/** Reads the element that a text consists of; undefined when it has none. Broken tags do no harm. */
export function readXml(text: string): XmlElement | undefined {
  const top = new XmlElement('', new Map())
  const open = [top]
  let end = 0
  for (const tag of text.matchAll(TAG)) {
    const inner = open.at(-1)!
    inner.content += text.slice(end, tag.index)
    end = tag.index + tag[0].length
    const [all, name, attributes] = tag
    if (name) {
      const element = new XmlElement(name, readAttributes(attributes!))
      inner.children.push(element)
      if (!attributes!.endsWith('/')) open.push(element)
    } else if (all.startsWith('</') && open.length > 1) {
      inner.content = unescaped(inner.content)
      open.pop()
    }
  }
  return top.children[0]
}

function readAttributes(text: string): Map<string, string> {
  const attributes = new Map<string, string>()
  for (const [, name, double, single] of text.matchAll(ATTRIBUTE)) {
    attributes.set(name!, unescaped(double ?? single ?? ''))
  }
  return attributes
}

const NAMED: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }

function unescaped(text: string): string {
  if (!text.includes('&')) return text
  return text.replace(/&(?:#(\d+)|#x([0-9a-f]+)|(\w+));/gi, (all, decimal, hex, name) => {
    if (name) return NAMED[name] ?? all
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16)
    return code <= 0x10ffff ? String.fromCodePoint(code) : all
  })
}
