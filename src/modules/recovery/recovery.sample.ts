/*
 * Gives the gallery sample data: the parameters for the tips window, and a server message with
 * three resources in different states.
 */
import { create } from '@bufbuild/protobuf';
import { SC1208_GetResourceRecoveryLIstSchema } from '#proto/welfare';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { Recovery } from './Recovery';
import { ResourceTipsMediator } from './ResourceTipsMediator';

/**
 * The message spreads these first, so a field written after them wins: its second entry keeps a
 * total of 4 but has recoveryNum 0.
 */
const counts = { recoveryNum: 3, recoveryTotalNum: 4, vipRecoveryNum: 1, vipRecoveryTotalNum: 1 };

export const windowSamples: WindowSamples = {
  ResourceTipsMediator: {
    type: ResourceTipsMediator,
    // Being a function, it reads the models only when called; recycleresourceArr needs its first
    // entry by then.
    params: () => new Recovery(Global.model.recovery.recycleresourceArr[0], counts, Global.model.user.lv),
  },
};

/** Of the first there are some left, of the second only extra ones, and nothing of the third. */
export const told: Told = () => [
  create(SC1208_GetResourceRecoveryLIstSchema, {
    resourcelist: [
      { recoveryid: 1, ...counts },
      { recoveryid: 2, ...counts, recoveryNum: 0 },
      { recoveryid: 3, recoveryTotalNum: 2 },
    ],
  }),
];
