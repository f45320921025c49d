import { byKey } from '../../core/tables/readLater';
import { PlatformGiftVo } from './PlatformGiftVo';

export const platformTables = {
  tbPlatFormGiftDate: byKey('platform_1', PlatformGiftVo, 'identity'),
};
