import { byKey } from '../../core/tables/readLater';
import { SetVo } from './SetVo';

export const settingsTables = {
  /** All settings by their keys. */
  SetVo: byKey('Set_1', SetVo),
};
