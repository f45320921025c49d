import { Global } from '../../core/Global';

/** In somebody's words it stands for one of his tales: he has more to say each time. */
export const TALE = '{tale}';

/** The ids of the tasks whose talks he has told. */
const told = new Set<string>();

/**
 * What the storyteller makes of the player's own way: what was said to him where he has handed in his tasks. What somebody has
 * missed is one of the last: he tells the newest that he hasn't told yet, and after the first he begins anew.
 */
export function nextTale(): string | undefined {
  const { scene, user } = Global.model;
  // At the end of a chapter he has handed in the one at which he stands.
  const here = (user.curTaskVo?.sortID ?? 0) + Number(user.mainTaskOver);
  const tales = Object.values(user.taskVos)
    .filter(({ sortID, npc, talk }) => npc && talk && sortID < here)
    // What has turned out one way for some and another for others he leaves to them.
    .filter((tale, _, all) => all.every((other) => other === tale || other.sortID !== tale.sortID))
    .sort((one, other) => other.sortID - one.sortID);
  if (tales.every(({ id }) => told.has(id))) told.clear();
  const tale = tales.find(({ id }) => !told.has(id));
  if (!tale) return undefined;
  told.add(tale.id);
  const end = tale === tales.at(-1) ? '后事如何，且看少侠。' : '欲知前情，且听下回。';
  return `话说「${tale.title}」一回，${scene.npcVos[tale.npc].name}言道：\n${tale.talk}\n${end}`;
}
