/*
 * Turns a privilege card into a lasting bonus whose state and attributes are looked up at each
 * call, so it can be built before the models exist.
 */
import { PropertyType } from '../../core/attributes/PropertyType';
import { Global } from '../../core/Global';
import type { LastingBonus } from '../../ui/lastingBonuses';

export function cardBonus(kind: 'GOLD' | 'SILVER' | 'COPPER'): LastingBonus {
  const type = () => Global.model.privilege.PRIVILEGE_TYPE[kind];
  return {
    holds: () => Global.model.privilege.getPrivilegeInfo(type()),
    attributes() {
      const row = Global.model.tabBase.tbPrivilegeList[type()];
      if (!row) return [];
      // The column holds ten-thousandths: 500 becomes 0.05.
      const experience = { key: PropertyType.EXP_RATE, value: row.addExp / 10000 };
      // Only gold adds experience; the spread leaves the table row's own array unchanged.
      return kind === 'GOLD' ? [...row.mergePropertys, experience] : row.mergePropertys;
    },
  };
}
