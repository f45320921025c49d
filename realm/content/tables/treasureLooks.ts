// Names and looks that rows, pictures, effects and models share.
import type { Emblem } from '../pictures/parts/emblems';

interface Look extends Emblem {
  name: string;
  tint: string;
}

/** In the order of their equipment slots. */
export const swords: Look[] = [
  { name: '天问', shape: 'winged-sword', of: ['gold'], tint: '#ffd27a' },
  { name: '渊虹', shape: 'broadsword', of: ['silver', 'sapphire'], tint: '#8fb8ff' },
  { name: '太阿', shape: 'relic-blade', of: ['gold', 'ruby'], tint: '#ffb04a' },
  { name: '水寒', shape: 'shard-sword', of: ['frost', 'silver'], tint: '#9fe8ff' },
  { name: '秋骊', shape: 'pointy-sword', of: ['jade', 'gold'], tint: '#7fe8b0' },
  { name: '干将', shape: 'rune-sword', of: ['ruby', 'gold'], tint: '#ff7a5a' },
];

/** The soul slots of every sword. */
export const swordSouls: Look[] = [
  { name: '命魂', shape: 'heart-drop', of: ['ruby'], tint: '#c03040' },
  { name: '锋魂', shape: 'crossed-swords', of: ['gold'], tint: '#c07a20' },
  { name: '御魂', shape: 'shield', of: ['frost'], tint: '#3070c0' },
  { name: '破魂', shape: 'lightning-branches', of: ['amethyst'], tint: '#8040c0' },
  { name: '杀魂', shape: 'flame', of: ['flame'], tint: '#d05010' },
  { name: '韧魂', shape: 'lotus', of: ['jade'], tint: '#20a070' },
];

/** The item that holds fragments of every relic. */
export const RELIC_POUCH = 'I2316005';

export const goldBodyNames = ['龙威', '凤鸣', '虎啸', '玄甲'].map((name) => `${name}金身`);

/** `id` is for good: players keep theirs by it. `res` names its pictures, and its model or its effect. */
export const artefacts: (Look & { id: number; res: string; motto: string; isModel: boolean })[] = [
  {
    id: 1,
    res: 'shenqi1',
    name: '玲珑塔',
    motto: '在线即有好礼相赠',
    isModel: true,
    shape: 'pagoda',
    of: ['gold', 'ruby'],
    tint: '#ffc24a',
  },
  {
    id: 2,
    res: 'shenqi2',
    name: '昆仑镜',
    motto: '照破虚妄 伤害提升',
    isModel: false,
    shape: 'shinto-shrine-mirror',
    of: ['frost', 'gold'],
    tint: '#7fd0ff',
  },
  {
    id: 3,
    res: 'shenqi3',
    name: '东皇钟',
    motto: '钟声护体 伤害减免',
    isModel: true,
    shape: 'ringing-bell',
    of: ['bronze', 'gold'],
    tint: '#ffb060',
  },
  {
    id: 4,
    res: 'shenqi4',
    name: '伏羲琴',
    motto: '弦动九天 攻击提升',
    isModel: false,
    shape: 'lyre',
    of: ['jade', 'gold'],
    tint: '#6fe0b0',
  },
  {
    id: 5,
    res: 'shenqi5',
    name: '炼妖壶',
    motto: '炼化万物 生命提升',
    isModel: true,
    shape: 'porcelain-vase',
    of: ['amethyst', 'gold'],
    tint: '#c08aff',
  },
];

/** Type n stands at n − 1; `title` is its full name. */
export const relics: (Look & { title: string })[] = [
  { name: '圣鼎', title: '神农圣鼎', shape: 'cauldron', of: ['bronze', 'gold'], tint: '#c07a20' },
  { name: '天书', title: '无字天书', shape: 'scroll-unfurled', of: ['paper', 'gold'], tint: '#3070c0' },
  { name: '龙印', title: '崆峒龙印', shape: 'wax-seal', of: ['jade', 'gold'], tint: '#20a070' },
  { name: '魔珠', title: '混沌魔珠', shape: 'dragon-orb', of: ['amethyst', 'gold'], tint: '#8040c0' },
];
