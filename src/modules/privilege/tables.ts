/*
 * Declares the privilege table, its rows found by card type.
 */
import { byKey } from '../../core/tables/readLater';
import { TbPrivilege } from './TbPrivilege';

export const privilegeTables = {
  tbPrivilegeList: byKey('vip_privilege_1', TbPrivilege, 'type'),
};
