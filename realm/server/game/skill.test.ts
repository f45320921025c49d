/*
 * Plays a hero through learning skills, raising their branches, wearing books and setting the
 * quick bar. Each test makes its own realm, where `play` sets level and bag. `ask` sends a
 * client's request; tips, red dots, item counts and the last answer then show what the rules made
 * of it. Some tests log out and in again to prove what is kept.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { PropertyType } from '#proto/property';
import {
  CS507_SecretReplaceSchema,
  CS508_SecretPutOnSchema,
  CS505_SecretInfoSchema,
  SC505_SecretInfoSchema,
} from '#proto/secret';
import * as skill from '#proto/skill';
import { propertyOf } from '../amounts';
import { fighterOf } from '../combat/PlayerFighter';
import { needOf } from '../rules/needless';
import { type TestClient, testRealm } from '../testRealm';

/**
 * The first is the opening skill of the hero's job: `enter` teaches it at login, so it is known
 * without a book.
 */
const [ICE_SPEAR, THUNDER] = ['110100', '110200'];
const THUNDER_BOOK = 'I0410102';
const [PAGE, RARE_BOOK] = ['I0400001', 'I0400002'];

afterEach(() => void vi.restoreAllMocks());

const learned = (hero: TestClient) => hero.state.learnedSkillData.map(({ id }) => id);

test('a skill is learned once, by its own job, at its level and for its book', () => {
  const hero = testRealm().play({ lv: 7, items: { [THUNDER_BOOK]: 2, I0410202: 1 } });
  const learn = (id: string) => hero.ask(skill.CS361_LearnSkillSchema, { id });
  expect(learn(THUNDER).tips).toEqual([13]);
  expect(hero.command('@level 8').redDots.RoleSkill_0).toBe(1);
  expect(learn('120200').tips).toEqual([13005]);
  expect(learn(THUNDER).last(skill.SC361_LearnSkillSchema)?.data).toMatchObject([{ id: THUNDER, lv: 1 }]);
  expect(learn(THUNDER).tips).toEqual([13003]);
  expect([hero.count(THUNDER_BOOK), hero.redDots.RoleSkill_0]).toEqual([1, 0]);
  expect(learned(hero.logOut().logIn())).toEqual([ICE_SPEAR, THUNDER]);
});

test('branches cost pages, and rare books for their last levels, and change the cast', () => {
  const hero = testRealm().play({ items: { [PAGE]: 200, [RARE_BOOK]: 5 } });
  const raise = (type: number, skillId = ICE_SPEAR) =>
    hero.ask(skill.CS367_SkillJueXueLevelUpSchema, { skillId, type });
  const held = () => [PAGE, RARE_BOOK].map((id) => hero.count(id));
  const [pages, books] = held();
  const { power } = hero.state;
  // The branch ends at level 10. The last two calls find no cost for a next level, and change
  // nothing.
  for (let i = 0; i < 12; i++) raise(2);
  expect(hero.state.power).toBeGreaterThan(power);
  raise(4);
  raise(1, THUNDER);
  expect(raise(3).last(skill.SC366_SkillJueXueInfoSchema)).toMatchObject({
    isLvUp: true,
    data: [
      {
        skillId: ICE_SPEAR,
        typeLv: [
          { key: 2, value: 10 },
          { key: 3, value: 1 },
        ],
      },
    ],
  });
  // Paid for ten levels of branch 2 and one of branch 3. Branch 4 and the skill not yet learned
  // took nothing.
  expect(held()).toEqual([pages - 37, books - 2]);
  // Two for each of twelve branches, of which one is complete.
  expect(needOf(hero.player, RARE_BOOK)).toBe(22 - held()[1]);

  // Fixes the rolls of the cast, so that its outcome is the same in each run.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const { id, map, maxMp } = fighterOf(hero.player);
  hero.ask(skill.CS351_UseSkillSchema, { id, skillId: ICE_SPEAR, mapId: map.facts.id });
  expect(hero.last(skill.SC351_UseSkillSchema)?.attackResultData[0].curMp).toBe(maxMp - 5);
  expect(hero.last(skill.SC373_SkillJueXueShowSceneSchema)).toMatchObject({
    skillId: ICE_SPEAR,
    jueXueType: 3,
  });
});

test('books are worn in open places, one of a kind; what they replace goes back into the bag', () => {
  const [LIFE, GREATER_LIFE, ATTACK, DEFENCE] = ['I0420103', 'I0420203', 'I0420101', 'I0420102'];
  const hero = testRealm().play({
    lv: 30,
    items: { [LIFE]: 2, [GREATER_LIFE]: 1, [ATTACK]: 1, [DEFENCE]: 1 },
  });
  const putOn = (itemId: string) => hero.ask(CS508_SecretPutOnSchema, { itemId }).tips;
  const worn = () =>
    hero
      .ask(CS505_SecretInfoSchema)
      .last(SC505_SecretInfoSchema)
      ?.posInfo.map(({ value }) => value);
  const health = propertyOf(hero.player, PropertyType.maxHp);

  putOn(DEFENCE);
  expect(hero.redDots.RoleSkill_2).toBe(1);
  // Two places are open at level 30. The second copy is no better than the worn one, and the
  // attack book finds both places taken; refused books stay in the bag.
  expect([LIFE, LIFE, ATTACK].flatMap(putOn)).toEqual([13008, 13007, 13006]);
  expect(propertyOf(hero.player, PropertyType.maxHp)).toBe(health + 900);
  putOn(GREATER_LIFE);
  expect(hero.redDots.RoleSkill_2).toBe(0);
  // The greater book displaced the lesser of its kind: one copy refused before and one returned
  // now make 2. Empty places read as ''.
  expect([worn(), hero.count(LIFE), hero.count(ATTACK)]).toEqual([[DEFENCE, GREATER_LIFE, '', ''], 2, 1]);
  hero
    .ask(CS507_SecretReplaceSchema, { itemId: [GREATER_LIFE, ATTACK] })
    .logOut()
    .logIn();
  expect([worn(), hero.count(GREATER_LIFE)]).toEqual([[DEFENCE, ATTACK, '', ''], 1]);
});

test('the quick bar comes back with the login, where what has no slot gets a free one', () => {
  const hero = testRealm().play();
  const quickBarData = [{ id: ICE_SPEAR, index: 1, type: 2 }];
  // Slot 1 is taken by the player's own choice, so the plain attack, which he left out, gets the
  // next free one.
  expect(hero.ask(skill.CS374_QuickBarSetSchema, { quickBarData }).logOut().logIn().state).toMatchObject({
    quickBarData: [...quickBarData, { id: '110000', index: 2 }],
  });
});
