/*
 * Shows the legend pieces of one rebirth level, with the attributes, cost and suits of the
 * selected one, and sends its activation or raise. Opening asks the server for the pieces;
 * LegendProxy writes the answer into the model and fires LEGEND_EQUIP, whereupon `onInfo` picks a
 * level if none is chosen. From there control runs through `selectLevel` and `redraw` to
 * `drawPiece`. `_level` guards this path: while it is undefined, `redraw` does nothing. The click
 * handlers act on the piece that `drawPiece` stored last.
 */
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { UiModel } from '../../ui/UiModel';
import { zoomOf } from '../../ui/widgets/modelScale';
import { LegendEquipUI } from './LegendEquipUI';
import type { LegendAttribute, LegendEquipVo } from './LegendEquipVo';
import { LegendProxy } from './LegendProxy';
import { LegendEquipSuitTypeEnum, SLOT_BASE } from './terms';

const TEXT_COST = 3116;
const TEXT_WAYS = 3284;
/** Degrees. */
const TILT = 10;

const model = () => Global.model.legendEquip;

/** The equipment window's tab of the legend pieces. */
export class LegendEquipMediator extends UIBase<InstanceType<typeof LegendEquipUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Legend.atlas`];
  /** The rebirth level; none until the server has answered. */
  private _level: number | undefined;
  /**
   * Set by `drawPiece`; the handlers for paying, the link and the suits do nothing while it is
   * undefined.
   */
  private _legendVo: LegendEquipVo | undefined;
  /**
   * The rows behind `list_attribute`, which its render handler looks up by index.
   */
  private _attributes: readonly LegendAttribute[] = [];
  /** The row that was drawn last, to tell a piece that has risen. */
  private _drawn: { piece: LegendEquipVo; rank: number } | undefined;

  override get mdrName() {
    return 'LegendEquipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new LegendEquipUI());
    const { ALL, LEFT, RIGHT } = LegendEquipSuitTypeEnum;
    ui.d3dBox.tilt = TILT;
    ui.list_zs.onPick = (level) => this.selectLevel(level);
    ui.list.selectHandler = () => this.drawPiece();
    ui.list_attribute.renderHandler = ({ lb_key, lb_value, lb_add }, index) => {
      const { key, value, add } = this._attributes[index];
      lb_key.text = AttributeModel.instance.getAttName(key);
      lb_value.text = AttributeModel.instance.getAttValueByType(key, value);
      lb_add.text = add === undefined ? '' : `+${AttributeModel.instance.getAttValueByType(key, add)}`;
    };
    // Sends level and slot but no step, and changes nothing here: the new step comes with the
    // server's answer.
    ui.upSp.onPay = () =>
      this._legendVo && LegendProxy.ins.send1952(this._legendVo.zsLv, this._legendVo.equipPos);
    ui.btn_link.on('click', this, this.followLink);
    ui.img_skill.on('click', this, () => this.showSuit(ALL));
    ui.img_suit1.on('click', this, () => this.showSuit(LEFT));
    ui.img_suit2.on('click', this, () => this.showSuit(RIGHT));
  }

  protected override registerN() {
    this.subscribe(EventEnum.LEGEND_EQUIP, this.onInfo);
    // `isEnough` is worked out anew at each read, so a redraw is enough to bring cost and red
    // marks up to date.
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
  }

  protected override opened() {
    // The first branch keeps the level and selection of last time. The second forgets them, so the
    // answer to `send1950` selects a level anew.
    if (isFilledAnew()) this.redraw();
    else this.clear();
    LegendProxy.ins.send1950();
  }

  private clear() {
    this._level = this._legendVo = this._drawn = undefined;
    this._view.box_piece.visible = this._view.note_none.visible = false;
    this._view.d3dBox.clear();
    this._view.list_zs.show(-1);
  }

  private onInfo() {
    // Later answers, such as the one to a raise, keep the level that is on show.
    if (this._level !== undefined) return this.redraw();
    // Levels count from 0, so at `zhuanshengLv` 2 this gives 0, 1 and 2.
    const levels = Array.from({ length: Global.model.user.userData!.zhuanshengLv + 1 }, (_, level) => level);
    this.selectLevel(model().suggest(...levels)?.zsLv ?? 0);
  }

  private selectLevel(level: number) {
    const { list } = this._view;
    const pieces = model().getCurZsLegendEquip(level);
    const suggested = model().suggest(level);
    // Must precede the changes to the list, whose select handler draws the piece by `_level`.
    this._level = level;
    list.array = pieces;
    list.selectedIndex = suggested ? pieces.indexOf(suggested) : 0;
    this.redraw();
  }

  private redraw() {
    if (this._level === undefined) return;
    const { list_zs, list } = this._view;
    list_zs.show(this._level, { isRed: (level) => !!model().suggest(level) });
    // Pieces change in place while the array stays the same, so the cells have to be told to draw
    // again.
    list.refresh();
    this.drawPiece();
  }

  private drawPiece() {
    const ui = this._view;
    // Indexes a list sorted by slot just like the one given to `list`. Level -1 has no pieces and
    // leads to the empty note.
    const piece = (this._legendVo = model().getCurZsLegendEquip(this._level ?? -1)[ui.list.selectedIndex]);
    ui.box_piece.visible = !!piece;
    ui.note_none.showIf(!piece);
    if (!piece) return ui.d3dBox.clear();
    ui.box_power.value = piece.curPower;
    // Slot 201 takes picture 1.png.
    ui.nameImg.skin = `${Global.uiModulesPath}Equipment/Legend/name/${piece.equipPos - SLOT_BASE}.png`;
    ui.list_attribute.array = this._attributes = AttributeModel.instance.filterShowInPanel(
      piece.mergePropertys,
    );
    ui.d3dBox.zoom = zoomOf(piece.baseData.scale);
    ui.d3dBox.showRole(piece.baseData.model);
    this.drawAction(piece);
    this.celebrate(piece);
  }

  private drawAction({ isMax, isAcitive, isEnough, baseData, targetData }: LegendEquipVo) {
    const ui = this._view;
    ui.hasMax.visible = isMax;
    // An inactive piece that can't be paid for shows where to get it. An active one keeps the cost
    // row even when the cost isn't met.
    ui.box_link.visible = !isMax && !isAcitive && !isEnough;
    ui.upSp.visible = !isMax && !ui.box_link.visible;
    ui.img_active.visible = !isMax;
    ui.img_active.text = ui.box_link.visible ? Lang.get(TEXT_WAYS) : Lang.get(TEXT_COST).slice(0, -1);
    ui.lb_link.text = baseData.getLinkStr(true);
    ui.upSp.label = isAcitive ? '升 级' : '激 活';
    ui.upSp.show(targetData.costTypeArr, targetData.costValueArr);
  }

  private celebrate(piece: LegendEquipVo) {
    const rank = piece.isAcitive ? piece.quality : 0;
    // The piece object is the same before and after a raise, so its former rank is kept beside it.
    // Activation goes from 0 to 3 and a raise from 3 to 4, say; both show stars, while selecting
    // another piece doesn't.
    if (this._drawn?.piece === piece && rank > this._drawn.rank)
      UIHelper.showEffectStar(this._view.d3dBox, 1);
    this._drawn = { piece, rank };
  }

  private followLink() {
    const row = this._legendVo?.baseData;
    if (row) Global.model.assist.toLink(Number(row.links), true, row.linkParams.split(','));
  }

  private showSuit(type: number) {
    if (this._legendVo) Global.model.legendEquip.showLegendEquipSuitTip(this._legendVo.zsLv, type);
  }
}
