/*
 * Gives the gallery two pages of the ranking window to show by themselves, without the window
 * around them.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { NewAtRankInfoMediator } from './NewAtRankInfoMediator';
import { ShobakActiveMediator } from './ShobakActiveMediator';
import { atRankPlace } from './terms';

/** The first contest: it has two events, where all else has one. */
function contest(): number {
  const { newAtRank, tabBase } = Global.model;
  const { tab, panel } = atRankPlace;
  const rows = Object.values(tabBase.tbMainActivityData);
  // The window normally fills the model, so the sample does it from the tables, with the same
  // panel and tab.
  newAtRank.initActivityData(rows.filter((row) => row.panelType === panel && row.tabType === tab));
  // Names and ids come from the same groups, so the lookup always finds a list.
  return newAtRank.activityNams.findIndex((title) => newAtRank.activityIDS.get(title)!.length > 1);
}

export const windowSamples: WindowSamples = {
  RankContest: { type: NewAtRankInfoMediator, withoutRealm: true, params: contest },
  SiegeIntroduction: { type: ShobakActiveMediator, withoutRealm: true },
};
