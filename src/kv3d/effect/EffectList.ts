import type { CombineParticle } from './CombineParticle';

/**
 * Effects in the order of their coming. One that goes leaves a gap, so that going disturbs no loop;
 * `compact` closes the gaps between the loops.
 */
export class EffectList {
  readonly slots: (CombineParticle | null)[] = [];
  size = 0;

  /** False for one that is listed already. */
  add(effect: CombineParticle) {
    if (this.slots.includes(effect)) return false;
    this.slots.push(effect);
    this.size++;
    return true;
  }

  /** False for one that isn't listed. */
  remove(effect: CombineParticle) {
    const index = this.slots.indexOf(effect);
    if (index < 0) return false;
    this.slots[index] = null;
    this.size--;
    return true;
  }

  compact() {
    const { slots } = this;
    if (slots.length === this.size) return;
    let kept = 0;
    for (let i = 0; i < slots.length; i++) if (slots[i]) slots[kept++] = slots[i]!;
    // One by one: a list that is cut to nothing gives its memory away, and takes new for the next effect.
    while (slots.length > kept) slots.pop();
  }
}
