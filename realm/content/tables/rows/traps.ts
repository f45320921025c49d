import { SpriteTypeEnum } from '#proto/base';
import {
  ADD_BLOCK,
  DEL_BLOCK,
  TrapDisplayType,
  trapTable,
} from '../../../../src/world/combat/trap/TRAP_CONFIG';
import { SkillDataConst } from '../../../../src/world/entity/SkillDataConst';
import { rows } from '../rows';

const FIGHTERS = [SpriteTypeEnum.PLAYER, SpriteTypeEnum.MONSTER];

export default [
  rows(trapTable, [
    {
      id: 'taiji',
      rangePars: [FIGHTERS, SkillDataConst.RANGE_CIRCLE, 130].join(';'),
      onAddMagicPro: ADD_BLOCK,
      onAddMagicPars: '3',
      onDelMagicPro: DEL_BLOCK,
      // Six blows, a second apart, of so many percent of its owner's attack.
      hitpars: '6,1000,1000',
      dealType: 1,
      dealTypePar: '40',
      // All must see what blocks their way, and a main effect is for the owner alone: this one lasts all its life.
      onAddEffect: 'skill/taiji_trap',
      disType: TrapDisplayType.DIS_TYPE_SINGLE,
    },
  ]),
];
