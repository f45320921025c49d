import type { ItemInfo } from '#proto/item';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { PropTypeEnum } from '../../../core/PropTypeEnum';
import type { ItemVo } from '../../../core/tables/ItemVo';
import { ItemTips1UI } from './ItemTips1UI';
import { PropTip } from './PropTip';

const TIP_DESTROY = 55;
const TIP_STORE_FULL = 188;
const TIP_LEVEL_TO_USE = 401;

const HEAD_END = 104;
const GAP = 10;

/** The tooltip of an item that is not equipment. */
export class ItemTipMediator extends PropTip<InstanceType<typeof ItemTips1UI>> {
  protected override readonly storeFullTip = TIP_STORE_FULL;

  override get mdrName() {
    return 'ItemTipMediator';
  }

  protected override makeView() {
    return new ItemTips1UI();
  }

  protected override fill(template: ItemVo): number {
    const ui = this._view;
    ui.lb_item.text = template.name;
    ui.lb_item.color = template.color;
    ui.lb_ins4.text = template.needLv;
    ui.lb_ins4.color = template.needLvColor;

    let y = this.showUses(template, HEAD_END + GAP);
    ui.desTitle.text = Lang.get(3732);
    ui.desTitle.y = y;
    ui.lb_txt.html = template.des;
    ui.lb_txt.y = y + ui.desTitle.height + 4;
    y = ui.lb_txt.y + ui.lb_txt.textHeight;
    return this.showWays(template.way, y + GAP);
  }

  /** How often the player has used a thing that can't be used for ever. */
  private showUses({ subType, id, useCountLife }: ItemVo, y: number): number {
    const { treasureMap, user, props } = Global.model;
    const { lb_use_item, lb_use, box_use } = this._view;
    let uses: [text: number, value: string] | undefined;
    if (subType === PropTypeEnum.WAREHOURSE) uses = [3509, `${user.userData!.bagExpandCard}/${useCountLife}`];
    else if (subType === PropTypeEnum.TREASURE_MAP && treasureMap && id !== props.SUPPER_TREASURE_MAP)
      uses = [3510, `${treasureMap.getRemindCount()}/${treasureMap.maxUse}`];
    box_use.visible = !!uses;
    if (!uses) return y;
    lb_use_item.text = Lang.get(uses[0]);
    lb_use.text = uses[1];
    lb_use.x = lb_use_item.textWidth;
    box_use.y = y;
    return y + box_use.height + GAP;
  }

  private showWays(links: readonly string[], y: number): number {
    const { img_line2, lb_getway, list_get1: list } = this._view;
    img_line2.visible = lb_getway.visible = list.visible = links.length > 0;
    if (!links.length) return y;
    img_line2.y = y;
    lb_getway.text = Lang.get(3691);
    lb_getway.y = y + GAP + 4;
    list.y = lb_getway.y + lb_getway.height + 2;
    list.renderHandler = (cell, index) =>
      (cell.lb_name.text = Global.model.user.linkVos[links[index]]?.name ?? '');
    list.array = links;
    return list.y + list.height;
  }

  // ---------------------------------------------------------------- what can be done

  protected override bagActions({ id, subType, useMenus }: ItemVo): number[] {
    const actions = useMenus.map(Number);
    if (subType !== PropTypeEnum.JINSHEN_STONE || !isSpent(id)) return actions;
    const { ITEM_TIP_SHIYONG: USE, ITEM_TIP_SALES: SELL } = GameEnum;
    return actions.includes(USE) ? actions.map((one) => (one === USE ? SELL : one)) : [...actions, SELL];
  }

  protected override act(action: number, record: ItemInfo, template: ItemVo): boolean | void {
    const { propsProxy, tips, user, props, assist } = Global.model;
    const link = Number(template.openLink[0]);
    switch (action) {
      case GameEnum.ITEM_TIP_SHIYONG:
        if (template.lv > user.lv) {
          tips.showTip(TIP_LEVEL_TO_USE, null, template.lv);
          return false;
        }
        return propsProxy.commonUseItem(record);
      case GameEnum.ITEM_TIP_PLSHIYONG:
        user.curLinkUsePropID = record.realId;
        user.userAllCount = props.getPropCount(record.id);
        return void assist.toLink(link, true, [record.id]);
      case GameEnum.ITEM_TIP_HECHENG:
        return void assist.toLink(link, true, [record.id]);
      case GameEnum.ITEM_TIP_SALES:
        return propsProxy.useProp(record);
      case GameEnum.ITEM_TIP_DIUQI:
        return propsProxy.sendDrop(record);
      case GameEnum.ITEM_TIP_XIAOHUI:
        return tips.showTip(TIP_DESTROY, (yes) => yes && propsProxy.sendDelete(record), template.name);
    }
  }
}

/** The first set that this stone has raised to its last level: the stone is of no more use. */
function isSpent(stone: string): boolean {
  return Global.model.props.goldEquipmentArr.some(
    ({ isOpen, nextLevel, levelData, lastLevel }) =>
      isOpen && !nextLevel && !levelData?.costValue && lastLevel?.costValues[0] === stone,
  );
}
