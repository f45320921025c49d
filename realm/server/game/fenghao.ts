import { PropertyType } from '#proto/property';
import { fenghaoTables, gatesOf, TIP_TITLE_TOO_LOW } from '../../../src/modules/fenghao/tables';
import { propertyOf, refuse } from '../amounts';
import type { Feature } from '../feature';
import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

export function mayTransfer(player: Player, id: string): boolean {
  const gate = gatesOf(rowsOf(fenghaoTables.enterRows)).find(({ transferId }) => transferId === id);
  if (!gate || gate.title <= propertyOf(player, PropertyType.fengHaoId)) return true;
  return refuse(player, TIP_TITLE_TOO_LOW, gate.name);
}

export const commands: Feature['commands'] = {
  /** "@title 3" */
  title(player, lv) {
    if (!/^\d{1,2}$/.test(lv)) return false;
    sceneOf(player).change(player, { [PropertyType.fengHaoId]: Number(lv) });
    return true;
  },
};
