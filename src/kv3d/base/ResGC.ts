import { guard, logProblem } from './log';
import { ResCount } from './ResCount';
import * as TimeUtil from './TimeUtil';

type Answer<T> = (resource: T | null) => void;

/** A cache of shared resources by address that destroys those that have stayed without users. */
export abstract class ResGC<T extends ResCount> {
  readonly _dic = new Map<string, T>();
  private _waiting = new Map<string, Answer<T>[]>();
  /** Uses counted for resources that are not there yet. */
  private _regDic = new Map<string, number>();

  constructor() {
    TimeUtil.addTimeTick(20000, () => this.gc());
  }

  /** The collection pass. */
  gc() {
    // Going through the entries would make a pair for each.
    this._dic.forEach((resource, key) => {
      if (resource.useNum > 0 || ++resource.idleTime < ResCount.GCTime) return;
      this._dic.delete(key);
      guard(key, () => resource.destory());
    });
  }

  /** The form in which the cache knows an address. */
  protected normalize(url: string) {
    return url;
  }

  /** Keeps a resource from being destroyed, also one that comes later. */
  registerUrl(url: string) {
    const key = this.normalize(url);
    const resource = this._dic.get(key);
    if (resource) resource.useNum++;
    else this._regDic.set(key, (this._regDic.get(key) ?? 0) + 1);
  }

  releaseUrl(url: string) {
    const key = this.normalize(url);
    const waiting = this._regDic.get(key);
    if (!waiting) this._dic.get(key)?.clearUseNum();
    else if (waiting > 1) this._regDic.set(key, waiting - 1);
    else this._regDic.delete(key);
  }

  protected store(key: string, resource: T) {
    this._dic.set(key, resource);
    resource.useNum += this._regDic.get(key) ?? 0;
    this._regDic.delete(key);
  }

  /**
   * Answers with the resource of an address, at once or when it has been made; each answer counts one use.
   * Requests made meanwhile wait for the same one. When it can't be made, all are answered with
   * nothing, and the next request tries again.
   */
  protected request(key: string, answer: Answer<T>, make: (done: (resource: T | null) => void) => void) {
    const cached = this._dic.get(key);
    if (cached) {
      this.answer(key, answer, cached);
      return;
    }
    const waiting = this._waiting.get(key);
    if (waiting) {
      waiting.push(answer);
      return;
    }
    this._waiting.set(key, [answer]);
    try {
      make((resource) => this.finish(key, resource));
    } catch (error) {
      logProblem(key, error);
      this.finish(key, null);
    }
  }

  /** Files a resource and answers everybody who waits for it. */
  private finish(key: string, resource: T | null) {
    const waiting = this._waiting.get(key);
    if (!waiting) return;
    // First, so that an answer may ask for the same address again.
    this._waiting.delete(key);
    const known = this._dic.get(key);
    // A container may have brought the same one in the meantime.
    if (resource && known) resource.destory();
    else if (resource) this.store(key, resource);
    for (const answer of waiting) this.answer(key, answer, known ?? resource);
  }

  private answer(key: string, answer: Answer<T>, resource: T | null) {
    // Counted first, so that an answer which comes too late can be given back at once.
    if (resource) this.countAnswer(resource);
    guard(key, answer, resource);
  }

  protected countAnswer(resource: T) {
    resource.useNum++;
  }
}
