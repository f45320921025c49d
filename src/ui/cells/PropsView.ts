import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { Image } from '../../kit/display/Image';
import { Label } from '../../kit/display/Label';
import { isMade, showPart } from '../../kit/display/layout';
import { playCommonEffect, removeCommonEffect } from '../effects/commonEffects';
import { HongdianManager } from '../hongdian/HongdianManager';
import { fontSize } from '../theme';
import { fitText } from '../widgets/fitText';
import { isTemplate, type ItemSource, type ItemTemplate, showItemTip, templateOf } from './itemSource';
import { PropsBaseUI } from './PropsBaseUI';
import { qualityLooks } from './quality';

/** By so much the count stands higher over a name. */
const NUM_RISE = 6;

/**
 * The cell of an item: icon, quality, count and marks. It takes a template or a held record; nothing empties it. A
 * click shows the item's tooltip.
 */
export class PropsView extends PropsBaseUI {
  showTip = true;
  /** Marks equipment above the player's rebirth level. */
  showNotSp = true;
  /** The grade of equipment. */
  showPhase = true;
  private _source: ItemSource | undefined;
  private _template: ItemTemplate | undefined;
  private _num: number | undefined;
  private _hasNum = true;
  private _hasEffect = true;
  private _star = 0;
  private _superStar = false;
  private _effect = '';
  private _drawnStars = '0false';

  constructor() {
    super();
    this.html_num.y -= NUM_RISE;
    this.on('click', this, this.tipHandler);
  }

  get dataSource(): ItemSource | undefined {
    return this._source;
  }
  set dataSource(source: ItemSource | null | undefined) {
    this._source = source ?? undefined;
    this._template = source ? templateOf(source) : undefined;
    this._num = undefined;
    if (!source) this._star = 0;
    this.redraw();
  }

  get template(): ItemTemplate | undefined {
    return this._template;
  }

  /** The held record, unless the cell shows a mere template. */
  protected get record() {
    const source = this._source;
    return source && !isTemplate(source) ? source : undefined;
  }

  /** Shown above 1. A new item brings its own. */
  get num(): number {
    return this._num ?? this.record?.count ?? 0;
  }
  set num(value: number | string) {
    this._num = Number(value);
    this.drawNum();
  }

  /** Any text in place of the count. */
  showNumInfo(html: string) {
    this.html_num.html = html;
  }

  get hasNum() {
    return this._hasNum;
  }
  set hasNum(value: boolean) {
    this._hasNum = value;
    this.drawNum();
  }
  get hasName() {
    return this.lb_name.visible;
  }
  set hasName(value: boolean) {
    if (value !== this.hasName) this.html_num.y += value ? -NUM_RISE : NUM_RISE;
    this.lb_name.visible = value;
    this.drawName();
  }
  get hasBg() {
    return this.img_bg.visible;
  }
  set hasBg(value: boolean) {
    this.img_bg.visible = value;
  }
  get hasLock() {
    return isMade(this, 'img_lock') && this.img_lock.visible;
  }
  set hasLock(value: boolean) {
    showPart(this, 'img_lock', value);
  }
  get hasEffect() {
    return this._hasEffect;
  }
  set hasEffect(value: boolean) {
    this._hasEffect = value;
    this.drawQuality();
  }
  /** False lets clicks through to what lies below. */
  get canClick() {
    return this.mouseEnabled !== false;
  }
  set canClick(value: boolean) {
    this.mouseEnabled = value;
  }

  /** 0 for none. */
  get star() {
    return this._star;
  }
  set star(value: number) {
    this._star = this._source ? value : 0;
    this.drawStars();
  }
  get superStar() {
    return this._superStar;
  }
  set superStar(value: boolean) {
    this._superStar = value;
    this.drawStars();
  }

  /** Shows the tooltip, unless that is off or the cell is locked. */
  tipHandler() {
    if (!this.showTip || this.hasLock || !this._source) return;
    if (this.isFresh) {
      Global.model.props.updateBagItemHongdian(this.record!.realId, false);
      this.drawFresh();
    }
    showItemTip(this._source);
  }

  // ---------------------------------------------------------------- drawing

  protected redraw() {
    const { _template: template, record } = this;
    this.img_icon.skin = template?.icon ? Global.iconPath + template.icon : '';
    this.drawName();
    showPart(this, 'img_bind', !!record?.bind);
    showPart(this, 'img_limit', !!record?.dispearTime);
    showPart(this, 'sp_not', this.showNotSp && template instanceof EquipVo && this.isTooHigh(template));
    const flag = template instanceof ItemVo ? template.funFlags : 0;
    showPart(this, 'img_itemflag', flag > 0);
    if (flag) this.img_itemflag.skin = `Common/itemFlag${flag}.png`;
    this.drawQuality();
    this.drawPhase();
    this.drawNum();
    this.drawStars();
    this.drawFresh();
  }

  private drawName() {
    const { lb_name: label, _template: template } = this;
    if (!label.visible) return;
    label.color = template?.color ?? ColorUtils.WHITE_TEXT;
    // A book's brackets would take the room of its name.
    fitText(label, template?.name.replace(/^《(.+)》$/, '$1') ?? '', fontSize.small);
  }

  protected drawNum() {
    const { num } = this;
    // "116.5万" would hang out of the cell.
    const decimals = num < 1_000_000 ? 1 : 0;
    this.html_num.html =
      this._template && this._hasNum && num > 1 ? StringUtils.formatWanStr1(num, decimals) : '';
  }

  private isTooHigh({ rct }: EquipVo) {
    const userData = Global.model.user.userData;
    return !!userData && rct > userData.zhuanshengLv;
  }

  private drawQuality() {
    const { frame, effect } = qualityLooks[this._template?.quality ?? 0] ?? qualityLooks[0];
    this.img_color.skin = frame;
    const wanted = this._hasEffect ? effect : '';
    // A list draws its cells anew with every change: what plays goes on.
    if (wanted === this._effect) return;
    removeCommonEffect(this.box_effect, this._effect);
    this._effect = wanted;
    if (wanted) playCommonEffect(this.box_effect, wanted, 30, 30, { autoRemove: false });
  }

  private drawPhase() {
    const phase = this._template?.phase;
    const shown = this.showPhase && !!phase && phase !== '0';
    showPart(this, 'img_pahse', shown);
    showPart(this, 'txt_phase', shown);
    if (shown) this.txt_phase.text = typeof phase === 'number' ? `${phase}阶` : phase;
  }

  /** Up to three stars each for itself, more as one above their number: beside that of the grade they would be read as one. */
  private drawStars() {
    const { _star: star } = this;
    const look = `${star}${this._superStar}`;
    if (look === this._drawnStars) return;
    this._drawnStars = look;
    const { box_star: stars } = this;
    stars.destroyChildren();
    stars.visible = star > 0;
    if (!star) return;
    const skin = this._superStar ? 'Common/starBg03.png' : 'Common/starBg01.png';
    const add = (y: number) => stars.addChild(new Image().pos(0, y).size(14, 14) as Image);
    for (let i = 0; i < (star > 3 ? 1 : star); i++) add(i * 12).skin = skin;
    if (star <= 3) return;
    const number = stars.addChild(new Label());
    Object.assign(number, {
      text: star,
      x: 1,
      y: 12,
      fontSize: fontSize.small,
      color: ColorUtils.YELLOW_TEXT,
      stroke: 2,
    });
  }

  /** An item that can be used today and has not been looked at. */
  private get isFresh(): boolean {
    const { record, _template: template } = this;
    if (!record?.haveItemDayUse || !(template instanceof ItemVo) || template.needHd !== 1) return false;
    return Global.model.props.getBagItemHongdian(record.realId);
  }

  private drawFresh() {
    HongdianManager.instance.setHongdian(this, this.isFresh, 44, -2);
  }
}
