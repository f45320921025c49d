import type { PlainEvent } from '../../core/EventEnum';
import type { TbMainMenu } from '../../core/tables/TbMainMenu';
import type { MainBtnBase } from './MainBtnBase';

/** How a feature's menu button differs from a plain one. */
export interface MenuButtonKind {
  /**
   * For a timed row: the server time at which its offer ends; nothing when there is none. Then the button switches
   * itself off. Without this, a timed row counts to the last day of its system's term "checkOpenTime".
   */
  endTime?(): number | undefined;
  /** Meanwhile the count-down stands still. */
  isPaused?(): boolean;
  /** A number on the icon; none while it is negative. */
  readonly count?: { read(): number; readonly changesWith: PlainEvent };
  /** In place of opening the row's window. */
  open?(row: TbMainMenu): void;
  /** A button of its own class, which answers clicks by itself. */
  make?(row: TbMainMenu): MainBtnBase;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** By the window that the buttons' rows open (`modName`). */
    menuButtons: Record<string, MenuButtonKind>;
  }
}
