/*
 * Sends the rune requests to the server and writes its answers into Global.model.rune. The send
 * methods change no local state; slots, heart level and ticks change only when an answer arrives.
 * Each of those answers updates the model first and raises its events afterwards, so listeners can
 * read the new state straight from the model. init has to run before the first request, or the
 * answer finds no handler.
 */
import * as fuwen from '#proto/fuwen';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

const TIP_RAISED = 444;

export class RuneProxy extends Single {
  static get instance(): RuneProxy {
    return single(RuneProxy);
  }

  init() {
    ClientSocket.listen(fuwen.SC2420_FuWenInfoSchema, this, this.onRuneInfoResult);
    ClientSocket.listen(fuwen.SC2421_FuWenPutOnSchema, this, this.onRunePutOnResult);
    ClientSocket.listen(fuwen.SC2422_FuWenLvSchema, this, this.onRuneUpLevelResult);
    // The dialog has shown the tick already.
    ClientSocket.listen(fuwen.SC2423_FuWenResolveSelectSchema, this, () => {});
    ClientSocket.listen(fuwen.SC2424_FuWenResolveSelectInfoSchema, this, this.getCKSelectInfo);
  }

  sendRuneInfo() {
    ClientSocket.send(fuwen.CS2420_FuWenInfoSchema);
  }

  /** `id` is the rune's template. */
  sendRunePutOn(pos: number, id: string) {
    ClientSocket.send(fuwen.CS2421_FuWenPutOnSchema, { pos, itemId: id });
  }

  sendRuneUpLevel(pos: number) {
    ClientSocket.send(fuwen.CS2422_FuWenLvSchema, { pos });
  }

  /** Ticks of the resolve dialog; their `type` counts from 1. */
  sendCkSelect(list: { type: number; select: number }[]) {
    ClientSocket.send(fuwen.CS2423_FuWenResolveSelectSchema, { resolveSelect: list });
  }

  getSelectInfo() {
    ClientSocket.send(fuwen.CS2424_FuWenResolveSelectInfoSchema);
  }

  private onRuneInfoResult({ heartLv, fuWenData }: fuwen.SC2420_FuWenInfo) {
    const { rune } = Global.model;
    rune.isInitData = true;
    rune.heartLv = heartLv;
    // Slots that the message leaves out keep what they held. The event follows the loop, so
    // listeners never see a half-written set.
    for (const { pos, itemId, lv } of fuWenData) setSlot(pos, { propID: itemId, level: lv });
    MessageManager.event(EventEnum.RUNE_UPDATE);
  }

  private onRunePutOnResult({ pos, itemId }: fuwen.SC2421_FuWenPutOn) {
    // A newly set rune starts at level 1, whatever level the slot had before.
    setSlot(pos, { propID: itemId, level: 1 });
    MessageManager.event(EventEnum.RUNE_UPDATE);
    MessageManager.event(EventEnum.RUNE_PUTON);
  }

  private onRuneUpLevelResult({ pos, lv }: fuwen.SC2422_FuWenLv) {
    // Without a propID key the assignment leaves the slot's rune alone; passing it as undefined
    // would empty the slot.
    setSlot(pos, { level: lv });
    Global.model.tips.showTip(TIP_RAISED);
    MessageManager.event(EventEnum.RUNE_UPDATE);
    MessageManager.event(EventEnum.RUNE_LVUP);
  }

  private getCKSelectInfo({ resolveSelect }: fuwen.SC2424_FuWenResolveSelectInfo) {
    // The resolve dialog reads ckArr while it handles the event, so the ticks must be stored
    // first.
    Global.model.rune.ckArr = resolveSelect;
    MessageManager.event(EventEnum.RUNE_RESOLVE_SELECT);
  }
}

function setSlot(pos: number, state: { propID?: string; level: number }) {
  const slot = Global.model.rune.posData.get(pos);
  // A position without a slot is ignored. Writing into the existing RuneVo keeps it current for
  // cells that hold a reference to it.
  if (slot) Object.assign(slot, state);
}
