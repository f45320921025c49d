/*
 * Sets the sign slots on a wheel, sums up what the worn signs give, and points the player to ways
 * of getting better ones. `initMdr` makes the cells and the links once; `refreshdata` then updates
 * cells, sums and links together, on opening and after changes of equipment or bag. For another
 * wearer it stops after the sums. Links lead either to the making of signs or to the places where
 * they are found.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import { PickBy } from '../../../core/choosingEquipment';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { getCommonEquipPropsViews } from '../../../ui/flightTargets';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UiModel } from '../../../ui/UiModel';
import { myself, type Wearer } from '../../../ui/Wearer';
import { PowerClip } from '../../../ui/widgets/PowerClip';
import { EquipmentModel } from '../EquipmentModel';
import { toRareBosses } from '../toRareBosses';
import { placeOnWheel } from './wheel';
import { ZodiacSignsItemRender } from './ZodiacSignsItemRender';
import { ZodiacSignsUI } from './ZodiacSignsUI';
import { zodiacSums } from './zodiacSums';

const TIP_ABOUT = 112;
const CELL_SCALE = 1.2;
/** Where signs are made, and the group of their recipes. */
const SYNTHESIS = [UIEnum.FORGING, '5'];
const ZODIAC_RECIPES = '9';

/** The twelve signs, and what they give together. */
export class ZodiacSignsMediator extends UIBase<InstanceType<typeof ZodiacSignsUI>> {
  /**
   * The grey pictures of the cells come from this atlas.
   */
  protected override _loadAssets = [`${UiModel.UI_PATH}EquipGrayIcon.atlas`];
  /**
   * A subclass puts another wearer here; cells and sums follow it.
   */
  protected readonly wearer: Wearer = myself;
  private _cells: ZodiacSignsItemRender[] = [];
  private _power!: PowerClip;

  override get mdrName() {
    return 'ZodiacSignsMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ZodiacSignsUI());
    this._power = new PowerClip(ui.box_power);
    this._cells = Array.from({ length: EquipmentModel.shengxiaoNum }, (_, i) => {
      // The slots of the signs must follow one another from `SX_SHU`, since the index is simply
      // added.
      const cell = ui.list.addChild(new ZodiacSignsItemRender(EquipPosEnum.SX_SHU + i));
      // With the anchor in the middle, the cell is placed and enlarged about its own centre.
      return Object.assign(cell, { anchorX: 0.5, anchorY: 0.5, scale: CELL_SCALE, ...placeOnWheel(i) });
    });
    const { assist } = Global.model;
    const synthesise = () => assist.exeLink(GameEnum.OPEN, SYNTHESIS, true, [ZODIAC_RECIPES]);
    ui.lb_link1.on('click', this, synthesise);
    ui.lb_link2.on('click', this, () => toRareBosses(2));
    // The bosses are the fallback for when `seekPiece` finds nowhere to go.
    ui.lb_link3.on('click', this, () => assist.seekPiece(EquipPosEnum.SX_SHU) || toRareBosses(2));
    // With all places filled, only better signs help.
    ui.btn_go.on('click', this, synthesise);
    const targets = getCommonEquipPropsViews(this.mdrName);
    // Entered by slot under this mediator's name, so that others can find the view of a worn
    // piece.
    for (const { slot, prop } of this._cells) targets[slot] = prop;
  }

  protected override registerN() {
    this.subscribe(EventEnum.EQUIP_CHANGE, (container) => {
      // Changes in other containers don't concern the signs.
      if (container === ItemContainerTypeEnum.HeroEquip1) this.refreshdata();
    });
    // A sign that comes into the bag gets its add mark.
    this.subscribe(EventEnum.BAG_CHANGE, this.refreshdata);
  }

  protected override opened() {
    const ui = this._view;
    ui.lb_text.text = Global.model.tips.getModuleFuncTip(TIP_ABOUT) ?? '';
    this.refreshdata();
    this.playEffect(ui.img_eff, 'Bagua', 0, 0, { blend: 'add' });
  }

  private refreshdata() {
    const { _view: ui, wearer } = this;
    const { attack, defense, hp, power } = zodiacSums(wearer.outfit);
    for (const cell of this._cells) cell.show(wearer);
    ui.lb_attack.text = attack;
    ui.lb_defense.text = defense;
    ui.lb_hp.text = hp;
    this._power.value = power;
    // What follows is about the player's own bag and recipes.
    if (wearer.isOther) return void (ui.box_go.visible = false);
    const { props, synthesis } = Global.model;
    // At least one recipe of the group has to be on offer.
    const canRise = synthesis.recipesFor(ZODIAC_RECIPES).length > 0;
    // A piece in the bag counts as well as a worn one, so a place that can be filled at once isn't
    // short.
    const held = (slot: number) =>
      wearer.worn()[slot] ?? props.getEquipByPos(slot, GameEnum.SHENGXIAO_EQUIP, PickBy.POWER);
    // Whoever has one for each place makes better ones; what the book doesn't make is still found.
    const isShort = canRise
      ? !this._cells.every(({ slot }) => held(slot))
      : Object.values(props.equipVos).some(
          ({ id, subType }) => subType === GameEnum.SHENGXIAO_EQUIP && !props.synthesisIsBetter(id),
        );
    // Both lead to where signs are found, so they go together.
    ui.lb_link2.visible = ui.lb_link3.visible = isShort;
    ui.lb_link1.visible = canRise;
    ui.box_ways.visible = isShort || canRise;
    // Stricter than `isShort`, as the pieces must be worn: with all but one worn and the last in
    // the bag, the link to the making shows, but this button waits until that one is put on.
    ui.box_go.visible = canRise && this._cells.every(({ slot }) => wearer.worn()[slot]);
  }
}
