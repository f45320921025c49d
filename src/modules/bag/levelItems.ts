// Fragments that become useful with a level. Reached as members of `Global.model.props`.

import { Global } from '../../core/Global';
import { readEntries } from '../../core/helpers/goods';
import { fragmentRecipe } from './MixtureVo';

/** Whether level fragments can be mixed now. Unless it is a recheck: only when there are more, in a stack not offered yet. */
export function ExpFragment(isRecheck = false): boolean {
  const { props, user } = Global.model;
  const seen = props._count;
  props._count = props.getPropCount(props.LV_SUIPIAN);
  const stack = props.getItemByID(props.LV_SUIPIAN);
  if (!stack) return false;
  if (!isRecheck && (seen >= props._count || props.curItemRealIDS.has(stack.realId))) return false;
  const recipe = fragmentRecipe(user.lv, props);
  if (!recipe) return false;
  return readEntries(recipe.consumeitem, recipe.consumeiteminfo).every(({ kind, parts: [first, second] }) => {
    if (kind === 'consumItem') return props.checkItemEnough(first, Number(second));
    return kind === 'consumBindMoney' && user.checkMoneyEnough(Number(first));
  });
}
