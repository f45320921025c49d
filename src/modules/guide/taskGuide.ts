import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { GuideEnum } from './GuideEnum';

/** A task may name a guide that shows after a while: "3000;100001". */
export function onChangeTask() {
  const { guideManager, user } = Global.model;
  guideManager.onTaskChange();
  timer.clear(showTaskGuide, showTaskGuide);
  const [delay, guideId] = user.curTaskVo?.guides.split(';') ?? [];
  if (guideId) timer.once(Number(delay), showTaskGuide, showTaskGuide, [Number(guideId)]);
}

/** Not while the player is among the monsters that the task asks for. */
function showTaskGuide(guideId: number) {
  const { enmity, guideManager, tabBase, user } = Global.model;
  if (user.appointMonBaseID && enmity.isHasMon(user.appointMonBaseID)) return;
  const row = tabBase.tbGuideData[guideId];
  if (!row) return;
  row.openTerm = [GuideEnum.GUIDE_OPEN_MAIN_TYPE_TASK, user.curTaskVo.id, user.mainTaskStatus].join();
  guideManager.onTryShowGuide(guideId);
}
