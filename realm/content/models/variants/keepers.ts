import {
  abbot,
  desertTrader,
  fairy,
  firePriest,
  general,
  sealingElder,
  towerKeeper,
} from '../figures/keepers';
import type { Variant } from '../Sculptor';

/** Who keeps a door that all players go to. Each looks like himself, and like no player. */
export default [
  { id: 'xuanzhen', of: 'npc_laofuzi', name: '玄真道长', sculpt: abbot },
  { id: 'shenghuo', of: 'npc_laofuzi', name: '圣火祭司', sculpt: firePriest },
  { id: 'shouta', of: 'npc_laofuzi', name: '守塔道人', sculpt: towerKeeper },
  { id: 'fengmo', of: 'npc_laofuzi', name: '封魔长老', sculpt: sealingElder },
  { id: 'hushang', of: 'loutixiaderenqun_luren_nanren_03', name: '胡商阿罗', sculpt: desertTrader },
  { id: 'xiangu', of: 'jinv_jia', name: '聚灵仙姑', sculpt: fairy },
  { id: 'shoujiang', of: 'npc_weibing', name: '禁地守将', sculpt: general },
] satisfies Variant[];
