/*
 * Tests the skill model together with the managers, the proxy and the helpers that work on it.
 * Before each test a new SkillModel is put among small hand-made models and tables; the tests then
 * learn skills, fill the bag or alter rows, and compare what the getters answer. The bag and the
 * spared skills are read through variables of this file, so a test can change them halfway.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { LearnedSkillDataSchema } from '#proto/skill';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { TbPlace } from '../../core/tables/simpleRecords';
import { SkillLvVo } from '../../core/tables/SkillLvVo';
import { TbSkill } from '../../core/tables/TbSkill';
import { giveModels, tableOf } from '../../core/testModels';
import { SkillConfigManager } from '../../world/combat/skills/SkillConfigManager';
import { SkillManager } from '../../world/combat/skills/SkillManager';
import type { SkillData } from './SkillData';
import { SkillModel } from './SkillModel';
import { SkillProxy } from './SkillProxy';
import * as books from './spare/books';
import { getSkillRealID, isCanAtt, isContinue, isNeedTarget } from './spare/skills';
import { TbSecretItem, TbRoleSkill } from './tables';
import {
  Branch,
  growthOf,
  manaFor,
  placeForBook,
  SKILL_ACTIVATION,
  SKILL_TYPE_FORWARDLY,
  SKILL_VIEW_TYPE_UPLEVEL,
} from './terms';

/**
 * vi.mock is moved above the imports, so the function that its factory uses has to be hoisted as
 * well.
 */
const shown = vi.hoisted(() => vi.fn());
vi.mock('../../ui/UIManager', () => ({ UIManager: { show: shown } }));
vi.mock('../../ui/AppModule', () => ({}));
vi.mock('../../ui/loadAtlases', () => ({}));
// Here only the cool-down refuses a cast.
vi.mock('../../world/combat/targets/SkillUtils', () => ({
  SkillUtils: { checkCanUseSkill: (_: unknown, { id }: { id: string }) => CDManager.isReady(id) },
}));

/**
 * A and LATER share place 1, as its first and second stage.
 */
const [ATTACK, A, B, SPECIAL, LATER] = ['110000', '110100', '110200', '110400', '110101'];
/**
 * A cool-down of this size doesn't end while a test runs.
 */
const FAR = Number.MAX_SAFE_INTEGER;

let model: SkillModel;
let bag: Record<string, number>;
/**
 * '0' puts SPECIAL among the spared skills; with another value none is spared.
 */
let usesSpecial: string;

/**
 * Level 4 costs 'page,4' and has the parameter '40', so an expected figure shows which row was
 * read.
 */
const branchRow = (level: number, type = 2) =>
  Object.assign(new TbRoleSkill(), {
    skillID: A,
    type,
    level,
    upCost: `page,${level}`,
    param: `${level}0`,
  });

function learn(...ids: string[]) {
  SkillManager.init(ids.map((id) => create(LearnedSkillDataSchema, { id, lv: 1 })));
}

beforeEach(() => {
  [model, bag, usesSpecial] = [new SkillModel(), {}, '1'];
  const places = { [ATTACK]: '', [A]: '1_1', [LATER]: '1_2', [B]: '2_1', [SPECIAL]: '4_1' };
  const skills = Object.entries(places).map(([id, pos]) => ({
    id: Number(id),
    pos,
    pro: 1,
    type: SKILL_TYPE_FORWARDLY,
  }));
  // Own properties take precedence over what the class provides. They can't be assigned again, but
  // the tables in them stay open, and later tests add rows.
  Object.defineProperties(model, {
    userInitialSkills: { value: { '1_1': { skillid: `${ATTACK}1` }, '1_5': { skillid: `${ATTACK}2` } } },
    skillLvs: { value: { [`${B}_0`]: Object.assign(new SkillLvVo(), { lvUpCostPars: 'book,1;other,9' }) } },
  });
  giveModels({
    skill: model,
    user: {
      lv: 5,
      data: { vocation: 1, commonData: { lv: 5 } },
      userData: { playerData: { commonData: { lv: 5 } } },
    },
    entityMgr: { getMainChar: () => ({ getComponent: () => ({ getDefaultSkillId: () => ATTACK }) }) },
    settings: {
      // A getter, because usesSpecial changes in the middle of a test.
      get sparedSkills() {
        return usesSpecial === '0' ? [SPECIAL] : [];
      },
    },
    props: {
      // Looks at the variable on each call, since tests put a new object into bag.
      checkItemEnough: (id: string, count: number) => (bag[id] ?? 0) >= count,
      allBags: {
        // One entry for each stack: { middle: 11 } gives eleven entries with a count of 1.
        get values() {
          return Object.entries(bag).flatMap(([id, stacks]) =>
            Array.from({ length: stacks }, () => ({ id, count: 1 })),
          );
        },
      },
    },
    quickBar: { initData() {} },
    tabBase: {
      tbSkillData: tableOf(TbSkill, 'id', skills),
      tbRoleSkillList: [branchRow(4), branchRow(5), branchRow(3, Branch.might)],
      tbRoleSkillDescribeList: [{ skillID: A, type: 2, describe: '+{0}%' }],
      tbRoleSkillSetData: { branch1: { value: 'stronger' }, branch2: { value: 'cheaper' } },
      tbSecretItemData: tableOf(TbSecretItem, 'id', [
        { id: 'middle', grade: 1 },
        { id: 'senior', grade: 2 },
      ]),
      tbSecretPosData: tableOf(TbPlace, 'id', [
        { id: 2, needGod: 'checkLevel', addExp: '99' },
        { id: 1, needGod: 'checkLevel', addExp: '1' },
      ]),
    },
  });
});

test('a slot shows the skill that was learned for it, with its level', () => {
  SkillManager.init([create(LearnedSkillDataSchema, { id: B, lv: 3 })]);
  // Sorted by id so that the order of the slots doesn't matter. Undefined entries go to the end
  // without reaching the comparison.
  const [, second] = model.getSkillDataByJob(1).toSorted((one, other) => one!.ID.localeCompare(other!.ID));
  expect([second!.ID, second!.lv]).toEqual([B, 3]);
});

test('a mastery has its chance first, then its gain', () => {
  const params: Record<number, string> = { [Branch.might]: '20', [Branch.mastery]: '30,50' };
  // '20' is a gain of 20%, hence 1.2; '30,50' is split into 0.3 and 0.5.
  expect(growthOf((branch) => params[branch])).toMatchObject({
    power: 1.2,
    masterChance: 0.3,
    masterGain: 0.5,
  });
});

test('automatic play takes the skills in turn; one that is not ready keeps its turn', () => {
  learn(A, B, SPECIAL);
  usesSpecial = '0';
  const next = (times: number) => Array.from({ length: times }, () => model.getAutoPlayNextSkillId());
  expect(next(4)).toEqual([A, B, A, B]);
  CDManager.setCD(A, FAR);
  // A is cooling down, so B is taken both times instead of every other time.
  expect(next(2)).toEqual([B, B]);
  CDManager.setCD(B, FAR);
  // With A and B cooling and SPECIAL spared, only the default attack is left.
  expect(next(1)).toEqual([ATTACK]);
  usesSpecial = '1';
  // No longer spared, SPECIAL goes before the default attack.
  expect(next(1)).toEqual([SPECIAL]);
});

test("automatic play leaves out the plain attack of the player's own job, and a heal for who is nearly whole", () => {
  // B plays the plain attack of job 2 here, and the player has 80 of 100 life.
  const [SLASH, dataInfo] = [B, { curHp: 80, maxHp: 100 }];
  const player = { dataInfo, getComponent: () => ({ getDefaultSkillId: () => SLASH }) };
  Object.assign(Global.model.entityMgr, { getMainChar: () => player });
  Global.model.user.data.vocation = 2;
  Object.assign(model.userInitialSkills, { '2_1': { skillid: `${SLASH}1` } });
  const heal = Object.assign(new SkillLvVo(), { id: A, lv: 1, mod: 'heal,25' });
  vi.spyOn(SkillConfigManager, 'getSkillLvConfig').mockImplementation((id) =>
    id === Number(A) ? heal : undefined,
  );
  learn(A, SPECIAL);
  const next = () => Array.from({ length: 3 }, () => model.getAutoPlayNextSkillId());
  // Neither the plain attack nor the heal has a turn, so SPECIAL comes each time.
  expect(next()).toEqual([SPECIAL, SPECIAL, SPECIAL]);
  // At 70 of 100 the heal joins in; the limit lies somewhere between the two values.
  dataInfo.curHp = 70;
  expect(next()).toEqual([A, SPECIAL, A]);
  // Gives the other tests the real getSkillLvConfig back.
  vi.restoreAllMocks();
});

test('a cool-down that the server tells ends when it says so', () => {
  const now = vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(1000);
  const tell = (leftTime?: number) => SkillProxy.instance['onCoolDown']({ skillId: A, leftTime } as never);
  // The table's own duration, which counts when the message names no time.
  model.getSkillDataByID(A).baseData!.cdTime = 5000;
  // The clock stands at 1000, so 3000 left ends at 4000. 0 means that it ends now, at 1000, and
  // must not be mistaken for a missing value, which gives 1000 + 5000.
  expect([3000, 0, undefined].map((left) => (tell(left), CDManager.getCD(A)))).toEqual([4000, 1000, 6000]);
  now.mockRestore();
});

test('a login that tells of skills learned meanwhile activates them, and announces the last', () => {
  learn(A);
  SkillProxy.instance.learn([{ id: A }]);
  // A was known already, so there is nothing to announce.
  expect(shown).not.toHaveBeenCalled();
  // A is told again along with two new ones; a single window opens, for SPECIAL as the last.
  SkillProxy.instance.learn([A, B, SPECIAL].map((id) => ({ id })));
  expect(shown.mock.calls).toEqual([[SKILL_ACTIVATION, SPECIAL]]);
  // ATTACK is in the list without having been told, and A is there once.
  expect(SkillManager.allLearnSkill.map(({ id }) => id)).toEqual([ATTACK, A, B, SPECIAL]);
  expect(model.getSkillDataByID(B)).toMatchObject({ isActivation: true, lv: 1 });
});

test('a slot shows the learned skill, else the first; active ones lead, and asking ends no cool-down', () => {
  learn(LATER, SPECIAL);
  CDManager.setCD(SPECIAL, FAR);
  // By place the slots would be LATER, B, none, SPECIAL. The two learned ones move to the front,
  // and the place without a skill ends up last.
  expect(model.mySkillList.map((skill) => skill?.ID)).toEqual([LATER, SPECIAL, B, undefined]);
  expect(isCanAtt(model.getSkillDataByID(`${SPECIAL}003`))).toBe(false);
  // The position 1_2 is asked for, not places 1 and 2, so only LATER fits.
  expect(model.getAllSkillByProAndPos(1, ['1', '2']).map(({ ID }) => ID)).toEqual([LATER]);
  // For the plain attack the row '1_5' fits job 1 at level 5, hence the 2 at the end; A gets its
  // level 1 in three digits.
  expect([getSkillRealID(ATTACK), getSkillRealID(A)]).toEqual([`${ATTACK}2`, `${A}001`]);
});

test('each page selects the first skill that the bag and the level allow; a level costs what the present row says', () => {
  learn(A);
  const skill = model.getSkillDataByID(A);
  skill.levelArr[2] = 4;
  model.curSelVo = model.getSkillDataByID(SPECIAL);
  // With an empty bag no skill can be learned, and the index stays with the selected SPECIAL,
  // behind A and B.
  expect(model.firstCanUpIndex).toBe(2);
  bag = { book: 1, page: 4 };
  // Only the first part of 'book,1;other,9' is the cost, so one book is enough for B at index 1.
  expect(model.firstCanUpIndex).toBe(1);
  // Conditions and parameters belong together by position: checkLevel is second, so 6 is needed
  // and the player has 5.
  Object.assign(model.skillLvs[`${B}_0`]!, { lvUpCondition: 'checkSkillExist;checkLevel', lvUpPars: 'a;6' });
  expect(model.firstCanUpIndex).toBe(2);
  model.curViewType = SKILL_VIEW_TYPE_UPLEVEL;
  // On this page A comes first, as four pages pay for its second branch; the price is in the row
  // of level 4, not 5.
  expect([model.firstCanUpIndex, skill.firstCanUpIndex, skill.getCostArr(2)]).toEqual([0, 2, ['page', '4']]);
  expect([skill.branchInfo(2), skill.branchInfo(2, 1)]).toEqual(['+40%', '+50%']);
  // There is no row for level 6, so level 5 is the last: no cost, no raise and an empty text for
  // the level after it.
  skill.levelArr[2] = 5;
  expect([skill.getCostArr(2), skill.isCanUpLevel, skill.branchInfo(2, 1)]).toEqual([undefined, false, '']);
});

test('a skill is described, and costs, what its branches have made of it; other figures stay', () => {
  const skill = model.getSkillDataByID(A);
  // Only 170 equals the hurtRatio, so only that figure may grow; the 5 counts foes.
  model.skillLvs[`${A}_1`] = Object.assign(new SkillLvVo(), { dscParams: '5,170', hurtRatio: 170 });
  skill.baseData!.desc1 = '{0} foes, {1}%';
  skill.lv = 1;
  expect(skill.curInfo).toBe('5 foes, 170%');
  // The row of level 3 has '30', which makes the power 1.3, and 170 * 1.3 = 221.
  skill.levelArr[Branch.might] = 3;
  // Strips the colour tags that are put around a figure once it has grown.
  const info = () => skill.curInfo.replace(/<[^>]*>/g, '');
  expect(info()).toBe('5 foes, 221%');
  // Now 170 is the value of the heal effect. The 'heal' in the first part is a value of selfBuff
  // and must not be taken for the effect.
  Object.assign(model.skillLvs[`${A}_1`]!, { hurtRatio: 0, mod: 'selfBuff,heal;heal,170' });
  expect(info()).toBe('5 foes, 221%');
  skill.levelArr[Branch.thrift] = 4;
  // 40% off 20 leaves 12; B has no branch rows and pays in full; 9.5 shows that the result isn't
  // rounded.
  expect([model.manaFor(`${A}001`, 20), model.manaFor(B, 20), manaFor(10, { costShare: 0.95 })]).toEqual([
    12, 20, 9.5,
  ]);
  // The levels remain, but without these rows no branch counts, and the plain figures return.
  Object.assign(Global.model.tabBase, { tbRoleSkillSetData: {} });
  expect([skill.curInfo, model.manaFor(A, 20)]).toEqual(['5 foes, 170%', 20]);
});

test('books: closed places do not count, unnamed ones keep theirs, and the bag comes in full rows', () => {
  bag = { middle: 11, potion: 3 };
  // Eleven books don't fit into one row of ten, so the bag is filled up to twenty cells.
  expect([books.secretBagItem().length, books.isHasCanUseSecretItem()]).toEqual([20, false]);
  model.wearBooks([
    { key: 1, value: 'middle' },
    { key: 9, value: 'senior' },
  ]);
  // Key 9 has no place in the table and is passed over, so its book isn't among the ids either.
  expect(model).toMatchObject({ secretPosPropIDS: ['middle'], isSecretPosAllSenior: false });
  model.wearBooks([{ key: 1, value: 'senior' }]);
  model.wearBooks([]);
  // The empty message left 'senior' in place 1. Place 2 opens at level 99 and the player has 5, so
  // it doesn't spoil the result.
  expect([model.secretPosArr[0].propID, model.isSecretPosAllSenior]).toEqual(['senior', true]);
  expect([books.secretBagItem().length, books.isHasCanUseSecretItem()]).toEqual([20, true]);
  bag = {};
  // Even an empty bag shows one full row.
  expect(books.secretBagItem()).toHaveLength(10);
});

test('a book takes the place of a lesser one of its kind, else a free one, else that which the player gives up', () => {
  const book = (type: number, grade: number) => ({ type, grade });
  const free = {};
  const [attack, life] = [{ book: book(1, 1) }, { book: book(2, 2) }];
  // In turn: a better book of the same kind goes before the free place and the given one; an equal
  // one finds the same place but is needless; a new kind takes the free place; with none free it
  // has no place, unless one is given up.
  expect([
    placeForBook(book(1, 2), [life, attack, free], life),
    placeForBook(book(1, 1), [life, attack, free]),
    placeForBook(book(3, 1), [life, free]),
    placeForBook(book(3, 1), [life, attack]),
    placeForBook(book(3, 1), [life, attack], life),
  ]).toEqual([
    { place: attack, isNeedless: false },
    { place: attack, isNeedless: true },
    { place: free, isNeedless: false },
    { place: undefined, isNeedless: false },
    { place: life, isNeedless: false },
  ]);
});

test('a book comes out of the box of its grade', () => {
  const value = (value: string) => ({ value });
  Object.assign(Global.model.tabBase, {
    tbSecretConfigData: {
      middleItem: value('boxM#3'),
      seniorItem: value('boxS#9'),
      LinkID: value('7;8'),
    },
  });
  expect([books.middleItem(), books.seniorItem(), books.linkIDS()]).toEqual([
    ['middle'],
    ['senior'],
    ['7', '8'],
  ]);
  // The box is what stands before the '#'; an item that is no book gets an empty string.
  expect(['middle', 'senior', 'potion'].map(books.getBoxID)).toEqual(['boxM', 'boxS', '']);
});

test('skills that strike around need no target, and later stages stand behind the first', () => {
  const skill = (rangeType: string) => ({ baseData: { rangeType } }) as unknown as SkillData;
  // The codes have to be compared whole, since 'T10' begins with 'T1'.
  expect(['T1', 'T10'].map((type) => isNeedTarget(skill(type)))).toEqual([true, false]);
  // The number behind the underscore is the stage: 1 starts a skill, 2 continues it.
  expect(['1_1', '1_2'].map((pos) => isContinue({ pos }))).toEqual([false, true]);
});
