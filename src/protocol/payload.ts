type Value = number | string | boolean | Uint8Array | undefined

/** What the encoder takes for a message: the message itself, lists may be left out. */
export type Payload<M> = M extends Value
  ? M
  : M extends (infer Item)[]
    ? Payload<Item>[]
    : { [F in keyof M as M[F] extends unknown[] ? never : F]: Payload<M[F]> } & {
        [F in keyof M as M[F] extends unknown[] ? F : never]?: Payload<M[F]>
      }
