import { Single, single } from '../../../core/single';
import type { BulletBaseDisplay } from './BulletBaseDisplay';

/** The bullets in flight. They are no entities: nothing else has to pass them by, and no list changes for them. */
export class BulletSystem extends Single {
  static get instance(): BulletSystem {
    return single(BulletSystem);
  }

  private readonly _flying: BulletBaseDisplay[] = [];

  /** By the key that it has on every client. */
  get(key: string): BulletBaseDisplay | undefined {
    // Every launch asks: a callback would take memory.
    for (let i = 0; i < this._flying.length; i++) {
      const bullet = this._flying[i];
      if (bullet.key === key && bullet.isMoving) return bullet;
    }
    return undefined;
  }

  /** In place of one with the same key. */
  add(bullet: BulletBaseDisplay) {
    this.get(bullet.key)?.dispose();
    this._flying.push(bullet);
  }

  /** One frame; `time` in milliseconds. Those that are launched in it set out in the next. */
  run(time: number) {
    const flying = this._flying;
    for (let i = 0, count = flying.length; i < count; i++) flying[i].run(time);
    let kept = 0;
    for (let i = 0; i < flying.length; i++) if (flying[i].isMoving) flying[kept++] = flying[i];
    if (kept < flying.length) flying.length = kept;
  }

  clear() {
    for (const bullet of this._flying) bullet.dispose();
  }
}
