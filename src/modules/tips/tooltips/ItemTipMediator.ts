/*
 * Fills the shared tooltip of `PropTip` for items that are not equipment. The base calls `fill`
 * first, stacks the sections it returns, then asks `bagActions` for the buttons of a record in the
 * bag. A click comes back through `act`, whose result decides whether the tooltip stays open.
 */
import type { ItemInfo } from '#proto/item';
import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { TIP_LEVEL_TO_USE } from '../../../core/commonWords';
import { contributions } from '../../../core/contributions';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import type { ItemFacts } from '../../../core/items';
import { Lang } from '../../../core/Lang';
import { PropTypeEnum } from '../../../core/PropTypeEnum';
import type { ItemVo } from '../../../core/tables/ItemVo';
import { color } from '../../../ui/theme';
import { attributeText, inLines } from './attributeText';
import { ItemTips1UI } from './ItemTips1UI';
import { PropTip } from './PropTip';
import type { SectionText } from './TipSection';

const TEXT = { attributes: 2100, ways: 3691, description: 3732 };
const WAYS_PER_LINE = 2;

const { ITEM_TIP_SHIYONG: USE, ITEM_TIP_SALES: HAND_IN } = GameEnum;
const green = (words: string) => StringUtils.color(words, color.enough);

/** The tooltip of an item that is not equipment. */
export class ItemTipMediator extends PropTip<InstanceType<typeof ItemTips1UI>> {
  override get mdrName() {
    return 'ItemTipMediator';
  }

  protected override makeView() {
    return new ItemTips1UI();
  }

  protected override fill(template: ItemVo) {
    const ui = this._view;
    ui.lb_item.text = template.name;
    ui.lb_item.color = template.color;
    ui.lb_ins4.text = template.needLv;
    ui.lb_ins4.color = template.needLvColor;
    ui.box_power.visible = template.subType === PropTypeEnum.SKILL_SECRET;
    // The power is looked up only for skill secrets; for other items the box is hidden, so an old
    // number left in it does no harm.
    if (ui.box_power.visible) ui.fc_1.value = Global.model.skill.getSecretPower(template.id);
    // Split at line ends because `TipSection` joins its lines with `<br>`.
    const description = { title: Lang.get(TEXT.description), lines: template.des.split(/\r?\n/) };
    const facts = contributions.itemFacts?.[template.subType]?.(template) ?? {};
    // The order here is the order on screen. An undefined entry keeps its index and hides the
    // section reused at that place.
    return [uses(facts), attributes(facts.attributes ?? template.propertys), description, ways(template)];
  }

  protected override bagActions({ id, useMenus }: ItemVo): number[] {
    const actions = useMenus.map(Number);
    if (!Global.model.props.isSpareStone(id)) return actions;
    // A spare stone trades USE for HAND_IN at the same place, so [USE, x] becomes [HAND_IN, x];
    // without USE, [x] becomes [x, HAND_IN], one button higher.
    return actions.includes(USE)
      ? actions.map((one) => (one === USE ? HAND_IN : one))
      : [...actions, HAND_IN];
  }

  protected override act(action: number, record: ItemInfo, { lv, subType }: ItemVo): boolean {
    const { props, tips, user } = Global.model;
    // An item of level 50 held by a player of level 40 only brings up the tip and leaves the
    // tooltip open; at exactly 50 the action runs.
    if (action === USE && lv > user.lv) {
      tips.showTip(TIP_LEVEL_TO_USE, null, lv);
      return true;
    }
    props.runAction(action, record);
    // True keeps the tooltip open after this one kind is used; after other actions that ran,
    // `PropTip` hides it.
    return action === USE && subType === PropTypeEnum.FAMILY_ACCUSE;
  }
}

const uses = ({ uses: used }: ItemFacts): SectionText | undefined =>
  used && { lines: [Lang.get(used.text) + green(`${used.count}/${used.most}`)] };

function attributes(gives: NonNullable<ItemFacts['attributes']>): SectionText | undefined {
  const lines = AttributeModel.instance.mergeMaxMinPropertys(gives).map(attributeText);
  return lines.length ? { title: Lang.get(TEXT.attributes), lines } : undefined;
}

function ways({ way }: ItemVo): SectionText | undefined {
  const names = way.map((id) => green(Global.model.user.linkVos[id]?.name ?? ''));
  // Three ways at two per line give two lines. An id without a link still takes its place, as an
  // empty name.
  return way.length ? { title: Lang.get(TEXT.ways), lines: inLines(names, WAYS_PER_LINE) } : undefined;
}
