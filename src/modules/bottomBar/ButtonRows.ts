import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ViewTools } from '../../core/helpers/ViewTools';
import { Image } from '../../kit/display/Image';
import type { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { FixedPlaces } from '../../ui/main/FixedPlaces';
import { systemIconUrl } from '../../ui/main/MainBtnBase';
import { menuDot } from '../../ui/main/mainPlaces';
import { UIHelper } from '../../ui/UIHelper';
import type { MainBottomView } from './MainBottomUI';
import { RowButton } from './RowButton';
import { rowEntry } from './rowEntries';

/** Also the places of their lists in the settings "MainSysStatus1" to "MainSysStatus3". */
export const BarState = { SKILLS: 0, MENU: 1 } as const;
export type BarState = (typeof BarState)[keyof typeof BarState];

/** The name under which the table lists the red dots of these buttons. */
const DOTS = 'MainBottomPcMediator';
const FEW_CELLS = 5;
/** Across from the red dot, which the bag often has at the same time. */
const badgePlace = { x: 0, y: 0 };

interface Row {
  readonly box: Node;
  readonly buttons: readonly RowButton[];
  /** By state. */
  readonly lists: readonly (readonly string[] | undefined)[];
  readonly places: readonly FixedPlaces<string>[];
}

/** The three rows of buttons, with their red dots and the bag's badge. */
export class ButtonRows {
  private readonly _rows: Row[];
  private readonly _badge = Object.assign(new Image(), { name: 'badge', ...badgePlace });
  private _state: BarState = BarState.SKILLS;

  constructor(private readonly _ui: MainBottomView) {
    this._rows = [_ui.box_line1, _ui.box_line2, _ui.box_line3].map((box, i) => {
      const buttons = box.children.filter((child) => child instanceof RowButton);
      for (const button of buttons) button.on('click', this, () => rowEntry(button.exInfo).run(button));
      const setting = Global.model.user.getGameSetVo(`MainSysStatus${i + 1}`)?.value ?? '';
      const lists = setting.split(';').map((list) => list.split(',').filter(Boolean));
      return { box, buttons, lists, places: lists.map(() => new FixedPlaces()) };
    });
  }

  show(state: BarState) {
    this._state = state;
    this._ui.box_line3.visible = state === BarState.MENU;
    this.refreshSysBtn();
  }

  /** On another map all stand in the order of the settings. */
  forgetPlaces() {
    for (const places of this._rows.flatMap((row) => row.places)) places.forget();
  }

  /** The button that shows a keyword or a system now. */
  buttonOf(entry: string | number): RowButton | undefined {
    return this.buttons.find(({ exInfo }) => exInfo === String(entry));
  }

  refreshSysBtn() {
    for (const row of this._rows) this.updateSysBtn(row);
    this.updateBadge();
    this.updateHongdian();
  }

  /** The switch tells of dots that wait behind it, and not of those that stand in both states. */
  updateHongdian() {
    const dots = HongdianManager.instance;
    const lit = dots.getNoticesByMdrname(DOTS).filter(({ id }) => dots.calls(id));
    const isLit = (entry: string) => lit.some(({ BtnInfo }) => BtnInfo === entry);
    for (const button of this.buttons) showDot(button, isLit(button.exInfo));
    const other = this._state === BarState.MENU ? BarState.SKILLS : BarState.MENU;
    showDot(
      this._ui.btn_qiehuan,
      this._rows.some(({ lists }) => lists[other]?.some((entry) => isLit(entry) && !this.buttonOf(entry))),
    );
  }

  updateBadge() {
    const bag = this.buttonOf(GameEnum.ID_BAG);
    const free = Global.model.props.emptyCellNum;
    if (!bag || free > FEW_CELLS) return void this._badge.removeSelf();
    this._badge.skin = free > 0 ? 'NewGameMain/tipFull02.png' : 'NewGameMain/tipFull01.png';
    bag.addChild(this._badge);
  }

  private get buttons(): RowButton[] {
    return this._rows.flatMap(({ box, buttons }) => (box.visible ? buttons : []));
  }

  private updateSysBtn({ buttons, lists, places }: Row) {
    const offered = lists[this._state]?.filter((entry) => rowEntry(entry).isOffered()) ?? [];
    const entries = places[this._state]?.settle(offered) ?? [];
    buttons.forEach((button, i) => {
      const entry = entries[i] ?? '';
      if (entry !== button.exInfo && button.parent) stage.pointer.spare(button, button.parent);
      button.exInfo = entry;
      const icon = button.exInfo && rowEntry(button.exInfo).icon();
      if (icon) ViewTools.setBtnSkin(button.image, systemIconUrl(icon));
    });
  }
}

function showDot(button: Node, isLit: boolean) {
  UIHelper.showBtnRedPoint(button, isLit, menuDot.x, menuDot.y);
}
