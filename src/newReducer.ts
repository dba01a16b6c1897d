import type { Messages, Stored, StoreKeys } from './protocol'

/** States that are more than the messages that fill them; each reducer adds its own by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the reducers
export interface States {}

/** The state under each store key. */
export type StoreData = Omit<Stored, keyof States> & States
export type StoreKey = keyof StoreData

/** Before its first message a state lacks every field. */
export type State<Key extends StoreKey> = Partial<StoreData[Key]>

type Listed<Value> = Value extends readonly (infer Entry)[] ? readonly Entry[] : Value
/** A state as readers get it: only reducers and `NewStore.note` change one. */
export type Held<State> = { readonly [Field in keyof State]: Listed<State[Field]> }

/**
 * How the messages of a package change the states they belong to, by message name.
 * A method gives back the new state; with nothing given back the key stays as it is, or absent.
 */
export type Reducer<Package extends string> = {
  [Name in keyof StoreKeys as Name extends `${Package}.${infer Message}` ? Message : never]?: (
    state: State<StoreKeys[Name]>,
    message: Messages[Name],
  ) => State<StoreKeys[Name]> | undefined
}

/**
 * Methods for messages to which our own message-id map gives no key, or that the schema doesn't have yet;
 * a server's map may. `Heard` names the fields that are read of each message.
 */
export type Unmapped<Kept, Heard> = {
  [Name in keyof Heard]: (state: Partial<Kept>, message: Heard[Name]) => Partial<Kept> | undefined
}

type AnyReducer = Record<string, ((state: object, message: object) => object | undefined) | undefined>

const files = import.meta.glob<AnyReducer>('./newReducers/[A-Z]*.ts', { eager: true, import: 'reducer' })

/** Package name to reducer. A message without a method is stored as it comes. */
export const RduLists: Record<string, AnyReducer | undefined> = Object.fromEntries(
  Object.entries(files).map(([path, reducer]) => [
    path.slice('./newReducers/'.length, -'.ts'.length),
    reducer,
  ]),
)
