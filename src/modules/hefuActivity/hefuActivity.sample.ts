/*
 * Prepares a gallery sample of the spending rank by writing made-up entries into the model before
 * the page opens.
 */
import { create } from '@bufbuild/protobuf';
import { ActivityPlayerRankInfoSchema } from '#proto/activity';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { MainId } from '../../ui/activity/terms';
import { HefuConsumeRankMediator } from './HefuConsumeRankMediator';

/** Somebody else leads, and the third place is still free. */
function contest() {
  const { openActivity, user } = Global.model;
  // Order matters, since the page matches entries to places by index. The second carries the
  // player's own id, so his place reads 2. The empty one becomes a message without an id, which
  // the page treats as a free place.
  const people = [
    { id: 'rich', name: '金满堂', value: '88000', rank: 1, sex: 1, vocation: 1, avatarId: '1,2,3' },
    { id: user.id, name: user.playerName, value: '5200', rank: 2 },
    {},
  ];
  const panel = openActivity.getActivityPanelInfoByMainId(MainId.MERGE_RANK);
  // This replaces the list in the shared model, where the page finds it under the id returned
  // below.
  panel.rankInfo = people.map((one) => create(ActivityPlayerRankInfoSchema, one));
  return MainId.MERGE_RANK;
}

export const windowSamples: WindowSamples = {
  HefuConsumeRank: { type: HefuConsumeRankMediator, withoutRealm: true, params: contest },
};
