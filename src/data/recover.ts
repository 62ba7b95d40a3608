/**
 * For a change whose answer can get lost after the work is done, so that the next try is refused. When `change`
 * fails, `find` reads what the server holds now; unless that shows the change, the failure stands.
 */
export async function recover<Result, Found>(
  change: Promise<Result>,
  find: () => Promise<Found | false | undefined>,
): Promise<Result | Found> {
  try {
    return await change
  } catch (failure) {
    const found = await find().catch(() => undefined)
    if (!found) throw failure
    return found
  }
}
