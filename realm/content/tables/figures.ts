/*
 * Turns a kind of person or monster into the model that shows it, and a model into the key of its
 * portrait. The two lookups are chained by the model's id: what `figureOf` returns as `model` is
 * what `headOf` takes, since the portraits are listed by model and not by kind. They treat a gap
 * differently: a kind without a model throws, while a model without a portrait gets the key
 * 'unknown'.
 */
import { models, originalOf } from '../models/catalogue';

/** The model in which each kind of person and monster of the maps shows, and its size beside the model's own. */
const figures: Record<string, readonly [model: string, size?: number]> = {
  elder: ['npc_laofuzi'],
  smith: ['tiejiang'],
  armourBuyer: ['loutixiaderenqun_shike02'],
  treasurer: ['zuihan'],
  healer: ['sunweng'],
  apothecary: ['jinv_jia'],
  apprentice: ['xuetu'],
  tailor: ['npc_guofan'],
  warehouse: ['cangguan'],
  innkeeper: ['npc_laobanniang'],
  shopkeeper: ['loutixiapangbianderenqun_shike04'],
  stable: ['mafu'],
  pedlar: ['loutixiaderenqun_luren_nanren_03'],
  boatman: ['loutixiaderenqun_matougongren03'],
  master: ['ds_nan_1'],
  storyteller: ['laerhuderen'],
  guard: ['npc_weibing'],
  flowerGirl: ['xiaodie'],
  courier: ['yizu'],
  hermit: ['moweng'],
  treeKeeper: ['shoushulaoren'],
  hunter: ['zhoumang'],
  herbalist: ['qinghe'],
  scout: ['loutixiaderenqun_yishengmenbangzong'],
  miner: ['kuanggong'],
  spirit: ['xizi'],

  boar: ['yezhu', 0.8],
  wolf: ['shuanglang', 0.66],
  snake: ['bilinshe'],
  stoneGuard: ['shimo', 0.85],
  stoneKing: ['shiwang', 1.4],
  bandit: ['shanzeitou', 0.85],
  banditChief: ['zhaizhu', 1.2],
  bat: ['dongxuefu', 0.75],
  spider: ['jingbeizhu'],
  ghost: ['guihuo'],

  // Bosses: dyed, horned or crowned, and with an aura.
  boarKing: ['zhuwang', 1.6],
  wolfKing: ['langwang', 1.6],
  moonWolf: ['yuelang', 1.6],
  snakeQueen: ['shehou', 1.8],
  spiderQueen: ['zhuhou', 1.6],
  batKing: ['fuwang', 1.5],
  corpseKing: ['shihuang', 1.35],
  ghostKing: ['guidi', 1.45],
  lamplighter: ['diandeng'],
  grudge: ['jichou', 1.5],
  lameWolf: ['laolang', 1.1],
  hushed: ['mensheng', 1.3],
  urger: ['cuigeng', 1.25],
  iceKing: ['bingmo', 1.4],
  iceIdol: ['xuanbing', 1.4],
  iceWisp: ['bingling', 1.45],
  coldGeneral: ['dijiang', 1.4],
  warlord: ['manwang', 1.35],
};

/** A model's own id stands for that model. */
export function figureOf(kind: string): { model: string; size: number } {
  // The table goes first, so a kind listed there never falls through to a model of the same id.
  // 'boar' gives 'yezhu' at 0.8, but 'yezhu' itself, if the catalogue has it, comes without a size
  // and so at 1.
  const figure = figures[kind] ?? (models.some(({ id }) => id === kind) ? [kind] : undefined);
  if (!figure) throw new Error(`There is no model for a ${kind}`);
  const [model, size = 1] = figure;
  return { model, size };
}

/** Keys of `monsterHeads`, by model. */
const heads: Record<string, string | undefined> = {
  shuanglang: 'shuanglang',
  bilinshe: 'bilinshe',
  guihuo: 'guihuo',
  shimo: 'shimo',
  shiwang: 'stoneKing',
  yezhu: 'boar',
  dongxuefu: 'bat',
  shanzeitou: 'shanzeitou',
  zhaizhu: 'banditChief',
  jingbeizhu: 'spider',
  zhuwang: 'boarKing',
  langwang: 'wolfKing',
  yuelang: 'moonWolf',
  shehou: 'snakeQueen',
  zhuhou: 'spiderQueen',
  fuwang: 'batKing',
  shihuang: 'corpseKing',
  guidi: 'ghostKing',
  bingmo: 'iceKing',
  xuanbing: 'iceKing',
  bingling: 'iceKing',
  dijiang: 'iceKing',
  manwang: 'warlord',
};

/**
 * A model's own portrait wins over that of the model `originalOf` names for it, so a variant needs
 * an entry only where its head differs.
 */
export const headOf = (model: string) => heads[model] ?? heads[originalOf(model)] ?? 'unknown';
