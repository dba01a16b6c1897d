export function clearOldFiles(client: string): void
