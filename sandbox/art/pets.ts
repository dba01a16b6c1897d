/** The figures of the kinds of pet; any other name is a figure's own. */
const LOOKS: Record<string, string> = {
  9001: '17',
  9002: '75',
  9003: '21',
  9004: '12',
  9005: '9',
  9006: '304',
}

export const petLook = (kind: string | number) => LOOKS[kind] ?? String(kind)
