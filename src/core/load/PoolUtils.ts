import { pool } from '../../kit/events/Pool';
import { Trace } from '../Trace';

/** Display objects for reuse, by the name of their kind. Tells of objects that are given back twice. */
export class PoolUtils {
  /** What is handed out. */
  static readonly using = new Map<string, Set<object>>();
  static readonly createCount = new Map<string, number>();

  /** The state of the object is that of its last use. */
  static getItemByClass<T extends object>(sign: string, type: new () => T): T {
    let object = pool.take<T>(sign);
    if (!object) {
      object = new type();
      this.createCount.set(sign, (this.createCount.get(sign) ?? 0) + 1);
    }
    let out = this.using.get(sign);
    if (!out) this.using.set(sign, (out = new Set()));
    out.add(object);
    return object;
  }

  static recover(sign: string, object: object) {
    const out = this.using.get(sign);
    if (!out) Trace.error(`recover NULL ==>${sign}`, object);
    else if (!out.delete(object)) Trace.error(`回收的对象不在列表中,疑是重复回收${sign}`, object);
    pool.put(sign, object);
  }
}
