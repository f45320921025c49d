import { EventEnum } from '../../core/EventEnum';
import type { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { single } from '../../core/single';
import { CheckPlayerUI, checkRow } from '../../ui/CheckPlayerUI';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { actions, menuRows, type Target } from './playerActions';

/** A line of the chat, or a player's record. */
type Source = { readonly senderId: string; readonly senderName: string; readonly lv: number } | Target;

/** The menu at another player's head in the chat. */
export class CheckPlayerMediator extends UIBase<InstanceType<typeof CheckPlayerUI>, Target> {
  static get instance(): CheckPlayerMediator {
    return single(CheckPlayerMediator);
  }

  showTime = 0;
  private _types: string[] = [];

  override get mdrName() {
    return 'CheckPlayerMediator';
  }

  /** Answers its view, for the caller to place. A click beside it closes it. */
  showFor(source: Source): Node {
    this.show(
      'senderId' in source ? { id: source.senderId, name: source.senderName, lv: source.lv } : source,
    );
    return this._view;
  }

  protected override initMdr() {
    const { list_main } = (this._view = new CheckPlayerUI());
    this.parent = layers.layTopContainer;
    list_main.selectEnable = false;
    list_main.clickHandler = (_row, index) => this.choose(this._types[index]);
  }

  protected override opened() {
    const ui = this._view;
    const rows = menuRows();
    this._types = rows.map(({ type }) => type);
    this.showTime = timer.now();
    ui.list_main.renderHandler = (row, index) => (row.btn_check.label = rows[index].name);
    ui.list_main.height = rows.length * checkRow.height;
    ui.list_main.array = this._types;
    ui.height = ui.list_main.height + 2 * ui.list_main.y;
    MediatorDisPlayManager.addsuspensionMdr(ui, this);
  }

  private choose(type: string) {
    const target = this._params;
    if (!target) return;
    // His record has to come first; the menu stays and waits for it.
    if (type === 'info') this.subscribe(EventEnum.VIEW_PLAYER_INFO, this.showPlayer);
    else this.hide();
    actions[type]?.(target);
  }

  private showPlayer() {
    this.hide();
    UIManager.show(UIEnum.VIEW_PLAYER_INFO);
  }
}
