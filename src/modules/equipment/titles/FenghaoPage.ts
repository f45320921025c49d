/*
 * Draws a title page from a level and a wearer, both supplied by the subclass. The level picks the
 * current row and the one after it; at the top a single middle column replaces the pair. The
 * wearer's job decides which picture of a title is shown. `initMdr` has to build the view before
 * `updateView` fills it, and calling `updateView` again replaces the attribute lines and the list.
 */
import { PropertyType } from '../../../core/attributes/PropertyType';
import { ColorUtils } from '../../../core/ColorUtils';
import { Global } from '../../../core/Global';
import { Path } from '../../../core/helpers/Path';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { Lang } from '../../../core/Lang';
import { powerOf } from '../../../core/tables/derived';
import type { Image } from '../../../kit/display/Image';
import type { Label } from '../../../kit/display/Label';
import type { Node } from '../../../kit/display/Node';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { UIBase } from '../../../ui/UIBase';
import type { Wearer } from '../../../ui/Wearer';
import { PowerClip } from '../../../ui/widgets/PowerClip';
import type { FenghaoLvVo } from '../tables';
import { AttributeItemRender1 } from './AttributeItemRender1';
import { FenghaoUI } from './FenghaoUI';

const { EFFECT_DROP_RATE } = PropertyType;
const TIP_RULES = 137;
const TEXT_LEVEL = 3572;
const TEXT_OWN_LEVEL = 3729;
/**
 * Distance between attribute lines: they stand at y 0, 25, 50 and so on.
 */
const LINE = 25;
/** The held title stands no lower than so many rows down the list. */
const ROWS_ABOVE = 7;

/**
 * Level 0 bypasses the conversion and stays a plain 0.
 */
const numeral = (lv: number) => (lv ? StringUtils.convertNumToCHN(lv) : 0);

/** Somebody's title, the next one, and the list of all. */
export abstract class FenghaoPage extends UIBase<InstanceType<typeof FenghaoUI>> {
  /**
   * Its vocation chooses the title pictures, in the columns as well as in the list.
   */
  protected abstract readonly wearer: Wearer;
  private _power!: PowerClip;

  /** -1 while it is not known. */
  protected abstract get fenghaoLv(): number;

  protected get isMax(): boolean {
    return this.fenghaoLv >= Global.model.equipment.maxFenghaoLv;
  }

  protected override initMdr() {
    // A subclass that extends this must call it first, as `_view` doesn't exist before.
    const { box_power, btn_detailed } = (this._view = new FenghaoUI());
    this._power = new PowerClip(box_power);
    new HelpNotesHandle(btn_detailed, TIP_RULES);
  }

  protected updateView() {
    const { _view: ui, fenghaoLv: lv, isMax } = this;
    const { equipment: model } = Global.model;
    const now = model.getFenghaoLv(lv);
    const next = isMax ? undefined : model.getFenghaoLv(lv + 1);
    // Either the middle column or the pair with its arrow is visible, never both, since they
    // overlap. Without a row for the level all of them are hidden.
    ui.lb_last.visible = ui.box_nowatt1.visible = !!now && isMax;
    ui.box_nowatt.visible = ui.img_arrow.visible = ui.box_nextatt.visible = !!now && !isMax;
    // Drawn before the early return, so the list of titles appears even while there is no current
    // row.
    this.showRank();
    if (!now) return;
    this._power.value = powerOf(now.propertys);
    // The rate is a fraction, rounded to two decimals of a percent: 0.0525 becomes 525 and then
    // 5.25%. A title without this attribute shows 0%.
    ui.lb_effectDropRate.text = `${Math.round((now.propertyObj[EFFECT_DROP_RATE] ?? 0) * 10_000) / 100}%`;
    ui.lb_lv.text = Lang.get(TEXT_OWN_LEVEL, numeral(lv));
    if (isMax) this.showTitle(now, [ui.lb_lastlv, ui.box_title2, ui.box_att2], ColorUtils.WHITE_TEXT);
    else this.showTitle(now, [ui.lb_nowlv, ui.box_title0, ui.box_att0], ColorUtils.WHITE_TEXT);
    if (next) this.showTitle(next, [ui.lb_nextlv, ui.box_title1, ui.box_att1], ColorUtils.Color_30c10f);
  }

  private showTitle(title: FenghaoLvVo, [level, picture, lines]: [Label, Node, Node], valueColor: string) {
    // The row of level 0 gets no level text.
    level.text = title.lv ? Lang.get(TEXT_LEVEL, numeral(title.lv)) : '';
    (picture.getChildByName('title_img') as Image).skin = Path.getFengHaoPath(
      title.getTitleUrlByJob(this.wearer.vocation),
    );
    // Lines of the previous drawing would otherwise stay beneath the new ones.
    lines.destroyChildren();
    title.mergePropertys.forEach((attribute, i) => {
      const line = lines.addChild(new AttributeItemRender1());
      line.y = i * LINE;
      line.dataSource = attribute;
      // The drop rate stands out in one colour for name and value; the others take `valueColor`
      // for the value, which sets the next title apart from the current one.
      if (attribute.key === EFFECT_DROP_RATE) line.setLabelColor(ColorUtils.Color_fbcf31);
      else line.setLabelColor(ColorUtils.DARKYELLOW_TEXT, valueColor);
    });
  }

  private showRank() {
    const { list_level: list } = this._view;
    // Level 0 is no title to list, so list positions and levels differ by one where the levels run
    // without gaps.
    const titles = Object.values(Global.model.equipment.fenghaoLvs).filter(({ lv }) => lv > 0);
    // Set at each drawing, because it holds on to the `titles` made just above.
    list.renderHandler = (cell, i) =>
      cell.show(titles[i], this.wearer.vocation, titles[i].lv === this.fenghaoLv);
    list.array = titles;
    // With levels from 1 in order, level 12 scrolls to index 5, which is level 6, and so stands
    // seventh from the top. Levels up to 7, and -1, start at the top.
    list.scrollTo(Math.max(this.fenghaoLv - ROWS_ABOVE, 0));
  }
}
