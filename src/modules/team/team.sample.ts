import type { WindowSamples } from '../../app/gallery/windowSamples';
import { TeamApplyMediator } from './popups/TeamApplyMediator';
import { TeamInviteMediator } from './popups/TeamInviteMediator';

export const windowSamples: WindowSamples = {
  TeamInvite: { type: TeamInviteMediator },
  TeamApply: { type: TeamApplyMediator },
};
