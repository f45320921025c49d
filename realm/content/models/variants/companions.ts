/*
 * Lists the companions as variants, most of them through `pet` or `elf`, which fill in the entry
 * that their kind shares. Sculptors are handed over as functions, so nothing is built while the
 * list loads.
 */
import type { Figure } from '../core/Figure';
import { fox, panda, qilin } from '../pets/cubs';
import { dragonet, type DragonetColours } from '../pets/dragonet';
import type { Variant } from '../Sculptor';

const moves = ['stand', 'walk', 'run', 'dance'];

/**
 * Pets can also attack, which the elves' entry doesn't offer. Both take their base from a beast
 * but bring their own sculptor.
 */
const pet = (id: string, name: string, sculpt: () => Figure): Variant => ({
  id,
  of: 'shuanglang',
  name,
  entry: { about: 'a pet', height: 104, width: 28, actions: [...moves, 'attack_01'] },
  sculpt,
});

const elf = (id: string, name: string, colours: DragonetColours): Variant => ({
  id,
  of: 'dongxuefu',
  name,
  entry: { about: 'the elf: a dragon hatchling with a pearl', height: 124, width: 28, actions: moves },
  // The closure keeps the colours until the model is wanted.
  sculpt: () => dragonet(colours),
});

/**
 * The blue fox is the same sculpture as the red one, so a change to `fox` alters both.
 */
export default [
  pet('linghu', '赤焰灵狐', fox),
  pet('bingqilin', '霜角麒麟', qilin),
  pet('xiongmao', '翠竹熊猫', panda),
  { ...pet('huoban_xiaolanlan', '蓝尾灵狐', fox), dye: 'hue-rotate(185deg) saturate(1.2)', dyeSkin: true },
  elf('qinglong', '碧玉龙灵', {
    hide: '#56d0a0',
    belly: '#fff6d8',
    fins: '#20b8c8',
    iris: '#e89a2a',
    pearl: '#ff8fb0',
  }),
  elf('jinlong', '赤金龙灵', {
    hide: '#ffbe3a',
    belly: '#fff6e0',
    fins: '#f04a28',
    iris: '#d8402c',
    pearl: '#5fd8ff',
  }),
  elf('zilong', '紫霄龙灵', {
    hide: '#b08cff',
    belly: '#fdf2ff',
    fins: '#ff6fc8',
    iris: '#30b8e8',
    pearl: '#ffd23a',
  }),
  {
    id: 'xinmo',
    of: 'guihuo',
    name: '心魔',
    dye: 'hue-rotate(95deg) saturate(0.75) brightness(0.5)',
    dyeSkin: true,
    effect: 'ef/monster/bloodAura',
  },
] satisfies Variant[];
