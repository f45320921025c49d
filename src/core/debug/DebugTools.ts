import type { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { MessageManager } from '../MessageManager';
import { Trace } from '../Trace';

const PING = 6;
const windowRequests = ['SHOW', 'HIDE', 'SWAP', 'JUMP', 'FLUSH_DATA'];

/** Text dumps of the running client, for the console. */
export class DebugTools {
  /** By window name: what the window listens to at present. Windows enter themselves. */
  static messageObj: Record<string, object> | undefined;

  /** One line per message sent or received, the ping left out. */
  static trackProto(isSend: boolean, protoID: number, len: number) {
    if (Trace.isLocal && protoID !== PING)
      Trace.log(`${isSend ? '发送协议:' : '返回协议:'}${protoID} len=${len}`);
  }

  /** Who has a timer running. */
  static traceTimer(): string {
    return lines([
      String(timer),
      ...timer.entries.map(({ caller }) => {
        const name = (caller as { name?: unknown } | null)?.name;
        return `caller:${className(caller) ?? 'null'}${name ? ` name:${String(name)}` : ''}`;
      }),
    ]);
  }

  static trackUIBaseMessage(): string {
    return lines(
      Object.entries(this.messageObj ?? {})
        .filter(([, listening]) => Object.keys(listening).length)
        .map(([name, listening]) => `name:${name} msg:${Object.keys(listening).join(',')}`),
    );
  }

  /** What each class listens to on the event bus, without the requests for its own window. */
  static trackMessage(): string {
    const byClass = new Map<string, string[]>();
    for (const [type, registrations] of MessageManager.dispatcher.listeners) {
      for (const { caller } of registrations) {
        const name = className(caller);
        if (!name) continue;
        const keys = byClass.get(name) ?? [];
        byClass.set(name, keys);
        const window = name.endsWith('Module') ? name.slice(0, -'Module'.length) : undefined;
        if (window === undefined || !windowRequests.some((suffix) => type === window + suffix))
          keys.push(type);
      }
    }
    return lines(
      [...byClass].filter(([, keys]) => keys.length).map(([name, keys]) => `name:${name} msg:${keys}`),
    );
  }

  /** The display tree; what is hidden or see-through is marked. */
  static trackStage(stage: Node): string {
    const children = stage.children.map((child) => this.trackChild(child, 'stage'));
    const count = children.join('').split('\n').length - 1;
    return `allCount:${count}\n${children.join('')}`;
  }

  static trackChild(node: Node, title: string): string {
    const { name, visible, alpha } = node;
    const mark = visible && alpha >= 1 ? '' : '<<<<<<<<<<<<<<<';
    const own = `\n${title}|name:${name}|class:${className(node)}|vsb:${visible}|alpha:${alpha}${mark}`;
    return own + node.children.map((child) => this.trackChild(child, `${title}.${className(node)}`)).join('');
  }
}

function className(value: unknown): string | undefined {
  return value == null ? undefined : (Object(value) as object).constructor?.name;
}

function lines(list: string[]): string {
  return list.map((line) => `${line}\n`).join('');
}
