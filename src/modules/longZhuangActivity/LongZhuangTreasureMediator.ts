/*
 * Shows the prizes of the activity's first sub: the leading ones large in a vault, the others in a
 * row beside it, above a button that follows the page's link. Both parts are cut from the same
 * `awardPars` at each update, so the order of that list decides which prizes are shown large.
 */
import { readItems } from '../../core/helpers/goods';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { activityBody, activityHead } from '../../ui/activity/activityLayout';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import { Showpiece } from '../../ui/cells/Showpiece';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

/**
 * How many prizes go to the vault. It has to match the number of showpieces: of five prizes, 0 and
 * 1 stand in the vault and 2 to 4 in the row.
 */
const LEADING = 2;
const vault = { ...activityBody, width: 560 } as const;
/**
 * Starts one item gap to the right of the vault and takes the rest of the page's width.
 */
const rest = { ...activityBody, x: vault.width + gap.item, width: pageSize.width - vault.width - gap.item };

const CarnivalTreasureUI = view(
  'ui.modules.LongZhuangActivity.CarnivalTreasureUI',
  box(pageSize, [
    ...activityHead('bigImage/LongZhuangActivity/treasure.png'),
    box(vault, [
      image({ skin: 'bigImage/LongZhuangActivity/vault.jpg', width: vault.width, height: vault.height }),
      label({ ...text.title, text: '镇库之宝', centerX: 0, y: gap.wide }),
      embed(Showpiece, { name: 'first', x: 50, y: 100, scale: 1.5 }),
      embed(Showpiece, { name: 'second', x: 285, y: 100, scale: 1.5 }),
    ]),
    box(rest, [
      image({ skin: 'Common/panel.png', width: rest.width, height: rest.height }),
      image({ skin: 'Common/band.png', centerX: 0, y: gap.wide }),
      label({ ...text.heading, text: '更多珍宝', centerX: 0, y: gap.wide + 3 }),
      rewardRow({ name: 'list_item', y: 96, width: rest.width, names: true }),
      mainButton({ name: 'btn_go', label: '前 往', centerX: 0, bottom: gap.wide }),
    ]),
  ]),
);

export class LongZhuangTreasureMediator extends ActivityPage<InstanceType<typeof CarnivalTreasureUI>> {
  override get mdrName() {
    return 'LongZhuangTreasureMediator';
  }

  protected override initMdr() {
    this._view = new CarnivalTreasureUI();
    this._view.btn_go.on('click', this, () => this.followLink());
  }

  protected onUpDateInfo() {
    // Without a first sub there are no prizes, and the row is emptied as well.
    const prizes = this.firstSub?.subData.awardPars ?? [];
    [this._view.first, this._view.second].forEach((piece, i) => {
      const { id, count } = readItems(prizes[i]?.[0] ?? '', prizes[i]?.[1]);
      // A showpiece without an item is hidden, not cleared, and `show` is called with a real id
      // only.
      piece.visible = !!id;
      if (id) piece.show(id, count);
    });
    this._view.list_item.showItems(prizes.slice(LEADING));
  }
}
