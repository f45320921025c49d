/*
 * Draws one line of a list of experience bonuses and reports a click on its button. The list hands
 * a bonus to the dataSource setter, which fills the labels and keeps the link; the click then
 * passes that link to whatever onGo holds.
 */
import { itemInfo } from '../../core/helpers/itemInfo';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import type { ExpBonus } from './ExpCopyModel';

export const bonusRow = { width: 480, height: 84 } as const;

const ExpBonusRowUI = view(
  'ui.modules.ExpCopyTrack.ExpBonusRowUI',
  box(bonusRow, [
    image({ skin: 'Common/row.png', ...bonusRow }),
    embed(PropsView, { name: 'prop', x: 12, y: 11 }),
    label({ name: 'lb_name', ...text.heading, x: 90, y: gap.edge }),
    label({ name: 'lb_rate', ...text.body, color: color.enough, x: 90, y: 48 }),
    mainButton({
      name: 'btn',
      label: '激 活',
      labelSize: fontSize.body,
      width: 116,
      height: 46,
      right: 12,
      centerY: 0,
    }),
    image({ name: 'img_yijihuo', skin: 'ExpTrail/yijihuo.png', right: 18, centerY: 0 }),
  ]),
);

export interface ShownBonus {
  readonly bonus: ExpBonus;
  readonly name: string;
  readonly itemId: string;
}

/** One source of more experience, and the way to it. */
export class ExpBonusRow extends ExpBonusRowUI {
  /**
   * Set from outside; while it is undefined, a click does nothing.
   */
  onGo: ((link: number) => void) | undefined;
  private _link = 0;

  constructor() {
    super();
    this.prop.hasName = this.prop.hasLock = false;
    // Both fields are read at the click and not here, so a row that is given another bonus leads
    // to the new link.
    this.btn.on('click', this, () => this.onGo?.(this._link));
  }

  set dataSource(shown: ShownBonus | undefined) {
    // Without data the row keeps what it showed before.
    if (!shown) return;
    const { bonus, name, itemId } = shown;
    this._link = bonus.link;
    this.prop.dataSource = itemInfo(itemId, 1);
    this.lb_name.text = name;
    this.lb_rate.text = `经验加成：${bonus.percent}%`;
    // The mark and the button share one place, so just one of them may be visible.
    this.img_yijihuo.visible = bonus.isActive();
    this.btn.visible = !bonus.isActive();
  }
}
