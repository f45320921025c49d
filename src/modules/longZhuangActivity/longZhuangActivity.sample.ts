/*
 * Builds a sample answer that opens the panel with three ranked players, the user among them.
 */
import { create } from '@bufbuild/protobuf';
import { SC816_OpenPanelSchema } from '#proto/activity';
import type { Told } from '../../../gallery/spokenRealm';
import { Global } from '../../core/Global';

/** He is the second of three. */
export const told: Told = () => {
  const { id, playerName } = Global.model.user;
  const people = [
    ['rich', '金满堂'],
    [id, playerName],
    ['here', '风清扬'],
  ];
  // The values fall by 100 a place: 1900, 1800, 1700. The user's 1800 at rank 2 agrees with
  // `count` and `param` below.
  const topThreePlayerRankInfo = people.map(([one, name], i) => ({
    id: one,
    name,
    rank: i + 1,
    value: String(1900 - 100 * i),
    sex: 1,
    vocation: 1,
    avatarId: '1,1,0',
  }));
  return [
    create(SC816_OpenPanelSchema, { id: 'dragonPlaces', count: 1800, param: 2, topThreePlayerRankInfo }),
  ];
};
