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

/** The icons on the stones of talents, from 101, and of halos, from 201. */
export const PET_SKILL_SIGNS: Record<string, string> = {
  101: 'helmet-2',
  102: 'paw-0',
  103: 'coat-6',
  104: 'horn-3',
  105: 'bell-4',
  106: 'flower-7',
  201: 'apple-0',
  202: 'sword-1',
  203: 'star-3',
  204: 'shell-4',
  205: 'amulet-6',
  206: 'feather-5',
}
