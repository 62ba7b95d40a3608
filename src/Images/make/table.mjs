// Writes the app's tables of what ships here: src/design/images.ts and src/design/glyphs.ts.
import fs from 'node:fs';

const read = (name) => JSON.parse(fs.readFileSync(new URL(`../${name}`, import.meta.url)));
const write = (name, text) => fs.writeFileSync(new URL(`../../design/${name}`, import.meta.url), text);

const { withoutKey, ...entries } = read('registry.json');
const row = (key, file) => `  get ${key}() { return picture(require('../Images/files/${file}')) },\n`;
const movingRow = (key, file) => `  get ${key}(): AnimationDocument { return require('../Images/${file}') },\n`;
const camel = (file) => file.replace(/\.\w+$/, '').replace(/-(\w)/g, (_, letter) => letter.toUpperCase());

write('images.ts', `// Written by \`npm run table\` in src/Images/make.
import type { AnimationDocument } from './Animation'
import { picture } from './picture'

/** Every picture and animation that ships inside the app. Each is loaded when it is first asked for. */
// prettier-ignore
export const Images = {
${Object.entries(entries).map(([key, { kind, file }]) => (kind === 'picture' ? row : movingRow)(key, file)).join('')}}

/** Pictures of the selling flow alone. */
// prettier-ignore
export const ListingImages = {
${withoutKey.map(({ file }) => row(camel(file), file)).join('')}}
`);

const glyphs = read('font/selection.json').icons.map(({ properties }) => properties).sort((a, b) => a.code - b.code);
const quoted = (name) => (/^\w+$/.test(name) ? name : `'${name}'`);

write('glyphs.ts', `// Written by \`npm run table\` in src/Images/make.

/** The glyphs of the icon font and the character that draws each. */
export const ICON_GLYPH_MAP = {
${glyphs.map(({ name, code }) => `  ${quoted(name)}: '\\u${code.toString(16)}',\n`).join('')}}
`);
