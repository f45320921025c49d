import type { Vec } from './core/vec.ts';

// What the realm's tables may name. Heights are in map pixels at scale 1 and centimetres alike.

/** Actions of everybody with legs or without: monsters, townspeople, players. */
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

/** Places on a model that carry something. */
export const sockets = {
  /** In the right hand. */
  weapon: 'weapon',
  weaponLeft: 'weapon_left',
  /** Between the shoulder blades. */
  wing: 'wingbind',
  /** On a mount's saddle. */
  mount: 'mountbind',
  head: 'head',
  chest: 'chest',
  foot: 'foot',
} as const;

/** Ground covered in a second at which the feet of people don't slide. */
export const runSpeed = 300;
export const walkSpeed = 130;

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

/** Bodies of the three jobs: zs the warrior, fss the mage, ds the Taoist; nan men, nv women. */
export const players: ModelEntry[] = [
  player('zs_nan_0', '战士（男）', 'warrior in lamellar mail and a red cloak', 186),
  player('zs_nv_0', '战士（女）', 'warrior in silver plate over crimson', 173),
  player(
    'fss_nan_0',
    '法师（男）',
    'mage in a long indigo robe',
    184,
    `${wardrobe}/nan/fss_taozhuang00_nan_ui.png`,
  ),
  player(
    'fss_nv_0',
    '法师（女）',
    'mage in sky-blue silk',
    170,
    `${wardrobe}/nvnew/fss_taozhuang00_nv_ui.png`,
  ),
  player('ds_nan_0', '道士（男）', 'Taoist in white linen', 181),
  player('ds_nv_0', '道士（女）', 'Taoist in a jade-green dress', 167),
];

const monster = (id: string, name: string, about: string, height: number, width: number): ModelEntry => ({
  id,
  kind: 'monster',
  name,
  about,
  height,
  width,
  actions: monsterActions,
  texture: 512,
});

export const monsters: ModelEntry[] = [];

export const models: ModelEntry[] = [...players, ...monsters];

export interface WeaponEntry {
  /** The group file is model/<id>_base.txt; the player's weapon property holds the id less 500000. */
  id: number;
  name: string;
  about: string;
  /** The job whose actions suit it. */
  job: 1 | 2 | 3;
}

export const weapons: WeaponEntry[] = [
  { id: 500001, name: '九环大刀', about: 'great sabre with rings', job: 1 },
  { id: 500002, name: '星辉法杖', about: 'staff with a crystal between golden horns', job: 2 },
  { id: 500003, name: '青锋剑', about: 'straight sword with a jade pommel', job: 3 },
];

/** Where a rider sits, above the mount's feet. */
export const saddle: Vec = [0, 4, 128];
void monster;
