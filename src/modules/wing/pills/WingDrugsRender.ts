/*
 * Draws one row of the pill dialog and handles its button. Setting dataSource fills the row from
 * the model and the item table; a click checks the same pill again and then shows a tip, offers a
 * purchase or sends the request. The count shown doesn't change on the click: it waits for the
 * server's reply, which updates the record.
 */
import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { TIP_MOST_TAKEN } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { merged } from '../../../core/tables/derived';
import { box, build, embed, image, label, view } from '../../../kit/display/layout';
import { PropsView } from '../../../ui/cells/PropsView';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { setInviting } from '../../../ui/widgets/setInviting';
import { valueText, MOST_LINES, shareText } from '../levelLines';
import type { PillCount } from '../WingUIVo';

export const PILL_ROW = { width: 430, height: 135 } as const;
const TEXT_EATEN = 3594;

const WingDrugsItemUI = view(
  'ui.modules.Equipment.WingDrugsItemUI',
  box(PILL_ROW, [
    image({ skin: 'Common/panel.png', ...PILL_ROW }),
    image({ name: 'img_bg', x: gap.item, y: gap.item }),
    label({ name: 'lb_name', ...text.heading, x: gap.edge, y: 12 }),
    label({ name: 'lb_use', ...text.body, right: gap.edge, y: 14 }),
    embed(PropsView, { name: 'box_icon', x: gap.edge, y: 54 }),
    mainButton({ name: 'btn_use', label: '服 用', right: gap.edge, y: 62, width: 120, height: 46 }),
  ]),
);

const small = { fontSize: fontSize.small } as const;
/**
 * Lines are 20 apart, so four of them start at 47, 67, 87 and 107 within the row's 135.
 */
const line = (place: number) =>
  box({ x: 98, y: 47 + place * 20 }, [
    label({ name: 'lb_what', ...text.caption, ...small }),
    label({ name: 'lb_value', ...text.value, ...small, x: 96 }),
  ]);

/** A kind of pill: how many were eaten and what they give, or what the first would. */
export class WingDrugsRender extends WingDrugsItemUI {
  /**
   * Made once for each row; dataSource just fills or hides them.
   */
  private readonly _lines = Array.from({ length: MOST_LINES }, (_, i) => this.addChild(build(line(i))));
  private _pill: PillCount | undefined;

  constructor() {
    super();
    const cell = this.box_icon;
    cell.hasName = cell.hasNum = cell.showTip = false;
    this.btn_use.on('click', this, this.eat);
  }

  set dataSource(pill: PillCount | undefined) {
    // Stored before the checks, so that an emptied row no longer eats the pill it had.
    this._pill = pill;
    if (!pill) return;
    const { wing, props } = Global.model;
    const { key, value: eaten } = pill;
    const item = props.getPropVoByID(key);
    if (!item) return;
    this.box_icon.dataSource = item;
    this.lb_name.text = item.name;
    // `||` and not `??`, as the colour of an unknown pill is an empty string.
    this.lb_name.color = wing.getColour(key) || color.text;
    this.img_bg.skin = wing.getBgSrc(key);
    this.lb_use.text = Lang.get(TEXT_EATEN, `${eaten}/${wing.getMaxNum(key)}`);
    // The cap belongs to the level reached, so a higher level can free the button again. A click
    // at the cap is still answered by `eat`, with a tip.
    this.btn_use.gray = eaten >= wing.getMaxNum(key);
    setInviting(this.btn_use, wing.canEat(key));

    const model = AttributeModel.instance;
    // With none eaten, 0 counts as 1 and the row previews the first pill; with 3 eaten it shows
    // what the three give together.
    const gives = merged(wing.getDanYaoAtt(key, eaten || 1));
    this._lines.forEach((one, i) => {
      // Attributes beyond MOST_LINES have no line and are left out.
      one.visible = i < gives.length;
      if (!one.visible) return;
      const { key, value } = gives[i];
      one.lb_what.text = model.getAttName(key);
      // The flag is a string in the table. A share of 0.125 reads as 12.5 percent; an attribute
      // without an entry is shown as a plain number.
      one.lb_value.text = model.attInfo[key]?.isInteger === '0' ? shareText(value) : valueText(value);
    });
  }

  private eat() {
    const { wing, wingProxy, props, tips } = Global.model;
    if (!this._pill) return;
    const { key, value: eaten } = this._pill;
    // The cap is checked before the bag, so nobody is offered a pill that couldn't be eaten.
    if (eaten >= wing.getMaxNum(key)) tips.showTip(TIP_MOST_TAKEN);
    else if (!props.getPropCount(key)) tips.showFastBuy(key);
    else wingProxy.sendEatDanInfo(key);
  }
}
