// Notes where each layout puts what it holds, and how that looks, in the words of `ui/theme.ts`: who changes a constant or a
// widget sees what has moved with it.
import { expect, test, vi } from 'vitest';
import { classes } from '../kit/display/classes';
import {
  box,
  button,
  checkBox,
  clip,
  fontClip,
  image,
  label,
  panel,
  richText,
  tab,
  textInput,
  viewStack,
} from '../kit/display/layout';
import { List } from '../kit/display/List';
import { Node } from '../kit/display/Node';
import { loader } from '../kit/load/Loader';
import { testStage } from '../kit/testing/stage';
import { color, text } from '../ui/theme';
import { mainButton } from '../ui/widgets/controls';

/** What each node was last made with. Layouts hand it over before it has a parent. */
const given = new WeakMap<object, object>();
const { assign } = Object;
Object.assign = (target: object, ...sources: object[]) => {
  if (target instanceof Node && !target.parent) given.set(target, sources[0]);
  return assign(target, ...sources) as object;
};

// Pictures are named, and nobody sees them.
vi.spyOn(loader, 'load').mockReturnValue(new Promise(() => {}));
vi.spyOn(loader, 'loadPicture').mockReturnValue();
vi.spyOn(loader, 'loadAtlas').mockReturnValue();
await testStage();

/** All others are widgets: what is in them is noted once, as theirs. */
const plain: readonly unknown[] = [
  List,
  ...[box, button, checkBox, clip, fontClip, image, label, panel, richText, tab, textInput, viewStack].map(
    (control) => control({}).make().constructor,
  ),
];

const buttonLook = Object.entries(mainButton({}).props).filter(([key]) => key.startsWith('label'));
const shades = Object.entries(color);

const inWords = (value: unknown) => {
  if (typeof value === 'number') return Math.round(value * 100) / 100;
  const shade = shades.find(([, one]) => one === value);
  return shade ? shade[0] : typeof value === 'string' ? value : JSON.stringify(value);
};

function lookOf(props: object): string {
  const { x = 0, y = 0, width, height, ...rest } = props as Record<string, unknown>;
  const has = ([key, value]: [string, unknown]) => rest[key] === value;
  const styles = Object.entries(text).filter(([, style]) => Object.entries(style).every(has));
  // The fullest one: a title is also a heading.
  const [style] = styles.sort(([, a], [, b]) => Object.keys(b).length - Object.keys(a).length);
  const known = [...Object.entries(style?.[1] ?? {}), ...buttonLook].filter(has).map(([key]) => key);
  const others = Object.entries(rest).filter(([key, value]) => value !== undefined && !known.includes(key));
  return [
    (x || y) && `at ${inWords(x)}, ${inWords(y)}`,
    (width ?? height) !== undefined && `${inWords(width ?? '')} × ${inWords(height ?? '')}`.trim(),
    style?.[0],
    ...others.map(([key, value]) => (value === true ? key : `${key} ${inWords(value)}`)),
  ]
    .filter(Boolean)
    .join('; ');
}

function* toldOf(node: Node, title = '', indent = ''): Generator<string> {
  const { name, ...props } = (given.get(node) ?? {}) as { name?: string };
  yield `${indent}${title || name || node.constructor.name}: ${lookOf(props)}`.trimEnd();
  if (!title && !plain.includes(node.constructor)) return;
  const inside = node instanceof List ? node['_spare'] : node.children;
  for (const child of inside) if (given.has(child)) yield* toldOf(child, '', `${indent}  `);
}

/** With the parts that are made only when they are asked for. */
function whole(name: string): Node {
  const type = classes.get(name)!;
  const view = new type() as Node & Record<string, unknown>;
  for (const part of Object.getOwnPropertyNames(type.prototype)) void view[part];
  return view;
}

/** The names of views, by the feature whose code makes them. */
const viewsOf = new Map<string, string[]>();
const { register } = classes;
classes.register = (name, type) => {
  register(name, type);
  const [, feature] = /\/src\/modules\/(\w+)\//.exec(new Error().stack!) ?? [];
  if (feature && 'viewName' in type) viewsOf.set(feature, [...(viewsOf.get(feature) ?? []), name]);
};
const code = import.meta.glob(['./*/**/*.ts', '!./**/*.{test,sample}.ts', '!./**/{spare,testing}/**']);
await Promise.all(Object.values(code).map((load) => load()));

test.for([...viewsOf])('the layouts of %s put everything where it was', async ([folder, names]) => {
  const lines = names.sort().flatMap((name) => [...toldOf(whole(name), name)]);
  await expect(
    `${lines.join('\n')}\n`,
    `Something of ${folder} stands elsewhere, or looks otherwise. Is it meant? Then npm run accept`,
  ).toMatchFileSnapshot(`../../gallery/layouts/${folder}.txt`);
});
