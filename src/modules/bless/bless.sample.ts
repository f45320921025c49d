import { create } from '@bufbuild/protobuf';
import { SC2860_BlessInfoSchema, SC2862_LvBlessInfoSchema } from '#proto/bless';
import type { Told } from '../../app/gallery/spokenRealm';
import { Global } from '../../core/Global';

/** Of the day's blessings, he has had two for money and one for experience. */
export const told: Told = () => {
  const rows = Object.values(Global.model.bless.moneyRows);
  return [
    create(SC2860_BlessInfoSchema, { ids: rows.slice(2).map(({ id }) => id) }),
    create(SC2862_LvBlessInfoSchema, { count: 1 }),
  ];
};
