/** What is read by who draws or asks now. */
let noted = new Set<string>()

export function noteRead(key: string): void {
  noted.add(key)
}

/** Where is noted what is read now. */
export const readsNow = () => noted

/** What is read meanwhile is noted there, and nowhere else. */
export function readInto<T>(reads: Set<string>, read: () => T): T {
  const outer = noted
  noted = reads
  try {
    return read()
  } finally {
    noted = outer
  }
}
