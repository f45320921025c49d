import { create } from '@bufbuild/protobuf';
import { SC849_FirstRechargeInfoSchema } from '#proto/activity';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import { FirstChargeModule } from './spare/FirstChargeModule';

export const windowSamples: WindowSamples = { FirstChargeTiers: { type: FirstChargeModule } };

const { RUNNING, CLAIMABLE, CLAIMED } = ClaimStatus;
const toCome = [RUNNING, RUNNING, RUNNING, RUNNING];

/** The first day has earned an extra reward, the second a free one, and on the third he may top up. */
export const told: Told = () => [
  create(SC849_FirstRechargeInfoSchema, {
    cycle: 1,
    state: [CLAIMED, CLAIMABLE, CLAIMED, ...toCome],
    exState: [CLAIMABLE, RUNNING, RUNNING, ...toCome],
  }),
];
