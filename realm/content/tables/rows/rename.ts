/*
 * Defines the rename card, puts it on sale for 200 and supplies the tips for a new name. The rule
 * of one to eight characters stands in both the description and tip 42001, so they change
 * together.
 */
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { RENAME_CARD } from '../../items';
import { rows, tips } from '../rows';
import { sell } from '../shelves';
import { usableItem } from '../usableItem';

export default [
  rows(propsTables.itemVos, [
    usableItem({
      id: RENAME_CARD,
      name: '改名卡',
      icon: 'renameCard',
      quality: 3,
      mainType: 1,
      subType: PropTypeEnum.CHANG_ROLENAME,
      des: '使用后可更改一次角色的名字：1至8个汉字、字母或数字。',
    }),
  ]),
  ...sell(RENAME_CARD, 200),
  tips({
    42001: '名称只能由1至8个汉字、字母或数字组成',
    42002: '该名称已被使用',
    42003: '改名成功',
  }),
];
