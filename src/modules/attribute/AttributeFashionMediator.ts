/*
 * Lists three visibility settings as rows with a tick box and flips the one whose row is clicked.
 * A click goes to the settings model and touches no tick itself. The ticks are read back from that
 * model when GAME_SET makes the page fill its list again, so the rows keep no state of their own.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { box, checkBox, image, label, list, view } from '../../kit/display/layout';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { pageOfPanel } from './AttributeMainUI';

const { keys, state } = SetType;
/**
 * The place in this array is the row's index, by which both handlers below find their setting. The
 * list's height is reckoned for three rows.
 */
const switches = [keys.FASHION_WEAPON_VISIBLE, keys.FASHION_CLOTH_VISIBLE, keys.FASHION_WING_VISIBLE];
const row = { width: pageOfPanel.width, height: 60 };

const AttributeFashionUI = view(
  'ui.modules.AttributeDisplay.AttributeFashionUI',
  box(pageOfPanel, [
    list({
      name: 'list_switch',
      cell: box(row, [
        image({ skin: 'Common/row.png', ...row }),
        label({ name: 'lb_name', ...text.value, x: gap.wide, height: row.height, valign: 'middle' }),
        checkBox({
          name: 'check',
          skin: 'Common/checkbox.png',
          right: gap.wide,
          centerY: 0,
          mouseEnabled: false,
        }),
      ]),
      width: row.width,
      height: 3 * (row.height + gap.item),
      repeatX: 1,
      spaceY: gap.item,
    }),
    label({
      ...text.hint,
      text: '隐藏只改变外观，属性不受影响',
      y: 216,
      width: row.width,
      align: 'center',
    }),
  ]),
);

/** Which parts of his fashion the player shows. A whole row is its switch. */
export class AttributeFashionMediator extends UIBase<InstanceType<typeof AttributeFashionUI>> {
  protected override initMdr() {
    const { settings } = Global.model;
    const { list_switch: rows } = (this._view = new AttributeFashionUI());
    rows.renderHandler = (cell, i) => {
      // A setting without an entry in the table leaves the name blank instead of failing.
      cell.lb_name.text = settings.SetVo[switches[i]]?.funDescribe ?? '';
      cell.check.selected = settings.isOn(switches[i]);
    };
    // Asks for the opposite of what the model holds now, not of what the box shows.
    rows.clickHandler = (_cell, i) =>
      settings.setting(switches[i], settings.isOn(switches[i]) ? state.off : state.on);
  }

  protected override registerN() {
    this.subscribe(EventEnum.GAME_SET, () => this.opened());
  }

  protected override opened() {
    // The array is the same one each time; it is assigned again so that the rows are drawn with
    // the current settings.
    this._view.list_switch.array = switches;
  }
}
