/*
 * Gives the friend windows made-up content. `windowSamples` holds the parameters with which each
 * window opens, and `told` builds the two messages that fill the friend list, the blacklist and
 * the applications. Both spread the one `player` and override what differs, and the id 'here' ties
 * the chat's friend to an entry of the friend list.
 */
import { create } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import { RelationshipEnum, SC610_FriendListSchema, SC624_FriendApplyListSchema } from '#proto/friend';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { layers } from '../../ui/layers';
import { UIEnum } from '../../ui/UIEnum';
import { FriendsSearchMediator } from './FriendsSearchMediator';
import type { OptionsParams } from './options/OptionsMediator';

/**
 * Its positions 1 to 5 make the options menu show five of its six position buttons.
 */
const player = {
  id: 'resident1',
  name: '风清扬',
  lv: 76,
  vocation: 1,
  sex: 1,
  online: true,
  vipLv: 0,
  power: 128_400,
  teamId: '',
  familyId: 'f1',
  familyname: '华山剑宗',
  familyPosition: 6,
  canOptPositions: [1, 2, 3, 4, 5],
};

export const windowSamples: WindowSamples = {
  FriendsSearch: { type: FriendsSearchMediator, params: () => RelationshipEnum.FRIEND },
  [UIEnum.FRIEND_CHAT]: {
    params: () => ({ host: layers.layUiContainer, friend: { ...player, id: 'here' } }),
  },
  [UIEnum.PLAYER_OPTIONS]: {
    // The `undefined` is an empty place. The menu drops it, so at most four options are left, in
    // two rows.
    params: (): OptionsParams => ({
      player,
      options: ['VIEW_EQUIP', 'ADD_FRIEND', 'ADD_BLACKLIST', undefined, 'EXPEL_FAMILY'],
      anchor: layers.layUiContainer,
    }),
  },
};

export const told: Told = () => [
  create(SC610_FriendListSchema, {
    result: ResultTypeEnum.SUCCESS,
    friendList: [
      {
        ...player,
        id: 'away',
        name: '令狐冲',
        online: false,
        offlineTime: new Date(2027, 0, 4).getTime(),
        familyname: '',
        teamId: '',
      },
      { ...player, id: 'here', teamId: 't1' },
    ],
    blackList: [{ ...player, id: 'foe', name: '左冷禅' }],
  }),
  create(SC624_FriendApplyListSchema, { list: [{ ...player, id: 'new', name: '仪琳', lv: 30 }] }),
];
