/*
 * Takes skill rows from their raw text to the list of learned skills. The first test calls the
 * decoder alone; the second fills the models, lets SkillConfigManager parse the table and then
 * gives SkillManager the learned ids. The managers of the spare folder inherit the same static
 * lists, so what is changed through one is seen through the other.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { LearnedSkillDataSchema } from '#proto/skill';
import { CDManager } from '../../../core/helpers/CDManager';
import { SkillLvVo } from '../../../core/tables/SkillLvVo';
import { TbSkill } from '../../../core/tables/TbSkill';
import { giveModels, tableOf } from '../../../core/testModels';
import { SkillConfigManager as AllSkills } from '../spare/SkillConfigManager';
import { SkillManager as Skills } from '../spare/SkillManager';
import { decodeClientPar } from './SkillClientPar';
import { SkillConfigManager } from './SkillConfigManager';
import { SkillManager } from './SkillManager';

/**
 * The smallest number of fields that decodes, since ten throw. The eighth is bulletTime, and a
 * twelfth, which the tests append, holds the action commands.
 */
const ELEVEN_FIELDS = '0|0||||1|1|300||0|1';

test('the client parameters are read with their timelines, whatever quotes they use', () => {
  expect(decodeClientPar(ELEVEN_FIELDS, 1)).toMatchObject({
    targetChooseRole: 1,
    bulletTime: 300,
    actionCommand: undefined,
    targetChoosePar: '',
    bulletdoSkill: false,
  });
  const { actionCommand, disBulletPar } = decodeClientPar(
    "0|0||||1|1|0|[['line'],[7,1]]|0|1|7^1^2,150^3^4^[0,'a']##17^0",
    1,
  );
  // Numbers in this list come back as strings, while those in a command's pars stay numbers.
  expect(disBulletPar).toEqual([['line'], ['7', '1']]);
  // Commands are parted by #, so two in a row leave an undefined place between 7 and 17.
  expect(actionCommand).toMatchObject([
    { type: 7, enterParArr: ['2', '150'], code: 3, doCode: 4, pars: [0, 'a'] },
    undefined,
    { type: 17, enterPar: '', pars: [] },
  ]);
  expect(() => decodeClientPar('0|0||||1|1|300||0', 5)).toThrow('释放点规则没有,技能id:5');
  expect(() => decodeClientPar(`${ELEVEN_FIELDS}|7`, 5)).toThrow('进入参数类型没有,skillID:5');
});

test('a bad row and an unknown skill of the login leave the others as they are', () => {
  const logged = vi.spyOn(console, 'error').mockReturnValue();
  const level = { id: '110100', lv: 3, mod: 'pull,70;selfBuff,warCry' };
  giveModels({
    tabBase: {
      tbSkillData: tableOf(TbSkill, 'id', [
        { id: 110000 },
        { id: 110050, clientPar: `${ELEVEN_FIELDS}|1^0^0^0^0^[` },
        { id: 110100, cdTime: 5000, clientPar: ELEVEN_FIELDS },
      ]),
    },
    skill: { skillLvs: tableOf(SkillLvVo, 'id', [level]), getAttackSkillid: () => '110000' },
    user: { data: { vocation: 1 } },
  });
  SkillConfigManager.init();
  const learned = ['999999', '110100'].map((id) => create(LearnedSkillDataSchema, { id, lv: 3 }));
  SkillManager.init(learned);

  // One error is for row 110050, whose list never closes, the other for the unknown id 999999.
  expect(logged).toHaveBeenCalledTimes(2);
  // 110000 was not among the learned ids: the attack of the vocation is put in front.
  expect(SkillManager.allLearnSkill.map(({ id }) => id)).toEqual(['110000', '110100']);
  const skill = SkillManager.getSkillVo(110100)!;
  expect([skill.bulletTime, skill.strengthensCaster]).toEqual([300, true]);
  skill.leftCdTime = 0;
  expect(CDManager.isReady('110100')).toBe(false);

  // Three digits behind the prefix still lead to the row of 110100, and the template has level 1,
  // not 3.
  const template = SkillManager.getSkillTemplate('110100003');
  expect([template.idPrefix, template.lv, template.costMagicList]).toEqual([110100, 1, undefined]);
  expect(SkillManager.findSkillTemplate('999999')).toBeUndefined();
  expect(() => SkillManager.getSkillTemplate('999999')).toThrow('未知技能ID:999999');

  // The bad row is left out, and a missing cdTime reads as 0.
  expect(AllSkills.getAllSkill().map(({ cdTime }) => cdTime)).toEqual([['0'], ['5000']]);
  // A record takes the place of the one that was learned, or comes behind all.
  for (const id of ['110000', '110100002']) Skills.editUpdateSkill(Skills.getModelWidthTalents(id, []));
  expect(SkillManager.allLearnSkill.map(({ id }) => id)).toEqual(['110000', '110100', '110100002']);
});
