/** A button that stands in some dungeons, where the folded menu was. */
export interface DungeonButton {
  readonly name: string;
  /** The name of a picture in `assets/ui/funcBtn`. */
  readonly icon: string;
  /** Asked on each map. */
  when(): boolean;
  run(): void;
  /** Stands under it. It is read again with `UPDATE_EXPAddRate` and `PRIVILEGE_INFO`. */
  caption?(): string;
  /** Shows or hides what points at the button, whenever the buttons come or go. */
  hint?(isShown: boolean): void;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** From the right. */
    dungeonButtons: readonly DungeonButton[];
  }
}
