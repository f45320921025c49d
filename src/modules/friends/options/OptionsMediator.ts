/*
 * Shows a menu of what can be done with another player, with a side column of guild positions
 * where some may be given. `initMdr` wires the handlers once; `opened` fills the view, leaves out
 * options that no longer apply, sizes the menu and only then places it, since the place depends on
 * the size. Clicks read `_options` and `_params` as they stand at that moment, so the same view
 * serves one player after another.
 */
import { EventEnum } from '../../../core/EventEnum';
import type { OptPlayerData, PlayerOption } from '../../../core/FriendsEnum';
import { Global } from '../../../core/Global';
import { Button } from '../../../kit/display/Button';
import type { Node, Point } from '../../../kit/display/Node';
import { stage } from '../../../kit/stage/Stage';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../../ui/layers';
import { color, gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { MENU_WIDTH, option, OptionsUI, POSITION_STEP, POSITIONS } from './OptionsUI';
import { chooseOption, playerOptions } from './playerOptions';

/**
 * Room above the first and below the last button of the column.
 */
const POSITION_EDGE = 10;

export interface OptionsParams {
  readonly player: OptPlayerData;
  /** Empty places are closed up. */
  readonly options: readonly (PlayerOption | undefined)[];
  /** What was clicked; a click beside it and the menu closes the menu. */
  readonly anchor: Node;
  /** Where on the stage the player has pressed for it; without, where the pointer is. */
  readonly at?: Point;
  /** -1 opens it to the left of that, and above it. */
  readonly direction?: readonly [dx: number, dy: number];
}

/** What can be done with another player, at the pointer. */
export class OptionsMediator extends UIBase<InstanceType<typeof OptionsUI>, OptionsParams> {
  /**
   * What the list shows now. The handlers look options up here by index, so it has to be set
   * before the list gets its array.
   */
  private _options: PlayerOption[] = [];
  /** By position, from the leader's. */
  private _positions: Node[] = [];

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'OptionsMediator';
  }

  protected override initMdr() {
    const { list_option, box_family } = (this._view = new OptionsUI());
    list_option.renderHandler = (cell, index) => {
      cell.name = this._options[index];
      cell.btn_option.label = playerOptions[this._options[index]].caption;
    };
    list_option.clickHandler = (_, index) => this.choose(this._options[index]);
    // The button of position p lands at index p - 1, and `showPositions` counts on that. The view
    // must hold a child of this name for each of `POSITIONS`.
    this._positions = POSITIONS.map((position) => {
      const button = box_family.getChildByName(`btn_position${position}`)!;
      if (button instanceof Button) button.label = Global.model.family.getPositionName(position);
      return button.on('click', this, () => this.appoint(position));
    });
  }

  protected override registerN() {
    // On a slow line the answer may be that to an earlier menu.
    this.subscribe(EventEnum.VIEW_PLAYER_INFO, ({ id }) => {
      if (id === this._params?.player.id) UIManager.show(UIEnum.VIEW_PLAYER_INFO);
    });
  }

  protected override opened({ player, options, anchor, at, direction = [0, 0] }: OptionsParams) {
    const { _view: ui } = this;
    ui.img_head.skin = Global.model.user.getroleicon(player.sex);
    ui.lb_name.text = player.name;
    ui.lb_lv.text = Global.model.user.getRoleLvStrByLv(player.lv);
    // The level's text has to be set before this, as the family name begins where that text ends.
    ui.lb_family.x = ui.lb_lv.x + ui.lb_lv.width + gap.item;
    ui.lb_family.text = player.familyname;
    ui.lb_online.text = player.online ? '在线' : '离线';
    ui.lb_online.color = player.online ? color.enough : color.faint;
    ui.lb_power.text = String(player.power);

    const { list_option } = ui;
    const ties = Global.model.friends.tiesTo(player);
    // An option without a tie is kept whatever the ties are. One with a tie goes once that tie
    // holds: ADD_FRIEND is left out for somebody who is a friend already.
    const isNew = (one: PlayerOption) => {
      const { tie } = playerOptions[one];
      return !tie || !ties[tie];
    };
    // Empty places go first, because `isNew` looks each option up in the table and would throw on
    // `undefined`.
    this._options = options.filter((one) => !!one).filter(isNew);
    const rows = Math.ceil(this._options.length / 2);
    list_option.array = [];
    // The last row has no space below it. Five options make 3 rows, and 3 * (44 + 6) - 6 = 144.
    list_option.height = rows * (option.height + list_option.spaceY) - list_option.spaceY;
    list_option.array = this._options;
    ui.height = ui.img_bg.height = list_option.y + list_option.height + gap.edge;

    // This may still widen the menu and make it higher, so it comes after the height is set and
    // before `place`.
    this.showPositions(player.canOptPositions ?? []);
    this.place(at ?? { x: stage.mouseX, y: stage.mouseY }, ...direction);
    MediatorDisPlayManager.addsuspensionMdr(anchor, this);
  }

  /** They stand packed at the foot of their column, which is as high as they need. */
  private showPositions(positions: readonly number[]) {
    const { _view: ui } = this;
    const { box_family } = ui;
    box_family.visible = positions.length > 0;
    // Five positions need 5 * 46 + 2 * 10 = 250.
    box_family.height = positions.length * POSITION_STEP + 2 * POSITION_EDGE;
    ui.width = MENU_WIDTH + (box_family.visible ? box_family.width : 0);
    // A long column makes the menu higher but never lower; `img_bg` keeps the height that suits
    // the options.
    if (box_family.visible) ui.height = Math.max(ui.height, box_family.height);
    box_family.y = ui.height - box_family.height;
    this._positions.forEach((button, i) => {
      // With positions [2, 5], button 2 gets place 0 and y 10, button 5 gets place 1 and y 56. The
      // others get -1 and are hidden.
      const place = positions.indexOf(i + 1);
      button.visible = place >= 0;
      button.y = POSITION_EDGE + place * POSITION_STEP;
    });
  }

  private place(at: Point, dx: number, dy: number) {
    const { _view: ui } = this;
    // A `dx` of -1 moves the menu left by its whole width, while a `dy` of -1 moves it up by the
    // height of the option list alone.
    const place = stage.placeFor(ui, at.x + dx * ui.width, at.y + dy * ui.list_option.height);
    // `placeFor` is given stage coordinates but `pos` counts from the parent, so the view must
    // already have a parent here.
    const { x, y } = ui.parent!.globalToLocal(place.x, place.y);
    ui.pos(x, y);
  }

  private choose(chosen: PlayerOption) {
    chooseOption(chosen, this._params!.player);
    // That one's answer is awaited here.
    if (chosen !== 'VIEW_EQUIP') this.hide();
  }

  private appoint(position: number) {
    const { id, name, familyPosition = 0 } = this._params!.player;
    // The menu stays open when the family model turns the change down. A player without a position
    // counts as 0.
    if (Global.model.family.optFamilyPosition(id, name, familyPosition, position)) this.hide();
  }
}
