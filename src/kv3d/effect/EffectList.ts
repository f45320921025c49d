import type { CombineParticle } from './CombineParticle';

/**
 * Effects in the order of their coming. One that goes leaves a gap, so that going takes no time and
 * disturbs no loop; `compact` closes the gaps between the loops.
 */
export class EffectList {
  readonly slots: (CombineParticle | null)[] = [];
  private _indices = new Map<CombineParticle, number>();

  get size() {
    return this._indices.size;
  }

  /** False for one that is listed already. */
  add(effect: CombineParticle) {
    if (this._indices.has(effect)) return false;
    this._indices.set(effect, this.slots.push(effect) - 1);
    return true;
  }

  /** False for one that isn't listed. */
  remove(effect: CombineParticle) {
    const index = this._indices.get(effect);
    if (index === undefined) return false;
    this.slots[index] = null;
    return this._indices.delete(effect);
  }

  compact() {
    const { slots } = this;
    if (slots.length === this.size) return;
    let kept = 0;
    for (let i = 0; i < slots.length; i++) {
      const effect = slots[i];
      if (!effect) continue;
      if (kept < i) this._indices.set(effect, kept);
      slots[kept++] = effect;
    }
    slots.length = kept;
  }
}
