// What the realm's tables may name. Heights are in map pixels at scale 1 and centimetres alike.
import { modulesIn } from '../building/modulesIn';
import type { Variant } from './Sculptor';

/** Actions of everybody with legs or without who leaves his place. */
export const commonActions = ['stand', 'walk', 'run', 'injured', 'die', 'death'] as const;
export const fightingActions = ['attack_01', 'attack_02', 'skill_01', 'skill_02', 'skill_03'] as const;
/** On a mount, in the air and gathering; only players do these. */
export const playerActions = [
  'stand_ride',
  'run_ride',
  'jump_start',
  'jump',
  'jump_end',
  'gather_down',
  'gather',
] as const;
const monsterActions = [...commonActions, 'attack_01', 'skill_01'] as const;

export { runSpeed, sockets, walkSpeed } from './core/measures';

export interface ModelEntry {
  /** The role file is role/<id>_base.txt. */
  id: string;
  kind: 'player' | 'monster' | 'npc' | 'mount' | 'wing' | 'prop';
  name: string;
  about: string;
  height: number;
  /** Half of the width that takes clicks. */
  width: number;
  actions: readonly string[];
  /** Side of the texture. */
  texture?: 256 | 512 | 1024;
  /** Address of the texture, where something else than the model asks for it. */
  textureUrl?: string;
  /** A lasting effect of its own, at its feet. */
  effect?: string;
}

const player = (
  id: string,
  name: string,
  about: string,
  height: number,
  textureUrl?: string,
): ModelEntry => ({
  id,
  kind: 'player',
  name,
  about,
  height,
  width: 24,
  actions: [...commonActions, ...fightingActions, ...playerActions],
  texture: 1024,
  textureUrl,
});

const wardrobe = 'content/characterresource/role/fss/0';

/** Bodies of the three jobs: fss the rune master, zs the guardian, ds the exorcist; nan men, nv women. */
export const players: ModelEntry[] = [
  player('zs_nan_0', '守护者（男）', 'warrior in lamellar mail and a red cloak', 186),
  player('zs_nv_0', '守护者（女）', 'warrior in silver plate over crimson', 173),
  player(
    'fss_nan_0',
    '符文师（男）',
    'mage in a long indigo robe',
    184,
    `${wardrobe}/nan/fss_taozhuang00_nan_ui.png`,
  ),
  player(
    'fss_nv_0',
    '符文师（女）',
    'mage in sky-blue silk',
    170,
    `${wardrobe}/nvnew/fss_taozhuang00_nv_ui.png`,
  ),
  player('ds_nan_0', '驱魔人（男）', 'Taoist in white linen', 181),
  player('ds_nv_0', '驱魔人（女）', 'Taoist in a jade-green dress', 167),
  // The dress of those who have risen once.
  player('zs_nan_1', '玄甲战士（男）', 'warrior in black and blue', 186),
  player('zs_nv_1', '玄甲战士（女）', 'warrior in plate over violet', 173),
  player('fss_nan_1', '炎法师（男）', 'mage in a crimson robe', 184),
  player('fss_nv_1', '霞法师（女）', 'mage in rose silk', 170),
  player('ds_nan_1', '玉清道士（男）', 'Taoist with violet borders', 181),
  player('ds_nv_1', '玉清道士（女）', 'Taoist in a blue dress', 167),
];

const entry =
  (kind: ModelEntry['kind'], actions: readonly string[]) =>
  (id: string, name: string, about: string, height: number, width = 22): ModelEntry => ({
    id,
    kind,
    name,
    about,
    height,
    width,
    actions,
    texture: 512,
  });

const monster = entry('monster', monsterActions);

export const monsters: ModelEntry[] = [
  monster('shuanglang', '霜狼', 'frost wolf', 112, 34),
  {
    ...monster('guihuo', '鬼火', "will-o'-the-wisp, a skull in a burning shroud", 178, 26),
    effect: 'ef/monster/wisp',
  },
  monster('shimo', '石魔', 'golem of mossy boulders', 206, 52),
  monster('bilinshe', '碧鳞蛇', 'hooded serpent', 112, 34),
  monster('jiangshi', '僵尸', 'hopping corpse with a charm on its forehead', 184, 24),
  monster('shanzeitou', '山贼头目', 'bandit chief with a double axe', 196, 34),
  monster('yezhu', '野猪', 'wild boar with a comb of bristles', 104, 36),
  monster('dongxuefu', '洞穴蝠', 'cave bat that hovers at the height of a chest', 158, 36),
  monster('jingbeizhu', '晶背蛛', 'spider with crystals grown into its back', 124, 46),
];

const person = entry('npc', ['stand']);

/** Townspeople. The first map asks for those with long names before anything else. */
export const townspeople: ModelEntry[] = [
  person('npc_laobanniang', '老板娘', 'hostess of the inn, with a fan', 172),
  person('npc_weibing', '城门卫兵', 'guard with a halberd', 192),
  person('npc_laofuzi', '老夫子', 'old man of letters with stick and scroll', 180),
  person('npc_guofan', '果贩大娘', 'market woman with a basket of peaches', 172),
  person('npc_xiaohai', '小顽童', 'child with a pinwheel', 110, 16),
  person('daguderen', '鼓手', 'drummer at a red drum', 176, 34),
  person('xizi', '戏子', 'opera singer', 172),
  person('zuihan', '醉汉', 'drunkard with a gourd', 174),
  person('laerhuderen', '琴师', 'fiddler on a stool', 140, 26),
  person('jinv_jia', '歌姬', 'entertainer in purple silk', 172),
  person('loutixiaderenqun_shike02', '食客', 'diner in green brocade', 178, 26),
  person('loutixiaderenqun_yishengmenbangzong', '帮众', 'disciple of a fighting school', 176),
  person('loutixiaderenqun_luren_nanren_03', '路人', 'traveller in a straw hat', 180),
  person('loutixiaderenqun_matougongren03', '码头工人', 'docker', 176),
  person('loutixiapangbianderenqun_shike04', '茶客', 'guest at the tea house', 176),
];

/** Mounts carry their rider on the socket "mountbind"; their id is the number of the mount's look. */
export const mounts: ModelEntry[] = [
  entry('mount', commonActions)('60001', '照夜白', 'white charger under red and gold', 196, 40),
  entry('mount', commonActions)('60002', '乌骓', 'black charger under blue', 196, 40),
];

const wingActions = ['stand', 'walk', 'run', 'jump'];

/** Wings hang on the socket "wingbind" of their wearer; their id is the number of the wings' look. */
export const wings: ModelEntry[] = [
  entry('wing', wingActions)('70001', '凤凰羽翼', 'wings of a phoenix', 90, 100),
  entry('wing', wingActions)('70002', '霜天羽翼', 'wings of ice', 90, 100),
];

const thing = entry('prop', ['stand']);

export const props: ModelEntry[] = [
  {
    ...thing('chuansongzhen', '传送阵', 'marks the way to another map', 150, 60),
    effect: 'ef/changjing/teleport',
  },
  thing('yaobaidehongdenglong', '红灯笼', 'red lantern on a pole', 206, 24),
  { ...thing('xiangzi_cangcuilou', '箱子', 'brass-bound chest', 56, 36), actions: ['stand', 'open'] },
];

const originals = [...players, ...monsters, ...townspeople, ...mounts, ...wings, ...props];

/** What features add, each in a file of its own. */
export const variants = (
  await modulesIn<{ default: Variant[] }>(new URL('./variants/', import.meta.url))
).flatMap(({ name: file, exports }) => exports.default.map((variant) => ({ ...variant, file })));

/** The model whose nature it shares: what is known of a snake holds for a dyed one. */
export const originalOf = (model: string) =>
  String(variants.find(({ id, sculpt }) => id === model && !sculpt)?.of ?? model);

/** Models that are like an original, with their own id, name and measures. */
function variantsOf<T extends { id: string | number }>(list: T[]): (T & Pick<Variant, 'name'>)[] {
  return variants.flatMap(({ id, of, name, entry }) => {
    const original = list.find((model) => model.id === of);
    return original ? { ...original, textureUrl: undefined, ...entry, id, name } : [];
  });
}

export const models: ModelEntry[] = [...originals, ...variantsOf(originals)];

export interface WeaponEntry {
  /** The group file is model/<id>_base.txt; the player's weapon property holds the id less 500000. */
  id: number;
  name: string;
  about: string;
  /** The job whose actions suit it. */
  job: 1 | 2 | 3;
}

const originalWeapons: WeaponEntry[] = [
  { id: 500001, name: '星辉法杖', about: 'staff with a crystal between golden horns', job: 1 },
  { id: 500002, name: '九环大刀', about: 'great sabre with rings', job: 2 },
  { id: 500003, name: '青锋剑', about: 'straight sword with a jade pommel', job: 3 },
];

export const weapons: WeaponEntry[] = [...originalWeapons, ...variantsOf(originalWeapons)];
