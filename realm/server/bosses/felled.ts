import { sceneTables } from '../../../src/world/scene/tables';
import { fieldBosses } from '../../content/bosses';
import type { Deed } from '../rules/deeds';
import { rowsOf } from '../tables';

/**
 * The `subType` of the boss that a deed has felled, if any. One of the field counts for whoever has spent a challenge on
 * it, each other one for all who have hurt it.
 */
export function bossFelledBy(deed: Deed): number | undefined {
  if (deed.kind === 'fieldBoss') return fieldBosses.find(({ type }) => type === deed.type)?.subType;
  if (deed.kind !== 'kill') return undefined;
  const subType = rowsOf(sceneTables.monsterTemps)[deed.monsterId]?.subType;
  return fieldBosses.some((one) => one.subType === subType) ? undefined : subType || undefined;
}
