// The icons that the game's tables can name. A key is the icon's name; the picture lies under the folder
// that the client looks in, with ".png" added: `iconFile('ironOre')`, `skillIcons.fireball` and so on.
import type { MaterialName } from './paint/materials';
import type { Emblem } from './parts/emblems';

/**
 * Short form of an emblem. A single material may stand without a list, and the third place takes
 * further settings of the emblem, such as its aura.
 */
type Look = [shape: string, of: MaterialName | MaterialName[], rest?: Partial<Emblem>];

/**
 * Turns the short forms into emblems: coin becomes { shape: 'two-coins', of: ['gold'] }, and ingot
 * gets its aura besides. K holds the literal names of the table and the result is keyed by them,
 * which is what lets ItemIcon below be a closed list of names.
 */
function emblems<const K extends string>(looks: Record<K, Look>): Record<K, Emblem> {
  // The cast swaps the generic keys for plain strings, so that each entry can be taken apart as a
  // name and a Look. A missing rest spreads to nothing; a given one is spread last, so a shape or
  // material in it would win over the first two places.
  const entries = Object.entries(looks as Record<string, Look>).map(([name, [shape, of, rest]]) => [
    name,
    { shape, of: Array.isArray(of) ? of : [of], ...rest },
  ]);
  // Object.fromEntries does not know the names any more. The cast brings them back, and it holds
  // because each entry keeps its key and none is dropped.
  return Object.fromEntries(entries) as Record<K, Emblem>;
}

/** Equipment grows richer through eight tiers: its body, its fittings and the light that it gives off. */
const tiers: { body: MaterialName; fitting: MaterialName; aura?: string }[] = [
  { body: 'bronze', fitting: 'leather' },
  { body: 'steel', fitting: 'bronze' },
  { body: 'silver', fitting: 'gold' },
  { body: 'jade', fitting: 'gold' },
  { body: 'sapphire', fitting: 'silver', aura: '#58b6ff' },
  { body: 'amethyst', fitting: 'gold', aura: '#b86bff' },
  { body: 'ruby', fitting: 'gold', aura: '#ff7a3c' },
  { body: 'gold', fitting: 'ruby', aura: '#ffd45e' },
];

/**
 * Shapes by kind of equipment, where the place in a list is the tier less one. Each list needs
 * exactly one shape for each entry of tiers: a ninth would find no tier and throw while itemIcons
 * is built, and a shorter list would leave equipmentIcon naming icons that do not exist. A shape
 * may come back, since the materials tell the tiers apart: bracer1 and bracer5 share theirs, but
 * one is bronze with leather and the other sapphire with silver. The `satisfies` checks the values
 * and still keeps the literal keys for EquipmentKind.
 */
const equipmentShapes = {
  staff: [
    'wood-stick',
    'wizard-staff',
    'orb-wand',
    'crystal-wand',
    'crescent-staff',
    'lunar-wand',
    'bird-scepter',
    'winged-scepter',
  ],
  weapon: [
    'gladius',
    'broadsword',
    'piercing-sword',
    'shard-sword',
    'two-handed-sword',
    'rune-sword',
    'relic-blade',
    'winged-sword',
  ],
  sabre: [
    'katana',
    'glaive',
    'cracked-saber',
    'crescent-blade',
    'croc-sword',
    'sparkling-sabre',
    'lightning-saber',
    'saber-slash',
  ],
  helmet: [
    'light-helm',
    'barbute',
    'samurai-helmet',
    'crested-helmet',
    'horned-helm',
    'warlord-helmet',
    'overlord-helm',
    'jewel-crown',
  ],
  armour: [
    'leather-armor',
    'chest-armor',
    'lamellar',
    'scale-mail',
    'breastplate',
    'layered-armor',
    'spiked-armor',
    'armor-vest',
  ],
  necklace: [
    'primitive-necklace',
    'necklace',
    'pearl-necklace',
    'gem-pendant',
    'emerald-necklace',
    'gem-necklace',
    'heart-necklace',
    'intricate-necklace',
  ],
  bracer: ['bracer', 'bracers', 'gauntlet', 'forearm', 'bracer', 'bracers', 'gauntlet', 'mailed-fist'],
  ring: [
    'ring',
    'skull-ring',
    'diamond-ring',
    'power-ring',
    'big-diamond-ring',
    'ring',
    'globe-ring',
    'frozen-ring',
  ],
  belt: [
    'belt',
    'belt-buckles',
    'belt-armor',
    'black-belt',
    'belt',
    'belt-buckles',
    'belt-armor',
    'belt-armor',
  ],
  boots: [
    'leather-boot',
    'boots',
    'fur-boot',
    'metal-boot',
    'steeltoe-boots',
    'boots',
    'metal-boot',
    'wingfoot',
  ],
  legs: [
    'trousers',
    'armored-pants',
    'armor-cuisses',
    'leg-armor',
    'greaves',
    'armored-pants',
    'armor-cuisses',
    'greaves',
  ],
  shoulder: [
    'shoulder-armor',
    'pauldrons',
    'shoulder-scales',
    'spiked-shoulder-armor',
    'pauldrons',
    'shoulder-scales',
    'spiked-shoulder-armor',
    'pauldrons',
  ],
  cloak: ['cloak', 'poncho', 'robe', 'vampire-cape', 'cloak', 'poncho', 'robe', 'vampire-cape'],
  shield: [
    'round-shield',
    'checked-shield',
    'bordered-shield',
    'dragon-shield',
    'griffin-shield',
    'magic-shield',
    'fire-shield',
    'winged-shield',
  ],
  medal: [
    'medal',
    'ribbon-medal',
    'star-medal',
    'sport-medal',
    'medallist',
    'star-medal',
    'medal',
    'ribbon-medal',
  ],
  charm: [
    'feather',
    'charm',
    'tribal-pendant',
    'dream-catcher',
    'holy-symbol',
    'triquetra',
    'yin-yang',
    'dragon-orb',
  ],
} satisfies Record<string, string[]>;

/**
 * Taken from the table, so a new list there is a new kind at once. The key is also the front part
 * of the icon's name, and renaming it renames all icons of that kind.
 */
export type EquipmentKind = keyof typeof equipmentShapes;

/** Icon name of a piece of equipment: `equipmentIcon('weapon', 3)` is "weapon3". */
export function equipmentIcon(kind: EquipmentKind, tier: number): string {
  // Rounded first and then held between 1 and the number of tiers, so the name always fits an icon
  // for finite tiers: 0 gives "weapon1", 2.6 gives "weapon3" and 12 gives "weapon8". The result
  // has no file ending, unlike that of iconFile.
  return `${kind}${Math.min(Math.max(Math.round(tier), 1), tiers.length)}`;
}

/**
 * Kept apart from itemIcons because this table still knows its literal names, from which ItemIcon
 * is made. Each key is the file name as well, so renaming one moves its picture. A key that looks
 * like a piece of equipment, such as "weapon1", would be replaced in itemIcons, where equipment is
 * spread after the goods.
 */
const goods = emblems({
  // Money
  coin: ['two-coins', 'gold'],
  coins: ['coins', 'gold'],
  coinBag: ['swap-bag', ['leather', 'gold']],
  boundCoin: ['cash-coin', 'copper'],
  ingot: ['gold-bar', 'gold', { aura: '#ffd45e' }],
  boundDiamond: ['cut-diamond', 'amethyst'],
  redPacket: ['wax-seal', ['ruby', 'gold']],
  // Draughts and food
  smallHealth: ['round-potion', ['ruby', 'bone']],
  health: ['potion-ball', ['ruby', 'gold']],
  greatHealth: ['health-potion', ['ruby', 'gold'], { aura: '#ff6a4a' }],
  smallMana: ['round-potion', ['sapphire', 'bone']],
  greatMana: ['magic-potion', ['sapphire', 'gold'], { aura: '#5aa8ff' }],
  expPill: ['dragon-orb', ['amber', 'gold'], { aura: '#ffcf5a' }],
  // Herbs and creatures
  herb: ['herbs-bundle', ['leaf', 'leather']],
  feather: ['feather', 'frost'],
  scale: ['metal-scales', 'jade'],
  fang: ['fangs', 'bone'],
  hide: ['animal-hide', 'leather'],
  // Materials
  ironOre: ['ore', ['steel', 'bronze']],
  strengthStone: ['rune-stone', ['sapphire', 'frost'], { aura: '#5ab0ff' }],
  luckStone: ['crystal-growth', ['jade', 'frost']],
  starStone: ['falling-star', ['amber', 'gold'], { aura: '#ffd45e' }],
  soulStone: ['soul-vessel', ['amethyst', 'silver'], { aura: '#b86bff' }],
  bone: ['crossed-bones', 'bone'],
  anvil: ['anvil', 'steel'],
  wingFeather: ['feathered-wing', ['frost', 'gold']],
  // Writings and tokens
  scroll: ['tied-scroll', ['paper', 'silk']],
  returnScroll: ['scroll-unfurled', ['paper', 'silk'], { aura: '#8fd0ff' }],
  talisman: ['vortex', ['frost', 'gold']],
  skillBook: ['spell-book', ['indigo', 'gold']],
  rareSkillBook: ['burning-book', ['cinnabar', 'flame'], { aura: '#ff8a3c' }],
  letter: ['envelope', ['paper', 'silk']],
  treasureMap: ['treasure-map', ['paper', 'silk']],
  guildToken: ['vertical-banner', ['silk', 'gold']],
  compass: ['compass', ['gold', 'ruby']],
  key: ['key', 'gold'],
  // Boxes
  woodenBox: ['chest', ['wood', 'bronze']],
  lockedBox: ['locked-chest', ['wood', 'gold']],
  treasureBox: ['open-treasure-chest', ['wood', 'gold'], { aura: '#ffd45e' }],
  gift: ['present', ['silk', 'gold']],
  purse: ['shiny-purse', ['silk', 'gold']],
  // Companions and their gear
  wings: ['angel-wings', ['frost', 'gold'], { aura: '#b5f0ff' }],
  mask: ['ceremonial-mask', ['gold', 'ruby']],
  unknown: ['help', 'gold'],
});

/** Every item icon: goods by name, and equipment by kind and tier ("weapon1" to "charm8"). */
export const itemIcons: Record<string, Emblem> = {
  ...goods,
  ...Object.fromEntries(
    Object.entries(equipmentShapes).flatMap(([kind, shapes]) =>
      shapes.map((shape, i) => {
        // The index counts from 0 and the name from 1, so weapon5 takes the fifth shape and
        // tiers[4]: a two-handed sword of sapphire and silver with the aura '#58b6ff'.
        const { body, fitting, aura } = tiers[i];
        // Without an aura the spread adds nothing, so the first four tiers have no such key at
        // all, rather than one that is undefined.
        return [`${kind}${i + 1}`, { shape, of: [body, fitting], ...(aura && { aura }) }];
      }),
    ),
  ),
};

/**
 * Made from goods and not from itemIcons, whose keys are any string and would let every misspelt
 * name pass. Names of equipment are therefore not among these; they come from equipmentIcon.
 */
export type ItemIcon = keyof typeof goods;

/** File of an item icon, as item and equipment tables store it in their `icon` column. */
export function iconFile(name: ItemIcon): string {
  // The ending has to agree with the one that named() in files.ts puts behind the same key:
  // 'ironOre' is stored as "ironOre.png" and drawn to assets/icon/icon/ironOre.png.
  return `${name}.png`;
}

/** Pictures of skills and buffs: a shape on a stormy ground of one colour. */
export interface SkillLook extends Emblem {
  /**
   * Colour of the ground. In files.ts, spell also takes it as the aura of a look that has none,
   * while monsterHead uses it for the ground alone.
   */
  tint: string;
}

/**
 * Stricter than emblems: a look has exactly one material and must have a tint, and there is no
 * place for an aura or other settings. For instance, slash becomes { shape: 'sword-slice', of:
 * ['frost'], tint: '#2f6fd0' }, with the material wrapped in a list as an Emblem wants it.
 */
function skills<const K extends string>(
  looks: Record<K, [shape: string, of: MaterialName, tint: string]>,
): Record<K, SkillLook> {
  // As in emblems, the names are treated as plain strings here and given back by the cast at the
  // end.
  const entries = Object.entries(looks as Record<string, [string, MaterialName, string]>);
  return Object.fromEntries(
    entries.map(([name, [shape, of, tint]]) => [name, { shape, of: [of], tint }]),
  ) as Record<K, SkillLook>;
}

/**
 * The order counts, not only the names: files.ts hands the place in this table to the ground as
 * its seed. With slash at 0 and shield at 15, the two share a tint but not a seed. A new skill at
 * the end leaves the other pictures as they are; one in the middle shifts the seeds of those after
 * it.
 */
export const skillIcons = skills({
  slash: ['sword-slice', 'frost', '#2f6fd0'],
  sweep: ['saber-slash', 'frost', '#3560b8'],
  swordRain: ['sword-array', 'frost', '#4f7fe0'],
  flyingSword: ['flying-dagger', 'frost', '#3f9fd8'],
  swordHeart: ['swords-power', 'gold', '#b07a20'],
  quake: ['quake-stomp', 'amber', '#8a4f1c'],
  charge: ['charging-bull', 'amber', '#a04a1c'],
  dash: ['sprint', 'frost', '#3fa8a0'],
  fireball: ['fireball', 'flame', '#c23a10'],
  fireRain: ['burning-meteor', 'flame', '#b0300c'],
  inferno: ['flame-spin', 'flame', '#b83410'],
  iceSpear: ['ice-spear', 'frost', '#2f8fd0'],
  chainThunder: ['chain-lightning', 'amber', '#5a3fc8'],
  poison: ['poison-cloud', 'leaf', '#5a8a1c'],
  heal: ['healing', 'jade', '#2fa86a'],
  shield: ['magic-shield', 'sapphire', '#2f6fd0'],
  rage: ['enrage', 'ruby', '#b82a1c'],
  warCry: ['shouting', 'amber', '#b8501c'],
  focus: ['meditation', 'jade', '#2f9f8a'],
  soul: ['soul', 'frost', '#4a6ac0'],
  dragon: ['sea-dragon', 'gold', '#b0621c'],
  tiger: ['tiger-head', 'amber', '#a8501c'],
  taiji: ['yin-yang', 'silver', '#3f6f8f'],
  moon: ['moon', 'frost', '#2f5aa8'],
  sun: ['sun', 'amber', '#c0701c'],
});

/**
 * Names may be the same as in skillIcons, because files.ts puts the two tables into different
 * folders. For example, rage has the same look in both and is drawn once as a disc and once as a
 * square, while poison has a shape of its own here. The order gives the seeds, as it does for
 * skills.
 */
export const buffIcons = skills({
  attackUp: ['sword-brandish', 'amber', '#b8501c'],
  defenceUp: ['shield-reflect', 'sapphire', '#2f6fc0'],
  regeneration: ['regeneration', 'jade', '#2fa86a'],
  stun: ['knocked-out-stars', 'amber', '#a8881c'],
  root: ['tree-roots', 'wood', '#6a4a2a'],
  freeze: ['ice-cube', 'frost', '#2f8fd0'],
  poison: ['poison-bottle', 'leaf', '#5a8a1c'],
  invincible: ['holy-symbol', 'gold', '#c09a2c'],
  reflect: ['shield-bounces', 'silver', '#5a7aa0'],
  rage: ['enrage', 'ruby', '#b82a1c'],
  vip: ['crown', 'gold', '#b8861c'],
  guild: ['vertical-banner', 'gold', '#8a3a1c'],
  world: ['world', 'jade', '#2f8a7a'],
  unknown: ['help', 'gold', '#6a5a3a'],
});

/** Heads of monsters for boss lists and health bars, by the name of the monster's model. */
export const monsterHeads = skills({
  shuanglang: ['wolf-head', 'frost', '#2f6fa8'],
  guihuo: ['burning-skull', 'jade', '#1f8a6a'],
  shimo: ['rock-golem', 'bronze', '#7a5a3a'],
  bilinshe: ['snake-tongue', 'jade', '#1f7a4a'],
  jiangshi: ['mummy-head', 'bone', '#5a6a4a'],
  shanzeitou: ['barbarian', 'leather', '#8a3a1c'],
  spider: ['spider-face', 'amethyst', '#5a2f8a'],
  unknown: ['evil-eyes', 'amber', '#5a3a2a'],
});

/** Round signs of the main screen's functions; the word stands below the sign. */
export const systemIcons: Record<string, { shape: string; of: MaterialName[]; text: string }> =
  Object.fromEntries(
    (
      [
        ['bag', 'knapsack', ['leather', 'gold'], '背包'],
        ['role', 'warlord-helmet', ['steel', 'gold'], '角色'],
        ['skill', 'spell-book', ['indigo', 'gold'], '技能'],
        ['forging', 'anvil-impact', ['steel', 'flame'], '锻造'],
        ['pet', 'fox-head', ['amber', 'bone'], '灵宠'],
        ['horse', 'horse-head', ['leather', 'gold'], '坐骑'],
        ['wing', 'angel-wings', ['frost', 'gold'], '羽翼'],
        ['fashion', 'kimono', ['silk', 'gold'], '时装'],
        ['rune', 'rune-stone', ['amethyst', 'frost'], '符文'],
        ['family', 'vertical-banner', ['silk', 'gold'], '宗门'],
        ['friend', 'shaking-hands', ['bone', 'gold'], '好友'],
        ['team', 'three-friends', ['jade', 'gold'], '组队'],
        ['mail', 'envelope', ['paper', 'silk'], '邮件'],
        ['rank', 'trophy-cup', ['gold', 'ruby'], '排行'],
        ['set', 'gears', ['steel', 'gold'], '设置'],
        ['shop', 'shop', ['silk', 'gold'], '商城'],
        ['market', 'trade', ['gold', 'jade'], '交易'],
        ['daily', 'calendar', ['paper', 'silk'], '日常'],
        ['welfare', 'receive-money', ['gold'], '福利'],
        ['offline', 'night-sleep', ['sapphire', 'gold'], '离线'],
        ['activity', 'firework-rocket', ['silk', 'gold'], '活动'],
        ['boss', 'daemon-skull', ['bone', 'flame'], '首领'],
        ['guildBoss', 'daemon-skull', ['bone', 'flame'], '宗门首领'],
        ['copy', 'temple-gate', ['cinnabar', 'gold'], '副本'],
        ['arena', 'crossed-swords', ['steel', 'gold'], '竞技'],
        ['vip', 'crown', ['gold', 'ruby'], '侠名'],
        ['noble', 'imperial-crown', ['gold', 'amethyst'], '贵宾'],
        ['charge', 'coins', ['gold'], '充值'],
        ['firstCharge', 'open-treasure-chest', ['wood', 'gold'], '首充'],
        ['title', 'ribbon-medal', ['gold', 'silk'], '称号'],
        ['strategy', 'open-book', ['paper', 'silk'], '攻略'],
        ['task', 'scroll-quill', ['paper', 'silk'], '任务'],
        ['tower', 'pagoda', ['cinnabar', 'gold'], '符文塔'],
        ['escort', 'old-wagon', ['wood', 'gold'], '押镖'],
        ['siege', 'castle', ['bronze', 'gold'], '攻城'],
        ['luck', 'magic-lamp', ['gold', 'ruby'], '祈福'],
        ['recycle', 'recycle', ['jade'], '换元宝'],
        ['soul', 'soul-vessel', ['amethyst', 'frost'], '神魂'],
        ['artefact', 'holy-grail', ['gold', 'sapphire'], '神器'],
        ['worldBoss', 'spiked-dragon-head', ['jade', 'gold'], '世界首领'],
        ['rebirth', 'fire-tail', ['flame', 'gold'], '转生'],
        ['more', 'divided-square', ['gold'], '更多玩法'],
        ['moreGifts', 'shiny-purse', ['silk', 'gold'], '更多福利'],
      ] as [string, string, MaterialName[], string][]
    ).map(([name, shape, of, text]) => [name, { shape, of, text }]),
  );
