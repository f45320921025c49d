import type { Row } from '../../src/core/tables/record';
import type { TbMainMenu } from '../../src/core/tables/TbMainMenu';
import type { TbSysOpen } from '../../src/core/tables/TbSysOpen';
import type { Player } from '../Player';

export interface Invented {
  system: Row<typeof TbSysOpen> & { id: number };
  /** Without it the system has no button. */
  menu?: Row<typeof TbMainMenu>;
}

/** Gives the client systems that no table has, and lets them open: the menus can be filled as no realm fills them. */
export function inventSystems(player: Player, list: Invented[]) {
  return player.ask(({ tabBase, openings }, invented: Invented[]) => {
    const add = <T extends object>(table: Record<number, T>, id: number, columns: object) => {
      const type = Object.values(table)[0].constructor as new () => T;
      table[id] = Object.assign(new type(), columns);
    };
    for (const { system, menu } of invented) {
      const { id, icon } = system;
      add(tabBase.tbSysOpenData, id, { mainID: id, ...system });
      if (menu) add(tabBase.tbMainMenuData, id, { id, icon, lines: 1, sort: id, onShow: 1, ...menu });
    }
    openings.announce(invented.map(({ system }) => system.id));
  }, list);
}
