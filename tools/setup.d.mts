export function testFiles(words: string[]): string[]
export function isJourney(file: string): boolean
