/*
 * Sells the gift packs of one event: a list of packs on the left, and the rewards, price and
 * button of the selected one on the right. Updates refill the list and selections change its
 * index, and both end in the same method, which redraws the detail from the current pack. A link
 * may ask for a certain pack through a place kept in the model, which is used once and then
 * cleared. Buying checks the bag and the price, asks for confirmation and then claims the pack.
 */
import { Global } from '../../core/Global';
import { box, image, label, list, view } from '../../kit/display/layout';
import { type ActivityChoice, ActivityPage } from '../../ui/activity/ActivityPage';
import { claimSub, isClaimable, isClaimed, isNeedless, type SubState } from '../../ui/activity/claims';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { NOT_NEEDED } from '../../ui/widgets/GoodsCell';
import { priced } from '../../ui/widgets/Price';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { setInviting } from '../../ui/widgets/setInviting';

const TIP_CONFIRM = 166;
const PACK = { width: 250, height: 110 } as const;
/**
 * The detail takes the width that the list and one gap leave over.
 */
const DETAIL = { x: PACK.width + gap.item, width: pageSize.width - PACK.width - gap.item } as const;

/** `place` is that of the picture's name in the pack's `titleIcon`. */
const pictureOf = (pack: SubState, folder: string, place: number, type = 'png') =>
  `${Global.uiModulesPath}GiftPackage/${folder}/${pack.subData.titleIcon.split(';')[place]}.${type}`;

const PackUI = view(
  'ui.modules.OpenActivity.DiscountGiftItemUI',
  box(PACK, [
    image({ name: 'img_gift', ...PACK }),
    box({ name: 'img_best', x: 2, y: 4 }, [
      image({ skin: 'Common/DiscountBg.png', width: 50, height: 26 }),
      label({ ...text.overlay, text: '超值', x: 3, height: 26, valign: 'middle' }),
    ]),
    image({ name: 'img_isreward', skin: 'Common/HasBuy.png', right: 6, y: 26 }),
    image({ name: 'selectBox', skin: 'Common/xuanzhong.png', left: 0, right: 0, top: 0, bottom: 0 }),
  ]),
);

/**
 * The list gives each cell its pack through dataSource. An undefined pack is ignored, so the cell
 * keeps its look.
 */
class PackCell extends PackUI {
  set dataSource(pack: SubState | undefined) {
    if (!pack) return;
    // The icon names are parted by semicolons: with "a;b;c" the list shows b from GiftPack, and
    // the detail shows c from its three folders.
    this.img_gift.skin = pictureOf(pack, 'GiftPack', 1);
    this.img_best.visible = pack.subData.isBest === 1;
    this.img_isreward.visible = isClaimed(pack);
  }
}

/**
 * The price with its button and the mark of a bought pack share the lower part of the panel, and
 * showPack shows just one of them.
 */
const DiscountGiftUI = view(
  'ui.modules.OpenActivity.DiscountGiftUI',
  box(pageSize, [
    list({
      name: 'list_activity',
      cell: PackCell,
      width: PACK.width,
      height: pageSize.height,
      repeatX: 1,
      spaceY: 7,
    }),
    box({ name: 'box_detail', ...DETAIL, height: pageSize.height }, [
      image({ name: 'img_stage', width: DETAIL.width, height: 370 }),
      image({ name: 'img_activityIcon', centerX: 0, y: 10, width: 280, height: 280 }),
      image({ name: 'img_text', centerX: 0, y: 284 }),
      image({ skin: 'Common/panel.png', y: 378, width: DETAIL.width, height: 202 }),
      rewardRow({ name: 'list_item', y: 392, width: DETAIL.width, names: true }),
      priced(
        { name: 'box_buy', centerX: 0, bottom: gap.edge },
        { name: 'lb_price2' },
        mainButton({ name: 'btn_award' }),
      ),
      image({ name: 'img_has', skin: 'Common/HasBuy.png', centerX: 0, y: 500 }),
    ]),
    emptyNote({ name: 'note', text: '暂时没有特惠礼包' }),
  ]),
);

/** Gift packs for gold: the rewards of one event, each bought by its claim. */
export class DiscountGiftMediator extends ActivityPage<InstanceType<typeof DiscountGiftUI>> {
  protected override readonly hearsOnlyOwn = true;

  override get mdrName() {
    return 'DiscountGiftMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new DiscountGiftUI());
    ui.list_activity.selectHandler = () => this.showPack();
    ui.btn_award.on('click', this, this.buy);
  }

  protected override initData(choice: ActivityChoice) {
    // Packs of an earlier opening are removed before the data of the new choice is set up.
    this._view.list_activity.array = [];
    super.initData(choice);
  }

  /** A state that follows a purchase leaves the choice where it is. */
  protected onUpDateInfo(mainId?: string) {
    const { newTehui } = Global.model;
    const { list_activity: packs, note } = this._view;
    packs.array = this.subs;
    note.showIf(!this.subs.length);
    // A first selection is made only by an update that names its event. Until then no pack is
    // current and the place a link asked for is kept.
    if (mainId && packs.selectedIndex < 0) {
      // A link for the third pack has left 2 here. The value −1, or a place beyond the packs,
      // finds nothing and selects the first.
      packs.selectedIndex = this.subs[newTehui.curSubType] ? newTehui.curSubType : 0;
      // Used up, so that the wish of a link does not decide a later selection.
      newTehui.curSubType = -1;
    }
    // Needed even when the index has not changed, because a purchase alters the state of the pack
    // already selected.
    this.showPack();
  }

  /**
   * Looked up anew on each read, so it follows both the selection and the latest states; it is
   * undefined while nothing is selected.
   */
  private get pack(): SubState | undefined {
    return this.subs[this._view.list_activity.selectedIndex];
  }

  private showPack() {
    const { _view: ui, pack } = this;
    // With no current pack the whole detail is hidden and its old contents are left alone.
    ui.box_detail.visible = !!pack;
    if (!pack) return;
    const { awardItems, otherparam, completeConditionPar } = pack.subData;
    ui.img_stage.skin = pictureOf(pack, 'Stage', 2, 'jpg');
    ui.img_activityIcon.skin = pictureOf(pack, 'RewardIcon', 2);
    ui.img_text.skin = pictureOf(pack, 'RewardFont', 2);
    ui.list_item.showItems(awardItems);
    ui.lb_price2.show('consumGold', Number(completeConditionPar), Number(otherparam));
    ui.box_buy.visible = !isClaimed(pack);
    // A claimable pack gets a live button and a needless one a disabled button with its own label.
    // A pack that is neither, and not yet bought, shows its price without a button.
    ui.btn_award.visible = isClaimable(pack) || isNeedless(pack);
    ui.btn_award.disabled = isNeedless(pack);
    ui.btn_award.label = isNeedless(pack) ? NOT_NEEDED : '购 买';
    setInviting(ui.btn_award, isClaimable(pack));
    ui.img_has.visible = isClaimed(pack);
  }

  private buy() {
    const { props, tips } = Global.model;
    const { pack } = this;
    // The checks run in order and stop at the first that fails. The price is checked on the
    // figures that showPack gave the widget last, so the detail must have been drawn for this
    // pack.
    if (!pack || !props.checkBagCellNum(pack.subData.awardItems) || !this._view.lb_price2.check()) return;
    // The pack is held from the moment of the click, so selecting another while the question is
    // open does not change what is bought. Any answer but yes claims nothing.
    tips.showTip(TIP_CONFIRM, (yes) => yes && claimSub(pack), pack.subData.completeConditionPar);
  }
}
