// What is worth doing when a chapter is over, until the next one opens.
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { idOf, readRewards } from '../../core/helpers/goods';
import { MessageManager } from '../../core/MessageManager';
import { RowKind, type TaskLine, taskObj } from './taskObj';
import { dawnAfter } from './terms';
import { whenItGoesOn } from './whenItGoesOn';

/** An activity that comes more often a day is no reason to stay. */
const RARE = 2;

/** What stands next in his list. */
export function nextLine(): TaskLine | undefined {
  const others = taskObj(0).filter(({ type }) => type !== RowKind.MAIN);
  return others.find(({ vo }) => !vo?.isDone) ?? others[0];
}

/** The best three in a few words each, with what they bring. */
export const worthDoing = () => [nextDeed(), activityTonight(), bountiesLeft()].filter(Boolean);

function nextDeed(): string {
  const { accept, branch } = nextLine()?.vo ?? {};
  if (!accept || !branch) return '';
  const gains = readRewards(branch.rewards, branch.rewardParams);
  return accept + gain(gains.map(idOf).at(-1));
}

/** The next one that he may join before the chapter opens. */
function activityTonight(): string {
  const dawn = dawnAfter(Global.serverTime);
  const [next] = Global.model.daily.huodongArrs
    .filter((one) => one.link && one.showTip && one.timeRange.length <= RARE)
    .filter((one) => !one.isBeyondPlayer && !one.lacksGuild && one.nextOpenTimeStamp < dawn)
    .sort((one, other) => one.nextOpenTimeStamp - other.nextOpenTimeStamp);
  return next ? next.huodongName + next.nextStart + gain(next.fbInfoPanelItems[0]) : '';
}

function bountiesLeft(): string {
  const { bountyTaskCount, dayLimit } = Global.model.bountyTask;
  return bountyTaskCount < dayLimit ? `悬赏榜还有${dayLimit - bountyTaskCount}张` : '';
}

const gain = (id = '') => {
  const name = Global.model.props.itemVos[id]?.name;
  return name ? `，得${name}` : '';
};

/** Who has told him the end also tells what is to come. */
export function tellSequel() {
  const { curTaskVo: row, sequel } = Global.model.user;
  if (!sequel) return;
  const words = `“${sequel}”，${whenItGoesOn()}，我给你留着座。睡前还来得及：${worthDoing().join('；')}。`;
  MessageManager.event(EventEnum.TOLD_FROM_AFAR, String(row.npc), words);
}
