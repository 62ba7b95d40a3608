export type Step = [text: string, play: () => unknown]
export type Pick = <Item>(...items: Item[]) => Item

/** The same seed picks the same again. */
function createPick(seed: number): Pick {
  let state = seed * 7919
  return (...items) => {
    state = (state * 48_271) % 2_147_483_647
    return items[Math.floor((state / 2_147_483_647) * items.length)]!
  }
}

/**
 * Draws histories from seeds, plays them, and answers how each promise is broken that `play` names: by the first history
 * that breaks it, without the steps that it takes no part in. `log` is what `play` has written down of the last one.
 * `SEED=139 HISTORIES=1` plays one history by hand, `HISTORIES=5000` many.
 */
export async function playHistories(
  count: number,
  draw: (pick: Pick) => Step[],
  play: (history: Step[]) => Promise<string | undefined>,
  log: () => string[],
) {
  const first = Number(process.env.SEED ?? 1)
  const end = first + Number(process.env.HISTORIES ?? count)
  const reports = new Map<string, string>()
  for (let seed = first; seed < end; seed++) {
    let history = draw(createPick(seed))
    const broken = await play(history)
    if (!broken || reports.has(broken)) continue
    for (const step of history.toReversed()) {
      const shorter = history.filter((other) => other !== step)
      if ((await play(shorter)) === broken) history = shorter
    }
    await play(history)
    reports.set(broken, [`Seed ${seed}: ${broken}`, ...log(), ''].join('\n'))
  }
  return [...reports.values()].join('\n')
}
