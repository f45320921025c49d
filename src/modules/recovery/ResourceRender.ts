/*
 * Draws one activity as a row of the list. Setting dataSource fills every changing part from the
 * Recovery, and the button hands that same object to ResourceTipsMediator. Since a row can be
 * given another Recovery later, the setter writes both outcomes of each choice and leaves nothing
 * over from the one before.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { AppModule } from '../../ui/AppModule';
import { color, gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { setInviting } from '../../ui/widgets/setInviting';
import type { Recovery } from './Recovery';
import { ResourceTipsMediator } from './ResourceTipsMediator';

const size = { width: 775, height: 104 } as const;

const ResourceItemUI = view(
  'ui.modules.Daily.ResourceItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    label({ name: 'img_task', ...text.heading, x: gap.wide, y: 20 }),
    label({ ...text.caption, text: '已找回次数：', x: gap.wide, y: 62 }),
    label({ name: 'lb_num', ...text.value, x: 144, y: 62 }),
    rewardRow({ name: 'list_award', x: 210, y: 21, width: 210, align: 'left' }),
    priced(
      { name: 'box_go', right: gap.edge, centerY: 0 },
      { name: 'lal_diamond' },
      sideButton({ name: 'btn_go', width: 140, height: 48 }),
    ),
    image({ name: 'img_yizhuihui', skin: 'Daily/yzh.png', right: 32, centerY: 0 }),
  ]),
);

/** An activity whose rewards can be bought back. */
export class ResourceRender extends ResourceItemUI {
  private _recovery: Recovery | undefined;

  constructor() {
    super();
    // Bound once for the life of the row. It reads the recovery at the click, and so opens the one
    // now shown.
    this.btn_go.on('click', this, () => {
      if (this._recovery) AppModule.getInstance().showView(ResourceTipsMediator, this._recovery);
    });
  }

  get dataSource(): Recovery | undefined {
    return this._recovery;
  }
  set dataSource(recovery: Recovery | undefined) {
    this._recovery = recovery;
    // A row without data is hidden, and its parts keep their old content unseen.
    this.visible = !!recovery;
    if (!recovery) return;
    const { left, total, isExtra } = recovery;
    this.img_task.text = recovery.resource.name;
    // Counts what has been used: with 1 left of 3 it reads 2/3.
    this.lb_num.text = `${total - left}/${total}`;
    this.lb_num.color = left ? color.enough : color.short;
    this.list_award.show(recovery.rewardKinds, recovery.rewardParams);
    this.lal_diamond.show(recovery.costKind, recovery.price);
    this.btn_go.skin = `Common/${isExtra ? 'btn_yellow' : 'btn_blue'}.png`;
    this.btn_go.label = isExtra ? '额外找回' : '找回奖励';
    // With nothing left, the priced button gives way to the stamp set below.
    this.box_go.visible = left > 0;
    // Only normal recoveries that he can pay for invite. Whether he can is read from the price,
    // which must therefore have been shown first.
    setInviting(this.btn_go, left > 0 && !isExtra && this.lal_diamond.isEnough);
    this.img_yizhuihui.visible = !left;
  }
}
