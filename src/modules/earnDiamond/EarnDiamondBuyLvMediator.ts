/*
 * Shows the page on which levels of the pass are bought. opened puts the amounts of the setting
 * payLvs into the list, and each row works out its own rewards, price and whether it can still be
 * bought. Both subscribed events run opened again, which reads everything anew from the model.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, label, list, view } from '../../kit/display/layout';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { payButton } from '../../ui/widgets/PayButton';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { passPage } from './EarnDiamondMainUI';
import { asItems } from './passTexts';
import { BUY_LEVELS } from './terms';

const TEXT_RISE = 3598;
const row = { width: passPage.width, height: 134 } as const;

const EarnDiamondLevelAwardItemUI = view(
  'ui.modules.EarnDiamond.EarnDiamondLevelAwardItemUI',
  box(row, [
    image({ skin: 'Common/row.png', ...row }),
    label({ name: 'htm_lv', ...text.heading, x: gap.wide, y: gap.edge }),
    rewardRow({ name: 'list_award', x: gap.wide, y: 54, width: 520, align: 'left' }),
    payButton({ name: 'btn_num', right: gap.wide, centerY: 0 }),
  ]),
);

/** So many levels for sale, and what they bring. */
class EarnDiamondByLvRender extends EarnDiamondLevelAwardItemUI {
  private _levels: number | undefined;

  get dataSource(): number | undefined {
    return this._levels;
  }
  set dataSource(levels: number | undefined) {
    this._levels = levels;
    // A row without an amount, or with 0, is hidden and keeps its old contents.
    this.visible = !!levels;
    if (!levels) return;
    const { earnDiamond, user } = Global.model;
    this.htm_lv.text = Lang.get(TEXT_RISE, levels);
    // The preview counts from the present level, so the same amount brings other rewards after a
    // rise: at level 12, ten levels cover 13 to 22.
    this.list_award.showItems(asItems(earnDiamond.getPreviewRewardByLv(levels)));
    // The key joins the kind of purchase and the amount, so each amount needs its own entry;
    // without one, 0 is passed on.
    this.btn_num.show(user.topUpVoDic[`${BUY_LEVELS}-${levels}`]?.index ?? 0);
    // An amount that would go past the last level is closed: at level 2 of 5, three levels can be
    // bought and four can't.
    if (!earnDiamond.mayBuy(levels)) this.btn_num.close('超出上限');
  }
}

const EarnDiamondLevelAwardUI = view(
  'ui.modules.EarnDiamond.EarnDiamondLevelAwardUI',
  box(passPage, [
    list({ name: 'list_buylv', cell: EarnDiamondByLvRender, ...passPage, spaceY: gap.item }),
    emptyNote({ name: 'img_top', text: '战令已满级，无需再买等级' }),
  ]),
);

export class EarnDiamondBuyLvMediator extends UIBase<InstanceType<typeof EarnDiamondLevelAwardUI>> {
  override get mdrName() {
    return 'EarnDiamondBuyLvMediator';
  }

  protected override initMdr() {
    this._view = new EarnDiamondLevelAwardUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZHANLING_TASK, this.opened);
    this.subscribe(EventEnum.ZHANLING_BASE_INFO, this.opened);
  }

  protected override opened() {
    const { earnDiamond } = Global.model;
    // At the top the list is emptied and the note takes its place.
    this._view.list_buylv.array = earnDiamond.isAtTop ? [] : earnDiamond.setting('payLvs');
    this._view.img_top.showIf(earnDiamond.isAtTop);
  }
}
