import type { Figure } from './core/Figure.ts';
import type { Shell } from './core/Shell.ts';
import { golem } from './beasts/golem.ts';
import { horse } from './beasts/horse.ts';
import { serpent } from './beasts/serpent.ts';
import { wisp } from './beasts/wisp.ts';
import { wolf } from './beasts/wolf.ts';
import { mageMan, mageWoman } from './figures/mages.ts';
import { banditChief, hoppingCorpse } from './figures/outlaws.ts';
import { taoistMan, taoistWoman } from './figures/taoists.ts';
import * as town from './figures/townspeople.ts';
import { warriorMan, warriorWoman } from './figures/warriors.ts';
import { chest, gateway, lantern } from './props/things.ts';
import { sabre, staff, sword } from './props/weapons.ts';
import { phoenixWings } from './props/wings.ts';

/** Who models what, by the ids of the catalogue. */
export const figures: Record<string, () => Figure> = {
  zs_nan_0: warriorMan,
  zs_nv_0: warriorWoman,
  fss_nan_0: mageMan,
  fss_nv_0: mageWoman,
  ds_nan_0: taoistMan,
  ds_nv_0: taoistWoman,
  shuanglang: wolf,
  guihuo: wisp,
  shimo: golem,
  bilinshe: serpent,
  jiangshi: hoppingCorpse,
  shanzeitou: banditChief,
  npc_laobanniang: town.innkeeper,
  npc_weibing: town.guard,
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
  70001: phoenixWings,
  chuansongzhen: gateway,
  yaobaidehongdenglong: lantern,
  xiangzi_cangcuilou: chest,
};

export const arms: Record<string, () => Shell[]> = {
  500001: sabre,
  500002: staff,
  500003: sword,
};
