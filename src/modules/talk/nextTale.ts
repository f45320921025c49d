import { Global } from '../../core/Global';

/** The ids of the tasks whose talks he has told last, and as the newest. */
let last = '';
let newest = '';

/**
 * What the storyteller makes of the player's own way: what was said to him where he has handed in his tasks. The newest comes
 * first, for whoever has missed it; who asks on hears all from the beginning.
 */
export function nextTale(): string | undefined {
  const { scene, user } = Global.model;
  const here = user.mainTaskOver ? Infinity : (user.curTaskVo?.sortID ?? 0);
  const told = Object.values(user.taskVos)
    .filter(({ sortID, npc, talk }) => npc && talk && sortID < here)
    .sort((one, other) => one.sortID - other.sortID);
  const latest = told.at(-1);
  if (!latest) return undefined;
  const isNews = latest.id !== newest;
  const tale = isNews ? latest : told[(told.findIndex(({ id }) => id === last) + 1) % told.length];
  newest = latest.id;
  last = tale.id;
  const end = tale === latest ? '后事如何，且看少侠。' : '欲知后事，且听下回。';
  return `话说「${tale.title}」一回，${scene.npcVos[tale.npc].name}言道：\n${tale.talk}\n${end}`;
}
