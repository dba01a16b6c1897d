export interface SchemaField {
  name: string
  rule: 'required' | 'optional' | 'repeated'
  /** Of a nested record. */
  message?: SchemaMessage
}

export interface SchemaMessage {
  full: string
  fields: SchemaField[]
}

export function readSchema(folder: string): SchemaMessage[]
