import { host } from '../config'

/** Reads a JSON file of an archive that the host page downloads itself; false where the page has no such service. */
export function readHostArchive(archive: string, file: string, use: (value: unknown) => void): boolean {
  if (!host.ZipHelper) return false
  host.ZipHelper.download(archive, (files) => {
    const text = files.file(file)?.asText()
    if (!text) return console.error(`There is no ${file} in ${archive}`)
    try {
      use(JSON.parse(text))
    } catch (error) {
      console.error(`${file} in ${archive} cannot be read`, error)
    }
  })
  return true
}
