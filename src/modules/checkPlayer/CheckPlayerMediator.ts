import { ChatChannelEnum, type SC203_PushMessage } from '#proto/chat';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { CheckPlayerUI, checkRow } from '../../ui/CheckPlayerUI';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../ui/layers';
import type { PlayerAtHand } from '../../ui/playerActions';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { menuRows } from './menuRows';

const FROM_POINTER = 30;

/** A line of the chat, or a player's record. */
type Source = Pick<SC203_PushMessage, 'channel' | 'senderId' | 'senderName' | 'lv'> | PlayerAtHand;

function playerOf(source: Source): PlayerAtHand {
  if (!('senderId' in source)) return { ...source };
  const { channel, senderId: id, senderName: name, lv } = source;
  // Only members speak there.
  const isOfHisGuild = channel === ChatChannelEnum.FAMILY;
  return { id, name, lv, familyId: isOfHisGuild ? Global.model.user.data.commonData.familyId : undefined };
}

/** The menu at another player's head in the chat. It stands at the pointer; a click beside it closes it. */
export class CheckPlayerMediator extends UIBase<InstanceType<typeof CheckPlayerUI>, Source> {
  showTime = 0;
  private _types: string[] = [];

  constructor() {
    super(layers.layTopContainer);
  }

  override get mdrName() {
    return 'CheckPlayerMediator';
  }

  protected override initMdr() {
    const { list_main } = (this._view = new CheckPlayerUI());
    list_main.clickHandler = (_row, index) => this.choose(this._types[index]);
  }

  protected override opened(source: Source) {
    this.unSubscribeAll();
    const ui = this._view;
    const rows = menuRows(playerOf(source));
    this._types = rows.map(({ type }) => type);
    this.showTime = timer.now();
    ui.list_main.renderHandler = (row, index) => (row.btn_check.label = rows[index].name);
    ui.list_main.height = rows.length * checkRow.height;
    ui.list_main.array = this._types;
    ui.height = ui.list_main.height + 2 * ui.list_main.y;
    const { mouseX, mouseY, height } = stage;
    ui.pos(mouseX + FROM_POINTER, Math.max(0, mouseY + ui.height > height ? mouseY - ui.height : mouseY));
    MediatorDisPlayManager.addsuspensionMdr(ui, this);
  }

  private choose(type: string) {
    if (!this._params) return;
    const target = playerOf(this._params);
    // His record has to come first; the menu stays and waits for it.
    if (type === 'info') this.showRecordOf(target.id);
    else this.hide();
    contributions.playerActions?.[type]?.(target);
  }

  /** When it comes: that of somebody chosen before may be on its way, too. */
  private showRecordOf(id: string) {
    this.unSubscribeAll();
    this.subscribe(EventEnum.VIEW_PLAYER_INFO, (player) => {
      if (player.id !== id) return;
      this.hide();
      UIManager.show(UIEnum.VIEW_PLAYER_INFO);
    });
  }
}
