import { TIP_NO_NAME } from '../../../../src/core/commonWords';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { RENAME_CARD, TIP_NAME_TAKEN, TIP_RENAMED } from '../../../../src/modules/rename/terms';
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
      des: '使用后可更改一次角色的名字。',
    }),
  ]),
  ...sell(RENAME_CARD, 200),
  tips({
    [TIP_NO_NAME]: '名称只能由1至8个汉字、字母或数字组成',
    [TIP_NAME_TAKEN]: '该名称已被使用',
    [TIP_RENAMED]: '改名成功',
  }),
];
