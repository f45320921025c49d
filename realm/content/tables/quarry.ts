import { worldBossLink, worldTypes } from '../bosses';
import { huntingGround } from './tasks/branch';

const worldBosses = worldTypes.flatMap(({ bosses }) => bosses);

/** A world boss or a monster of the open maps, by name, with the link that leads to it. */
export function quarry(name: string): { id: string; level: number; link: number } {
  const boss = worldBosses.find((one) => one.name === name);
  return boss ? { ...boss, link: worldBossLink(boss) } : huntingGround(name);
}
