/*
 * Paints everything for the companions: pets, elves and goddesses, with their names, portraits,
 * quality frames and stages. Short tables hold what differs between them, small painters turn a
 * row into pictures, and the exported map joins the resulting pairs with the entries written by
 * hand. The place in a table often decides the file number, so the order of rows matters. Icons
 * for items, skills and buffs follow as plain data.
 */
import { banner } from '../banners/banner';
import type { Ctx } from '../paint/board';
import type { MaterialName } from '../paint/materials';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { goddess, GODDESS_SIZE, type GoddessLook } from '../paintings/goddess';
import { digits } from '../parts/digits';
import { type Emblem, emblem, turbulence } from '../parts/emblems';
import { enamelled } from '../parts/icons';
import { caption, sized } from '../parts/makers';
import { ribbon, seal } from '../parts/marks';
import { type Picture, picture, type Pictures } from '../Picture';
import type { ItemIcons, TintedIcons } from '../PictureList';
import { fade } from '../theme';

const FOLDER = 'assets/ui/module/pet';

/**
 * The place gives the number in three files: the fox at index 0 owns `1.png`, `img_desc01.png` and
 * `icon/1.png`. Add new pets at the end, or the others change their files.
 */
const pets: { name: string; motto: string; tint: string; head: Emblem }[] = [
  {
    name: '赤焰灵狐',
    motto: '青丘之火 · 五尾流光',
    tint: '#d8602a',
    head: { shape: 'fox-head', of: ['amber', 'bone'] },
  },
  {
    name: '霜角麒麟',
    motto: '踏雪而来 · 千里冰封',
    tint: '#2f7fd0',
    head: { shape: 'deer-head', of: ['frost', 'silver'] },
  },
  {
    name: '翠竹熊猫',
    motto: '憨态可掬 · 力拔千钧',
    tint: '#2f9f5a',
    head: { shape: 'panda', of: ['bone', 'night'] },
  },
];

/**
 * The keys are the file names of the painted words, so renaming one moves its picture.
 */
const elves = { qinglong: '碧玉龙灵', jinlong: '赤金龙灵', zilong: '紫霄龙灵' };

/**
 * The place sets both file number and grade, so the first has grade 1 and the last grade 5; that
 * is why the type leaves `grade` out. Each `silk` is a chain of CSS filters applied from left to
 * right: sepia first brings the cloth to one warm hue, and the rotation then turns it to the
 * wanted one. The last has no rotation and stays golden.
 */
const goddesses: ({ name: string } & Omit<GoddessLook, 'grade'>)[] = [
  { name: '桃夭仙子', light: '#ffa8c8', throne: 'silk', silk: 'sepia(0.8) saturate(2.4) hue-rotate(-60deg)' },
  { name: '凌波仙子', light: '#8cf0d0', throne: 'jade', silk: 'sepia(0.8) saturate(1.8) hue-rotate(120deg)' },
  {
    name: '广寒仙子',
    light: '#9fd0ff',
    throne: 'frost',
    silk: 'sepia(0.8) saturate(1.8) hue-rotate(175deg)',
  },
  {
    name: '紫微元君',
    light: '#d0a8ff',
    throne: 'amethyst',
    silk: 'sepia(0.8) saturate(2) hue-rotate(225deg)',
  },
  { name: '九天玄女', light: '#ffd470', throne: 'gold', silk: 'sepia(0.8) saturate(2.6)' },
];

/**
 * The key goes into two file names: 3 gives `quality/frame3.png` in the material and
 * `bg_skillquality3.png` in the tint.
 */
const qualities: Record<number, [material: MaterialName, tint: string]> = {
  3: ['amethyst', '#8f56d8'],
  4: ['amber', '#e08a20'],
  5: ['ruby', '#e0487c'],
};

/**
 * One style for the names of pets, elves and goddesses alike.
 */
const named = (text: string) => caption(text, 40, { glow: '#ffb040' });
/**
 * Returns a pair for `Object.fromEntries`; `as const` keeps it a tuple instead of an array of
 * mixed values.
 */
const file = (name: string, look: Picture) => [`${FOLDER}/${name}.png`, look] as const;

/**
 * The seed is the pet's index, so each portrait gets a swirl of its own and the same one at every
 * painting.
 */
const portrait = (head: Emblem, tint: string, seed: number) =>
  picture(
    80,
    80,
    (g, w, h) => {
      rounded(g, 2, 2, w - 4, h - 4, 8);
      // Has to precede the swirl and the head, so that neither spills over the rounded corners.
      g.clip();
      turbulence(g, w, h, tint, seed);
      // A head of 62 in the clipped square of 76 leaves 7 pixels on each side.
      emblem(g, head, w / 2, h / 2, 62);
    },
    { density: 2 },
  );

const frame = (material: MaterialName) =>
  picture(
    80,
    80,
    (g, w, h) =>
      raise(g, { material, bevel: 1.6, tone: 0.2 }, (s) => {
        s.lineWidth = 4;
        // A line of 4 centred 3 pixels in covers pixels 1 to 5, so it is not cut off at the edge.
        // On a portrait of the same size it hides the rim, which lies at 2.
        rounded(s, 3, 3, w - 6, h - 6, 8);
        s.stroke();
      }),
    { density: 2 },
  );

/**
 * Strongest at the left and gone at the right. Both stops use the same tint, so it fades without
 * shifting towards another colour.
 */
const backdrop = (tint: string) => (g: Ctx, w: number, h: number) => {
  const light = g.createLinearGradient(0, 0, w, 0);
  light.addColorStop(0, fade(tint, 0.55));
  light.addColorStop(1, fade(tint, 0));
  g.fillStyle = light;
  g.fillRect(0, 0, w, h);
};

/**
 * One painter is called for each of the three states and passes the state on. The width alone sets
 * the size, as the picture is square.
 */
const roundButton = (look: Emblem) =>
  picture(64, 64, (g, w, _h, state) => enamelled(g, look, 0, w, state), { states: 3 });

export const pictures: Pictures = {
  'bigImage/Pet/garden.jpg': banner(640, 580, { colours: 'moss', motif: ['peaks', 'bamboo'] }),
  'bigImage/Pet/lcbg.jpg': banner(640, 580, { colours: 'night', motif: ['stars', 'clouds'] }),
  'bigImage/Pet/heaven.jpg': banner(640, 580, { colours: 'violet', motif: ['palace', 'blossoms'] }),
  'iconFrozen.png': roundButton({ shape: 'snowflake-2', of: ['frost'] }),
  'iconjineng.png': roundButton({ shape: 'paw-print', of: ['gold'] }),
  'notActive.png': sized(72, 22, (g, w, h) => ribbon(g, w, h, '未激活', '#5a5148')),
  'djjs.png': sized(72, 22, (g, w, h) => ribbon(g, w, h, '未激活')),
  'activated.png': sized(90, 60, (g, w, h) => seal(g, w, h, '已激活', '#3fbf7a')),
  'jie.png': caption('阶', 28),
  'grade.png': digits('0123456789S', { size: 26 }),
  ...Object.fromEntries([
    ...pets.flatMap(({ name, motto, tint, head }, i) => [
      file(`${i + 1}`, named(name)),
      file(`img_desc0${i + 1}`, caption(motto, 20, { material: 'silver' })),
      file(`icon/${i + 1}`, portrait(head, tint, i)),
    ]),
    ...Object.entries(qualities).flatMap(([quality, [material, tint]]) => [
      file(`quality/frame${quality}`, frame(material)),
      [`bigImage/Pet/bg_skillquality${quality}.png`, sized(360, 88, backdrop(tint))],
    ]),
    ...Object.entries(elves).map(([act, name]) => file(act, named(name))),
    ...goddesses.flatMap(({ name, ...look }, i) => [
      file(`nvshen${i + 1}`, named(name)),
      file(
        `nvShen/nvshen${i + 1}`,
        picture(GODDESS_SIZE, GODDESS_SIZE, (g) => goddess(g, { ...look, grade: i + 1 }), { density: 2 }),
      ),
    ]),
  ]),
};

/**
 * `goddessLure` and `goddessMirror` exist among the skills too, but as separate entries: a change
 * here leaves the skill as it was.
 */
export const itemIcons: ItemIcons = {
  petFood: { shape: 'peach', of: ['silk', 'leaf'], aura: '#ffb0c0' },
  qilinEgg: { shape: 'dinosaur-egg', of: ['frost', 'sapphire'], aura: '#8fe6ff' },
  pandaShoot: { shape: 'bamboo', of: ['jade', 'leaf'], aura: '#9fffb0' },
  elfPact: { shape: 'dragon-orb', of: ['jade', 'gold'], aura: '#7bffc4' },
  elfScroll: { shape: 'tied-scroll', of: ['jade', 'gold'] },
  elfCharm: { shape: 'two-coins', of: ['gold', 'cinnabar'], aura: '#ffd060' },
  goddessTear: { shape: 'water-drop', of: ['amethyst', 'frost'], aura: '#e0b0ff' },
  goddessCasket: { shape: 'locked-chest', of: ['amethyst', 'gold'] },
  goddessLure: { shape: 'incense', of: ['gold', 'amethyst'] },
  goddessMirror: { shape: 'mirror-mirror', of: ['gold', 'frost'] },
};

/**
 * Unlike the items, these need a `tint` and have no `aura`.
 */
export const skillIcons: TintedIcons = {
  freeze: { shape: 'snowflake-2', of: ['frost'], tint: '#2f7fd0' },
  foxFire: { shape: 'fox-tail', of: ['flame', 'bone'], tint: '#c8482a' },
  foxWard: { shape: 'fox-head', of: ['amber', 'bone'], tint: '#b8702a' },
  frostHorn: { shape: 'deer-head', of: ['frost'], tint: '#2f5fb0' },
  pandaPaw: { shape: 'paw-print', of: ['bone'], tint: '#3a7a4a' },
  bambooWard: { shape: 'bamboo', of: ['jade'], tint: '#2f8f5a' },
  elfFetch: { shape: 'dragon-orb', of: ['gold', 'jade'], tint: '#2f9f7a' },
  elfBatch: { shape: 'whirlwind', of: ['frost'], tint: '#2f7fb0' },
  elfLuck: { shape: 'two-coins', of: ['gold'], tint: '#c8482a' },
  goddessLure: { shape: 'incense', of: ['gold'], tint: '#8f46b8' },
  goddessMirror: { shape: 'mirror-mirror', of: ['gold', 'frost'], tint: '#3a5fc0' },
};

/**
 * The same object as the skill, not a copy, so the buff follows any change to `freeze`. It has to
 * stand below `skillIcons`, which must exist by then.
 */
export const buffIcons: TintedIcons = { frozen: skillIcons.freeze };
