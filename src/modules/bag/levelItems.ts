// Items that become useful with a level. Reached as members of `Global.model.props`.

import { IfBetter } from '../../core/choosingEquipment';
import { Global } from '../../core/Global';
import { readEntries } from '../../core/helpers/goods';
import { PromptKind } from '../../core/quickUse';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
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
    if (kind === 'consumItem') return props.getPropCount(first) >= Number(second);
    return kind === 'consumBindMoney' && user.checkMoneyEnough(Number(first));
  });
}

/** Offers the pills of the bag whose level the player has just reached. */
export function checkLvPillCanUse(previous: number, level: number) {
  const { props } = Global.model;
  for (const id of props.CHECK_LV_PILL_IDS) {
    const needed = props.getItemVoById(id)?.lv ?? 0;
    const pill = props.getItemByID(id);
    if (pill && needed > previous && needed <= level)
      UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.LEVEL_PILL, 0, 0, pill]);
  }
}

/** Offers the pieces that have waited in the bag for a level above that one. */
export function offerAfterLevel(previous: number) {
  const { props } = Global.model;
  for (const piece of props.bagEquipDic.values)
    if (props.equipVos[piece.id]?.lv > previous) props.isBetter(piece, IfBetter.OFFER);
}
