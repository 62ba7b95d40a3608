// Writes the app's tables of what ships here: src/design/images.ts and src/design/glyphs.ts.
import fs from 'node:fs';

const read = (name) => JSON.parse(fs.readFileSync(new URL(`../${name}`, import.meta.url)));
const write = (name, text) => fs.writeFileSync(new URL(`../../design/${name}`, import.meta.url), text);

const { withoutKey, ...entries } = read('registry.json');
const rows = (kind, folder) =>
  Object.entries(entries)
    .filter(([, entry]) => entry.kind === kind)
    .map(([key, entry]) => `    ${key}: require('../Images/${folder}${entry.file}'),\n`)
    .join('');

write('images.ts', `// Written by \`npm run table\` in src/Images/make.
import type { ImageRequireSource } from 'react-native'

import type { AnimationDocument } from './Animation'

/** These give a type to what \`require\` leaves open. */
const pictures = <Key extends string>(table: Record<Key, ImageRequireSource>) => table
const animations = <Key extends string>(table: Record<Key, AnimationDocument>) => table

/** Every picture and animation that ships inside the app. */
export const Images = {
  ...pictures({
${rows('picture', 'files/')}  }),
  ...animations({
${rows('animation', '')}  }),
}
`);

const glyphs = read('font/selection.json').icons.map(({ properties }) => properties).sort((a, b) => a.code - b.code);
const quoted = (name) => (/^\w+$/.test(name) ? name : `'${name}'`);

write('glyphs.ts', `// Written by \`npm run table\` in src/Images/make.

/** The glyphs of the icon font and the character that draws each. */
export const ICON_GLYPH_MAP = {
${glyphs.map(({ name, code }) => `  ${quoted(name)}: '\\u${code.toString(16)}',\n`).join('')}}
`);
