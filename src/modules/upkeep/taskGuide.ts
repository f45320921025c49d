import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';

/** The kind of a guide's opening that waits for a task. */
const BY_TASK = '1';

/** A task may name a guide that shows after a while: "3000;100001". */
export function onChangeTask() {
  const { guide, user } = Global.model;
  guide?.onTaskChange();
  timer.clear(showTaskGuide, showTaskGuide);
  const [delay, guideId] = user.curTaskVo?.guides.split(';') ?? [];
  if (guideId) timer.once(Number(delay), showTaskGuide, showTaskGuide, [Number(guideId)]);
}

/** Not while the player is among the monsters that the task asks for. */
function showTaskGuide(guideId: number) {
  const { enmity, guide, tabBase, user } = Global.model;
  if (user.appointMonBaseID && enmity.isHasMon(user.appointMonBaseID)) return;
  const row = guide && tabBase.tbGuideData[guideId];
  if (!row) return;
  row.openInfos.splice(0, Infinity, BY_TASK, user.curTaskVo.id, String(user.mainTaskStatus));
  row.openTerm = row.openInfos.join(',');
  guide.onTryShowGuide(guideId);
}
