import { RewardStatusEnum } from '#proto/base';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { BUTTON } from '../../../ui/widgets/setInviting';
import { titledButton, whole } from '../look';
import type { TbFamilyShare } from '../tables';

const TEXT_THRESHOLD = 3874;

const FamilySharedEveryDayRenderUI = view(
  'ui.modules.Family.FamilySharedEveryDayRenderUI',
  box({ width: 594, height: 82 }, [
    image({ skin: 'Common/row.png', ...whole }),
    label({ name: 'des', ...text.value, x: gap.wide, centerY: 0 }),
    rewardRow({ name: 'list_item', x: 210, y: 10, width: 220, align: 'left' }),
    titledButton(
      { name: 'rewardBtn', ...BUTTON, right: gap.edge, centerY: 0 },
      'img_claim',
      'ButtonTitle/btnFont_lq.png',
    ),
    image({ name: 'hasImg', skin: 'Common/labelReceived.png', right: 40, centerY: 0 }),
  ]),
);

export class FamilyShareDayRender extends FamilySharedEveryDayRenderUI {
  private _row: TbFamilyShare | undefined;

  constructor() {
    super();
    this.rewardBtn.on('click', this, () => this._row && Global.model.familyProxy.send912(this._row.id));
  }

  set dataSource(row: TbFamilyShare | undefined) {
    this._row = row;
    if (!row) return;
    const state = row.rewardState(Global.model.family.curfamilyShareValue);
    this.des.text = Lang.get(TEXT_THRESHOLD, row.shareValue);
    this.list_item.show(row.rewardMagicArr, row.rewardParArr);
    this.hasImg.visible = state === RewardStatusEnum.RECEIVE;
    this.rewardBtn.visible = !this.hasImg.visible;
    this.rewardBtn.disabled = state === RewardStatusEnum.UNDERWAY;
  }
}
