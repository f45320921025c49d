import { GameEnum } from '../../core/GameEnum';
import type { TbMainMenu } from '../../core/tables/TbMainMenu';

const { POS_TYPE_LEFT, POS_TYPE_REIGHT, POS_TYPE_MIDDLE } = GameEnum;

/** The rows of the main menu by where their buttons stand, and by the group that holds them. */
export class MainMenus {
  /** In the order of `sort`. The members of groups have no place of their own. */
  readonly byPos = new Map<number, TbMainMenu[]>();
  /** Without their heads, in the order of `sort`. */
  readonly byGroup = new Map<number, TbMainMenu[]>();

  constructor(rows: readonly TbMainMenu[]) {
    for (const row of [...rows].sort((a, b) => a.sort - b.sort || a.id - b.id)) {
      const { id, groupID, posType } = row;
      const isAtSide = posType === POS_TYPE_LEFT || posType === POS_TYPE_REIGHT;
      if (groupID > 0 && groupID !== id) add(this.byGroup, groupID, row);
      else add(this.byPos, isAtSide ? POS_TYPE_MIDDLE : posType, row);
    }
  }
}

function add(lists: Map<number, TbMainMenu[]>, key: number, row: TbMainMenu) {
  lists.set(key, [...(lists.get(key) ?? []), row]);
}
