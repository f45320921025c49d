/*
 * Describes the lasting bonus of the VIP level, which holds while the level is above 0 and within
 * the table's highest.
 */
import { Global } from '../../core/Global';
import { merged } from '../../core/tables/derived';
import type { LastingBonus } from '../../ui/lastingBonuses';

export const vipBonus: LastingBonus = {
  holds: () => Global.model.vip.vipLv > 0 && Global.model.vip.vipLv <= Global.model.vip.getMaxLv(),
  level: () => Global.model.vip.vipLv,
  attributes: () => merged(Global.model.vip.curVipVo?.propertys ?? []),
};
