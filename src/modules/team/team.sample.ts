import { create } from '@bufbuild/protobuf';
import { SC562_TeamPanelRefSchema } from '#proto/team';
import type { Told } from '../../app/gallery/spokenRealm';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { TeamApplyMediator } from './popups/TeamApplyMediator';
import { TeamInviteMediator } from './popups/TeamInviteMediator';

export const windowSamples: WindowSamples = {
  TeamInvite: { type: TeamInviteMediator },
  TeamApply: { type: TeamApplyMediator },
};

export const told: Told = () => [
  create(SC562_TeamPanelRefSchema, {
    list: [
      { id: 'team', name: '风清扬', lv: 76, resId: 'captain', list: [{ id: 'captain', sex: 1 }], count: 2 },
    ],
  }),
];
