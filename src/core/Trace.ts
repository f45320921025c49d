import { serverClock } from './ServerClock';

/** The logger of the whole client. Never hand it passwords, tokens or addresses that carry them. */
export class Trace {
  /** Whether ordinary traces print: on local builds only (`Global.isLocal`). */
  static isLocal = false;

  static log(message: unknown, ...more: unknown[]) {
    if (this.isLocal) print('log', `${serverClock.now}：${String(message)}`, more);
  }

  static logLocal(message: unknown, ...more: unknown[]) {
    this.log(message, ...more);
  }

  static error(message: unknown, ...more: unknown[]) {
    print('error', message, more);
  }

  static warn(message: unknown, ...more: unknown[]) {
    print('warn', message, more);
  }

  static info(message: unknown, ...more: unknown[]) {
    print('info', message, more);
  }

  static debug(message: unknown, ...more: unknown[]) {
    print('debug', message, more);
  }
}

function print(level: 'log' | 'error' | 'warn' | 'info' | 'debug', message: unknown, more: unknown[]) {
  if (more.length) console[level](message, more);
  else console[level](message);
}
