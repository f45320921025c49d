import { RelationshipEnum } from '#proto/friend';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { layers } from '../../ui/layers';
import { UIEnum } from '../../ui/UIEnum';
import { FriendsSearchMediator } from './FriendsSearchMediator';
import type { OptionsParams } from './options/OptionsMediator';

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
  [UIEnum.FRIEND_CHAT]: { params: () => ({ host: layers.layUiContainer, friend: player }) },
  [UIEnum.PLAYER_OPTIONS]: {
    params: (): OptionsParams => ({
      player,
      options: ['VIEW_EQUIP', 'ADD_FRIEND', 'ADD_BLACKLIST', undefined, 'EXPEL_FAMILY'],
      anchor: layers.layUiContainer,
    }),
  },
};
