/*
 * Links the ids of the catalogue to the functions that sculpt them. The values are functions, so
 * loading this module builds no model; one is made when its entry is called. Dyed entries call the
 * plain sculptor first and pass its result on with a chain of CSS filters. The variants name their
 * base in `of` by these same ids, so a renamed key has to be renamed there too. Keys that look
 * like whole numbers, such as 60001, come first when the record is walked, wherever they stand.
 */
import { dyed } from './core/dye';
import type { Figure } from './core/Figure';
import type { Shell } from './core/Shell';
import { bat } from './beasts/bat';
import { boar } from './beasts/boar';
import { golem } from './beasts/golem';
import { horse } from './beasts/horse';
import { serpent } from './beasts/serpent';
import { spider } from './beasts/spider';
import { wisp } from './beasts/wisp';
import { wolf } from './beasts/wolf';
import { mageMan, mageWoman } from './figures/mages';
import { banditChief } from './figures/banditChief';
import { guard } from './figures/guard';
import { hoppingCorpse } from './figures/hoppingCorpse';
import { taoistMan, taoistWoman } from './figures/taoists';
import * as town from './figures/townspeople';
import { warriorMan, warriorWoman } from './figures/warriors';
import { chest, gateway, lantern } from './props/things';
import { sabre, staff, sword } from './props/weapons';
import { phoenixWings } from './props/wings';

/** Who models what, by the ids of the catalogue. */
export const figures: Record<string, () => Figure> = {
  zs_nan_0: warriorMan,
  zs_nv_0: warriorWoman,
  fss_nan_0: mageMan,
  fss_nv_0: mageWoman,
  ds_nan_0: taoistMan,
  ds_nv_0: taoistWoman,
  // Filters work from left to right, so their order matters: here the hue turns before the colours
  // are dulled and darkened.
  zs_nan_1: () => dyed(warriorMan(), 'hue-rotate(215deg) saturate(0.75) brightness(0.85)'),
  zs_nv_1: () => dyed(warriorWoman(), 'hue-rotate(-75deg) saturate(0.8)'),
  fss_nan_1: () => dyed(mageMan(), 'hue-rotate(125deg) saturate(0.95)'),
  fss_nv_1: () => dyed(mageWoman(), 'hue-rotate(140deg)'),
  ds_nan_1: () => dyed(taoistMan(), 'hue-rotate(95deg)'),
  ds_nv_1: () => dyed(taoistWoman(), 'hue-rotate(65deg)'),
  shuanglang: wolf,
  guihuo: wisp,
  shimo: golem,
  bilinshe: serpent,
  jiangshi: hoppingCorpse,
  shanzeitou: banditChief,
  yezhu: boar,
  dongxuefu: bat,
  jingbeizhu: spider,
  npc_laobanniang: town.innkeeper,
  npc_weibing: guard,
  npc_laofuzi: town.scholar,
  npc_guofan: town.merchant,
  npc_xiaohai: town.child,
  daguderen: town.drummer,
  xizi: town.singer,
  zuihan: town.drunkard,
  laerhuderen: town.fiddler,
  jinv_jia: town.entertainer,
  loutixiaderenqun_shike02: town.diner,
  loutixiaderenqun_yishengmenbangzong: town.disciple,
  loutixiaderenqun_luren_nanren_03: town.traveller,
  loutixiaderenqun_matougongren03: town.docker,
  loutixiapangbianderenqun_shike04: town.guest,
  60001: horse,
  // Contrast comes last and pushes the darkened coat further down: a grey of 0.5 falls to 0.21,
  // then to about 0.12.
  60002: () => dyed(horse(), 'hue-rotate(215deg) brightness(0.42) contrast(1.3)', true),
  70001: phoenixWings,
  70002: () => dyed(phoenixWings(), 'hue-rotate(175deg) brightness(1.1)', true),
  chuansongzhen: gateway,
  yaobaidehongdenglong: lantern,
  xiangzi_cangcuilou: chest,
};

/**
 * Weapons are bare lists of shells, without skeleton or clips. Variants give their base as a
 * number, which finds the same key as its string.
 */
export const arms: Record<string, () => Shell[]> = {
  500001: staff,
  500002: sabre,
  500003: sword,
};
