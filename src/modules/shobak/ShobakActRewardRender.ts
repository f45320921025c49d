import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { setInviting } from '../../ui/widgets/setInviting';
import { rewardNames } from './rewardNames';
import { refusalOf } from './terms';

const size = { width: pageSize.width, height: 124 } as const;

export interface SiegeRewardEntry {
  /** A `SiegeReward`. */
  readonly index: number;
  readonly data: string;
  /** It can be claimed. */
  readonly status: boolean;
  readonly isClaimed: boolean;
}

export const SiegeHegemonyItemUI = view(
  'ui.modules.ShobakShow.SiegeHegemonyItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'img_icon', x: gap.edge, y: 7, width: 110, height: 110 }),
    label({ name: 'lb_name', ...text.title, x: 144, y: 46 }),
    rewardRow({ name: 'list_award', x: 340, y: 22, width: 480, align: 'left', names: true }),
    mainButton({ name: 'btn_get', singleClick: true, label: '领 取', right: gap.wide, centerY: 0 }),
    image({ name: 'img_claimed', skin: 'Common/labelReceived.png', right: gap.wide, centerY: 0 }),
  ]),
);

export class ShobakActRewardRender extends SiegeHegemonyItemUI {
  private _entry: SiegeRewardEntry | undefined;

  constructor() {
    super();
    this.btn_get.on('click', this, this.claim);
  }

  get dataSource(): SiegeRewardEntry | undefined {
    return this._entry;
  }
  set dataSource(entry: SiegeRewardEntry | undefined) {
    this._entry = entry;
    this.visible = !!entry;
    if (!entry) return;
    this.img_icon.skin = `${Global.uiModulesPath}openactivity/RewardIcon0${entry.index}.png`;
    this.lb_name.text = rewardNames[entry.index - 1];
    this.list_award.showItems(entry.data);
    this.btn_get.visible = !entry.isClaimed;
    this.img_claimed.visible = entry.isClaimed;
    // Only grey: a click still tells who may claim it.
    this.btn_get.gray = !entry.status;
    setInviting(this.btn_get, entry.status);
  }

  private claim() {
    if (!this._entry) return;
    const { shobakProxy, tips } = Global.model;
    const { index, status } = this._entry;
    if (!status) return tips.showTip(refusalOf(index));
    shobakProxy.SandCityRewardRqst(index);
    shobakProxy.SandCityRewardInfoRqst();
  }
}
