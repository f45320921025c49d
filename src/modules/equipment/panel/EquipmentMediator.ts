/*
 * Fills a character page and answers its clicks for whichever `wearer` it has, so that a page for
 * somebody else need only override a few members. The chosen rebirth level and special set live in
 * fields, while the two switches keep their state in the visibility of the view's boxes. initMdr
 * has to run first, since it makes the view that the rest reads. After that, opened and several
 * events go through updateView, which refills the looks, the slots of the chosen level and what
 * the switches show at that moment.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { contributions } from '../../../core/contributions';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import type { Node } from '../../../kit/display/Node';
import type { PropsView } from '../../../ui/cells/PropsView';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { LentPanel } from '../../../ui/LentPanel';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { myself, type Wearer } from '../../../ui/Wearer';
import type { EquipSlot } from '../../../ui/widgets/EquipSlot';
import { PowerClip } from '../../../ui/widgets/PowerClip';
import { equipmentDots } from '../tables';
import { EquipmentUI, SUIT_MARK } from './EquipmentUI';
import { ordinarySuits, specialSets, type SuitKind, suitList } from './suitList';

const { DRAGON_EQUIP, BAIHU_EQUIP } = GameEnum;
const SET_TO_COME = '此套神装尚未现世';
const SWITCH_DOT = { fromRight: 25, y: -5 };

/** Of the player's own page and of another's, only one shows it. */
const beside = new LentPanel();

/** The character amid what he wears at each rebirth level; behind a switch, his special sets. */
export class EquipmentMediator extends UIBase<InstanceType<typeof EquipmentUI>> {
  /**
   * A subclass's value is assigned after the fields of this class, so an initialiser here that
   * read it would still get `myself`.
   */
  protected readonly wearer: Wearer = myself;
  protected _suitType: SuitKind = DRAGON_EQUIP;
  /**
   * Outlives a refill of the page; opened sets it anew only on a real opening.
   */
  private _curSelectZsLv = 0;
  private _power!: PowerClip;

  override get mdrName() {
    return 'EquipmentMediator';
  }

  /** The rebirth level whose pieces are seen first. */
  protected get firstLevel(): number {
    return this.wearer.zhuanshengLv;
  }

  /** The groups of which each rebirth level has its own. */
  private get rebirthGroups() {
    const { group_base, group_sheji, group_zhuxian } = this._view;
    return [group_base, group_sheji, group_zhuxian];
  }

  protected override initMdr() {
    const ui = (this._view = new EquipmentUI());
    const { assist, tips } = Global.model;
    this._power = new PowerClip(ui.box_power);
    ui.prop_foot.hasName = ui.prop_horse.hasName = false;
    ui.box_zsbtns.onPick = (level) => this.showEquipmentByZsIdx(level);
    // The view itself holds the state of the switch: the click passes the opposite of what is
    // visible now.
    ui.btn_changEquip.on('click', this, () => this.showBasic(!ui.box_basic.visible));
    // While the ordinary slots are visible the click leads to the special sets, otherwise back.
    ui.btn_special.on('click', this, () => this.showSpecial(ui.box_lattice.visible));
    ui.btn_suit.on('click', this, () => {
      const { outfit, isOther } = this.wearer;
      tips.norTips(ui.box_lattice.visible ? ordinarySuits(outfit) : this.getsuitid(), isOther);
    });
    ui.btn_fortifiers.on('click', this, () => assist.exeLink(GameEnum.OPEN, [UIEnum.FORTIFIERS]));
    ui.btn_changeguise.on('click', this, () => assist.exeLink(GameEnum.OPEN, [UIEnum.CHANGEGUISE]));
    ui.box_suit1.on('click', this, () => this.showSet(DRAGON_EQUIP));
    ui.box_suit2.on('click', this, () => this.showSet(BAIHU_EQUIP));
    for (const selector of [ui.box_suit3, ui.box_suit4, ui.box_suit5])
      selector.on('click', this, () => tips.showCommonTip(SET_TO_COME));
    // What follows lets the player fill his own slots and receive pieces; another's page gets none
    // of it.
    if (this.wearer.isOther) return;
    for (const group of [...this.rebirthGroups, ui.group_tejie, ui.group_dragon, ui.group_baihu])
      group.onPick = (slot) => {
        const { isEmpty, hasAddMark } = group.at(slot)!;
        // Only a slot that is empty and has no add mark is dealt with here.
        if (!isEmpty || hasAddMark) return;
        const isOfRebirth = this.rebirthGroups.includes(group);
        // Pieces of the rebirth groups are sought for the chosen level, the others for level 0. A
        // true result ends the click; otherwise the dragon group opens its window and the rest
        // show the notice.
        if (assist.seekPiece(slot, isOfRebirth ? this._curSelectZsLv : 0)) return;
        if (group === ui.group_dragon) assist.exeLink(GameEnum.OPEN, [UIEnum.DRAGONEQUIP, '1']);
        else tips.showCommonTip(SET_TO_COME);
      };
    for (const group of [...this.rebirthGroups, ui.group_tejie]) group.receiveFlights(this.mdrName);
    // Also a piece that lands after its flight gets its stars.
    for (const place of this.rebirthGroups.flatMap((group) => group.slots))
      place.cell.on('change', this, () => this.updateEquipStar(place));
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_POWER, this.updatePower);
    // Other containers report through the same event, and a change in them does not redraw the
    // page.
    this.subscribe(EventEnum.EQUIP_CHANGE, (container) => {
      if (container === ItemContainerTypeEnum.HeroEquip1) this.updateView();
    });
    this.subscribe(EventEnum.BAG_CHANGE, this.updateView);
    this.subscribe(EventEnum.EQUIPMEDIATOR_SHOW_HIDE_CHAR, (isShown) => {
      this._view.box_player.visible = isShown;
    });
    if (this.wearer.isOther) return;
    this.subscribe(EventEnum.UPDATE_MY_AVATAR, this.updateAvator);
    this.subscribe(EventEnum.CHANGE_ROLE_NAME, this.changeName);
    this.subscribe(EventEnum.UPDATE_LV, this.updateView);
    this.subscribe(EventEnum.UPSTAR_INFO, this.updateView);
    this.subscribe(EventEnum.NOTICE_OPERATE, this.redPoint);
  }

  protected override opened() {
    // On a refill the level, the switches and the chosen set stay as the player left them.
    const isFirst = !isFilledAnew();
    // Has to precede updateView, which fills the slots of this level.
    if (isFirst) this._curSelectZsLv = this.firstLevel;
    this._view.box_player.visible = true;
    this.updatePower();
    this.updateView();
    if (isFirst) {
      this.showBasic(true);
      this.showSpecial(false);
    }
    void beside.show(this.attributes, this._view.box_ui);
  }

  override hide() {
    // The panel is shared by both pages. One that is not shown must leave it alone, as the other
    // may be using it.
    if (this.isShow) beside.hide();
    super.hide();
  }

  // ---------------------------------------------------------------- what another player's page does otherwise

  /** The page that stands beside it. */
  protected readonly attributes: string = 'AttributeModule';

  /** The suits that the tip lists of a special set. */
  protected getsuitid(): readonly number[] {
    return suitList(this._suitType, this.wearer.outfit);
  }

  /** The type of the mount and the model of the footprints that get a cell; 0 for none. */
  protected get looks(): { horse: number; foot: number } {
    return { horse: 0, foot: Global.model.user.data.base[PropertyType.avatorFootstepId] ?? 0 };
  }

  // ---------------------------------------------------------------- drawing

  private updateView() {
    const { _view: ui } = this;
    // 0 stands for no look. With horse 0 and foot 5 the mount's box is hidden, the footprints' box
    // is seen, and so is box_looks around them.
    const { horse, foot } = this.looks;
    this.updateAvator();
    const hasHorse = showLook(ui.prop_horse, PropertyType.avatorHorseId, horse);
    showLook(ui.prop_foot, PropertyType.avatorFootstepId, foot);
    ui.box_lattice12.visible = hasHorse;
    ui.box_foot.visible = !!foot;
    ui.box_looks.visible = hasHorse || !!foot;
    this.showEquipmentByZsIdx(this._curSelectZsLv);
    this.showSets();
    this.changeName();
  }

  /** What stands behind the two switches is filled when it is seen. */
  private showSets() {
    const { _view: ui, wearer } = this;
    // Visibility decides what is filled, so showBasic and showSpecial set it before they call
    // this.
    if (ui.box_other.visible) ui.group_tejie.show(wearer);
    if (!ui.box_dragonequip.visible) return;
    for (const group of [ui.group_dragon, ui.group_guard, ui.group_baihu]) group.show(wearer);
    // Read after the groups are shown, because group_guard fills box_protect. The picture needs a
    // worn piece; the box is also seen when it merely has an add mark.
    ui.img_protect.visible = !ui.box_protect.isEmpty;
    ui.box_protect.visible = !ui.box_protect.isEmpty || ui.box_protect.hasAddMark;
  }

  private showEquipmentByZsIdx(level: number) {
    const { wearer } = this;
    // Stored before the groups are filled: a cell that changes calls updateEquipStar, which reads
    // the level from this field.
    this._curSelectZsLv = level;
    this._view.box_zsbtns.show(level, { wearer });
    for (const group of this.rebirthGroups) group.show(wearer, level);
  }

  private updateEquipStar({ cell, slot }: EquipSlot) {
    const { equipStrengThen: forging } = Global.model;
    const level = this._curSelectZsLv;
    // An empty cell has no template and so no stars. Both values below are written either way, so
    // a cell that held a starred piece does not keep its stars for the next one.
    const hasStars = !!cell.template && EquipPosEnum.checkShowStarTip(slot, cell.template.quality);
    cell.star = hasStars ? forging.getUpstarLv(level, slot) : 0;
    cell.superStar = hasStars && forging.getUpstarSuperLv(level, slot) > 0;
  }

  private updateAvator() {
    this._view.box_player.show(this.wearer.look);
  }

  private updatePower() {
    this._power.value = this.wearer.power;
  }

  private changeName() {
    const { user } = Global.model;
    const { isOther, lv, name } = this.wearer;
    this._view.lb_name.text = `${isOther ? user.getRoleLvStrByLv(lv) : user.roleLvStr} ${name}`;
  }

  // ---------------------------------------------------------------- switches

  private showBasic(isBasic: boolean) {
    const ui = this._view;
    ui.box_basic.visible = isBasic;
    ui.box_other.visible = !isBasic;
    // The clip has two pictures: 1 for the basic groups, 0 for the others.
    ui.btn_changEquip.index = Number(isBasic);
    this.showSets();
  }

  /** The power takes the place of the name. The special sets are the same at every rebirth level. */
  private showSpecial(isSpecial: boolean) {
    // The boxes are switched first, since showSets and redPoint below look at their visibility.
    const ui = this._view;
    ui.box_dragonequip.visible = ui.box_power.visible = ui.img_totem.visible = isSpecial;
    ui.box_lattice.visible = ui.lb_name.visible = ui.box_zsbtns.visible = !isSpecial;
    ui.img_special.skin = isSpecial ? 'Bag/zhanzhuang.png' : 'Bag/shenzhuang.png';
    // Passes the set chosen last, so going back and forth between the switches does not lose it.
    this.showSet(this._suitType);
    this.showSets();
    this.redPoint();
  }

  private showSet(kind: SuitKind) {
    const ui = this._view;
    const isDragon = kind === DRAGON_EQUIP;
    const selector: Node = isDragon ? ui.box_suit1 : ui.box_suit2;
    this._suitType = kind;
    ui.box_qinglong.visible = isDragon;
    ui.group_baihu.visible = !isDragon;
    // The mark is larger than the selector by SUIT_MARK on each side: for a selector at x 167 it
    // goes to 161.
    ui.img_select.x = selector.x - SUIT_MARK;
    ui.img_totem.skin = specialSets[kind].totem;
  }

  private redPoint() {
    const { btn_special, box_lattice, box_suit2 } = this._view;
    const dots = HongdianManager.instance;
    // The dot speaks for the second set alone. It sits on the switch while the ordinary slots are
    // seen, to lead the player there, and on the set's own selector in either case.
    const isRed = !this.wearer.isOther && dots.checkIsShowHongDian(equipmentDots.baihu);
    for (const [node, isOn] of [
      [btn_special, isRed && box_lattice.visible],
      [box_suit2, isRed],
    ] as const) {
      // Measured from the right edge: on a selector 116 wide the dot gets x 91.
      if (isOn) dots.showHongdian(node, '', node.width - SWITCH_DOT.fromRight, SWITCH_DOT.y);
      else dots.removeHongdian(node);
    }
  }
}

/** Shows the item of a look; without a row for it, the cell is empty. */
function showLook(cell: PropsView, property: number, look: number): boolean {
  // Yields undefined for look 0, for a property without a lookup and for a look without a row; all
  // three empty the cell.
  const id = look ? contributions.lookItems?.[property]?.(look) : undefined;
  cell.dataSource = id ? Global.model.props.getPropVoByID(id) : undefined;
  return !!id;
}
