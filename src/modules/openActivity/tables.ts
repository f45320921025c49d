/*
 * Declares the rows that `OpenActivityModel.getSubDataByMainid` groups by their event.
 */
import { byKey } from '../../core/tables/readLater';
import { TbSubActivity } from '../../ui/activity/TbSubActivity';

export const openActivityTables = {
  tbSubActivityData: byKey('activities_sub_1', TbSubActivity),
};
