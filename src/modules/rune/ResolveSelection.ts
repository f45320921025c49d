import type { BagRune } from './RuneModel';

export interface QualityTab {
  readonly quality: number;
  readonly name: string;
  isTicked: boolean;
}

/** Which of the held runes are to be resolved: by the ticks of their qualities, and one by one. */
export class ResolveSelection {
  readonly tabs: readonly QualityTab[];
  /** One entry for each template, with all that the bag holds of it. */
  runes: readonly BagRune[] = [];
  /** Templates, in the order in which they were chosen. */
  private _selected = new Set<string>();

  /** From the setting "colorType". */
  constructor(colorType: string) {
    this.tabs = colorType.split(';').map((entry, index) => {
      const [quality, name] = entry.split(',');
      return { quality: Number(quality), name, isTicked: !index };
    });
  }

  get selected(): BagRune[] {
    return [...this._selected].flatMap((id) => this.runes.find((rune) => rune.id === id) ?? []);
  }

  has({ id }: BagRune): boolean {
    return this._selected.has(id);
  }

  /** Begins anew with the server's ticks, whose `type` counts the tabs from 1. */
  reset(ticks: readonly { type: number; select: number }[], bag: readonly BagRune[]) {
    for (const { type, select } of ticks) {
      if (this.tabs[type - 1]) this.tabs[type - 1].isTicked = select === 1;
    }
    this.runes = byTemplate(bag);
    this.keep(({ quality }) => this.tabs.some((tab) => tab.isTicked && tab.quality === quality));
  }

  /** What was listed keeps the player's choice; what is new goes by its tick. */
  follow(bag: readonly BagRune[]) {
    const listed = new Set(this.runes.map(({ id }) => id));
    this.runes = byTemplate(bag);
    this.keep((rune) => (listed.has(rune.id) ? this.has(rune) : !!this.tabs[rune.quality - 1]?.isTicked));
  }

  toggleTab(index: number) {
    const tab = this.tabs[index];
    tab.isTicked = !tab.isTicked;
    for (const rune of this.runes) if (rune.quality === tab.quality) this.set(rune, tab.isTicked);
  }

  set({ id }: BagRune, isSelected: boolean) {
    if (isSelected) this._selected.add(id);
    else this._selected.delete(id);
  }

  private keep(isSelected: (rune: BagRune) => boolean) {
    this._selected = new Set(this.runes.filter(isSelected).map(({ id }) => id));
  }
}

function byTemplate(bag: readonly BagRune[]): BagRune[] {
  const all = new Map<string, BagRune>();
  for (const rune of bag) all.set(rune.id, { ...rune, count: rune.count + (all.get(rune.id)?.count ?? 0) });
  return [...all.values()];
}
