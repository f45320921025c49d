/*
 * Supplies sample parameters for the activity windows, keyed by sample name. One kind hands over
 * just a panel type and asks for a realm; the other does without one and writes the panel type and
 * its rows into the shared `operationActivity` model.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { OPERATION_EXCHANGE } from './terms';

const panel = (panelType: number) => ({
  of: UIEnum.OPERATION_ACTIVITY,
  params: () => panelType,
  needsRealm: true,
  veteranOnly: true,
});

/** As if the realm had listed all its events: it lists those that run. */
const listed = (panelType: number) => ({
  of: UIEnum.OPERATION_ACTIVITY,
  withoutRealm: true,
  params() {
    const { operationActivity, tabBase } = Global.model;
    const rows = Object.values(tabBase.tbMainActivityData).filter((row) => row.panelType === panelType);
    operationActivity.curPanelType = panelType;
    // The values alternate by index, so three rows get 0, 1, 0, and two rows are enough for both
    // values to turn up.
    operationActivity.onInitCurType(rows.map(({ id }, i) => ({ key: id, value: i % 2 })));
  },
});

export const windowSamples: WindowSamples = {
  OperationRebates: panel(21),
  OperationFestival: panel(22),
  OperationFair: panel(23),
  RebatesListed: listed(21),
  FestivalListed: listed(22),
  FairListed: listed(23),
  [OPERATION_EXCHANGE]: {
    params: () => Global.model.openActivity.getActivityPanelInfoByMainId('yyhd04').subActivityInfo[0],
  },
};
