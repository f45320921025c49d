import { Global } from '../../core/Global';
import type { TaskBaseVo } from '../../core/tables/TaskBaseVo';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { afterOthers } from '../../world/entity/figure/heroFirst';

/**
 * Nobody speaks, and nothing is there to choose from, before it can be seen: whom and what the main line leads to next is loaded
 * while the player is still at the step before.
 */
export function expectNext() {
  const { curTaskVo: row, taskVos } = Global.model.user;
  if (!row) return;
  expect(row);
  afterOthers(() => {
    for (const next of Object.values(taskVos)) if (next.sortID === row.sortID + 1) expect(next);
  });
}

function expect({ npc, conditiontype, conditionpars, linkpars1 }: TaskBaseVo) {
  const { figures, scene } = Global.model;
  const things = linkpars1.map((id) => scene.caijiTemplate[id]?.resId);
  for (const figure of [scene.npcVos[npc]?.res, ...things]) if (figure) figures.expect(figure);
  if (conditiontype === TaskConditionType.KILL) figures.expectMonster(conditionpars[0]);
}
