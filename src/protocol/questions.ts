import requests from './generated/requests.json'

/** What a request does. Without a word in the schema it pays. */
type Kind = 'asks' | 'moves' | 'tells' | 'fights' | 'pays'

const REQUESTS: Record<string, { kind?: string; answers?: readonly string[] }> = requests

const kindOf = (fullName: string) => (REQUESTS[fullName]?.kind ?? 'pays') as Kind

/** The answers whose names don't follow from that of the request. */
export const namedAnswers = (fullName: string) => REQUESTS[fullName]?.answers

/** A login may repeat it, whatever was refused meanwhile. It asks its own questions anew anyway. */
export const onlyAsks = (fullName: string): boolean => kindOf(fullName) === 'asks'

/** Each one of these counts; all others go out only once at a time. */
export const costsNothing = (fullName: string): boolean => !['pays', 'fights'].includes(kindOf(fullName))

/** Who asks twice for a fight gets it once. */
export const comesOnce = (fullName: string): boolean => kindOf(fullName) === 'fights'

/** What the client tells by itself, and the developers' console. */
export const isNeverRefused = (fullName: string): boolean => kindOf(fullName) === 'tells'
