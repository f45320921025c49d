import type { DescMessage } from '@bufbuild/protobuf';
import { call, type Handler, type Listener } from '../../kit/events/Handler';
import { throwLater } from '../../kit/host/throwLater';
import { timer } from '../../kit/time/Timer';
import { messageId } from '../messageId';

/** Milliseconds of a frame that messages may take. */
const FRAME_BUDGET = 5;
/** After a pause as long as this, everything that has gathered is handled in one go. */
const LONG_PAUSE = 100;

interface ListenerVo {
  handler: Handler;
  msgCls: DescMessage;
}

interface MessageVo {
  type: number;
  param: unknown[];
}

/** Keeps received messages and hands them to their listeners a few per frame. */
export class NetMsgCenter {
  static readonly singleton = new NetMsgCenter();

  /** Empty sets stay. */
  private readonly dict = new Map<number, Set<ListenerVo>>();
  private readonly eVec: MessageVo[] = [];
  private lastRunTime = 0;

  constructor() {
    if (NetMsgCenter.singleton) throw 'NetMsgCenter: only one instance!';
  }

  init() {
    this.lastRunTime = 0;
    timer.frameLoop(1, this, this.run);
  }

  addListenerByProto(type: DescMessage, handler: Handler) {
    this.addListener(messageId(type), type, handler);
  }

  /** The same handler object and type count once. */
  addListener(id: number, msgCls: DescMessage, handler: Handler) {
    const listeners = this.dict.get(id) ?? new Set();
    this.dict.set(id, listeners);
    for (const one of listeners) if (one.handler === handler && one.msgCls === msgCls) return;
    listeners.add({ handler, msgCls });
  }

  removeListenerByProto(type: DescMessage, method: Listener) {
    this.removeListener(messageId(type), type, method);
  }

  /** Removes the first listener that calls the method. */
  removeListener(id: number, msgCls: DescMessage, method: Listener) {
    const listeners = this.dict.get(id);
    if (!listeners) return;
    for (const one of listeners) {
      if (one.handler.method !== method || one.msgCls !== msgCls) continue;
      listeners.delete(one);
      break;
    }
  }

  /** Keeps a message for the next frames; without a listener it is dropped. */
  dispatch(type: number, ...param: unknown[]) {
    if (this.dict.get(type)?.size) this.eVec.push({ type, param });
  }

  run() {
    const start = timer.now();
    const isLimited = start - this.lastRunTime <= LONG_PAUSE;
    this.lastRunTime = start;
    let handled = 0;
    while (handled < this.eVec.length) {
      this.handle(this.eVec[handled++]);
      if (isLimited && timer.now() - start > FRAME_BUDGET) break;
    }
    if (handled) this.eVec.splice(0, handled);
  }

  clear() {
    this.dict.clear();
    this.eVec.length = 0;
  }

  /** A set may change while it is walked, and be empty for a moment: who left is not called any more, who came is. */
  private handle({ type, param }: MessageVo) {
    for (const { handler } of this.dict.get(type) ?? []) {
      try {
        call(handler.caller, handler.method, handler.args, param);
      } catch (error) {
        throwLater(error);
      }
    }
  }
}
