/*
 * Supplies the attributes and the level of the lasting noble bonus from the model; level 0 grants
 * no attributes, whatever its row holds.
 */
import { Global } from '../../core/Global';
import { granting, type LastingBonus } from '../../ui/lastingBonuses';

export const nobleBonus: LastingBonus = {
  ...granting(() => {
    const { NobleLv, NobleConfigObj } = Global.model.noble;
    return NobleLv > 0 ? NobleConfigObj[NobleLv]?.propertys : undefined;
  }),
  level: () => Global.model.noble.NobleLv,
};
