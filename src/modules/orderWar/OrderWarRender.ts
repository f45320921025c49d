/*
 * Draws one column of the ladder, with the normal rewards above the high ones and a single button
 * below. The list hands a row to the `dataSource` setter, which looks up the state of both tracks
 * in the model and sets button, stamps and items. A click sends the level to the server; the
 * column does not change itself but waits for the list to be filled again.
 */
import { TEXT_LEVEL } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, view } from '../../kit/display/layout';
import { fontSize, gap } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { column, columnHead, trackRewards, trackStamp } from './look';
import type { OrderWarVo } from './tables';
import { LevelState } from './terms';

export const levelText = (lv: number) => `${lv}${Lang.get(TEXT_LEVEL)}`;

const track = { skin: 'Common/row.png', x: 4, width: column.width - 8, height: column.track } as const;

export const OrderWarRenderUI = view(
  'ui.modules.OrderWar.OrderWarRenderUI',
  box({ width: column.width, height: column.height }, [
    image({ name: 'img_panel', skin: 'Common/panel.png', width: column.width }),
    columnHead('lvTxt'),
    image({ ...track, y: column.normal }),
    image({ ...track, skin: 'Common/rowLight.png', y: column.high }),
    trackRewards('itemList', column.normal),
    trackRewards('itemHighList', column.high),
    trackStamp('isHas', column.normal),
    trackStamp('isHighHas', column.high),
    mainButton({
      name: 'getBtn',
      singleClick: true,
      label: '领取',
      labelSize: fontSize.body,
      centerX: 0,
      y: 370,
      width: 112,
      height: gap.thumb,
    }),
  ]),
);

/** A level of the ladder. */
export class OrderWarRender extends OrderWarRenderUI {
  private _row: OrderWarVo | undefined;

  constructor() {
    super();
    this.getBtn.on('click', this, this.claim);
  }

  get dataSource(): OrderWarVo | undefined {
    return this._row;
  }
  set dataSource(row: OrderWarVo | undefined) {
    // Kept for `claim`, which may come long after the row was set.
    this._row = row;
    // A cell without a row is hidden rather than emptied.
    this.visible = !!row;
    if (!row) return;
    // Both getters build a new array at each reading, so they are read once here.
    const { status, highStatus } = Global.model.orderWar;
    // The tracks count from 0: level 1 stands at position 0.
    const [normal, high] = [status[row.lv - 1], highStatus[row.lv - 1]];
    this.lvTxt.text = levelText(row.lv);
    // One button serves both tracks and stays as long as either has something to claim.
    this.getBtn.visible = normal === LevelState.CLAIMABLE || high === LevelState.CLAIMABLE;
    // Without a button, nothing stands below the tracks.
    this.img_panel.height = this.getBtn.visible ? column.height : column.high + column.track + gap.tight;
    this.isHas.visible = normal === LevelState.CLAIMED;
    this.isHighHas.visible = high === LevelState.CLAIMED;
    this.itemList.showItems(row.awardArr);
    this.itemHighList.showItems(row.heightAwardArr);
  }

  private claim() {
    // The request names the level but no track.
    if (this._row) Global.model.orderWarProxy.sendGetReward(false, this._row.lv);
  }
}
