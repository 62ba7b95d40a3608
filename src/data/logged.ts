import { crash } from '#/platform/crash'

/** Calls an address, and leaves a line with it in the crash report when the call fails. */
export async function logged<Reply>(url: string, call: (url: string) => Promise<Reply>) {
  try {
    return await call(url)
  } catch (error) {
    crash.log(`${url} ${error}`)
    throw error
  }
}
