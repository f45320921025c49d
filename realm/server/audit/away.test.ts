// Who earns something everywhere, claims nothing and stays away has it by letter, or has read on its page when it ends. So
// has he what is given anew each day or week.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { idOf } from '../../../src/core/helpers/goods';
import { DAY } from '../../../src/core/timeUnits';
import { random } from '../../content/maps/random';
import { goodsOf } from '../rules/goodsOf';
import { mailboxOf } from '../rules/post';
import { Store } from '../Store';
import { type TestClient, testRealm } from '../testRealm';
import { developVeteran, dotKeys } from './develop';
import { claimEvents, remedies } from './remedies';
import { codeOf } from './sources';

beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

/** The words in which the page of a dot says until when it is to be claimed. */
const namedEnds: Record<string, string> = {
  DoubleEdgedActivity_3: '周一清零',
  Fuli_0: '每日重置限购次数',
  Fuli_1: '每周重置限购次数',
  HefuActivity_4: '每日返还仅限当天领取',
  Invest_1: '每日返还仅限当天领取',
  VIP_trial: '击败首领可得，当日有效',
};

/** Their experience comes to the pass by itself. */
const countedUnclaimed = ['OrderWar_tasks'];

/** What he may do again each day: nothing waits for who doesn't. */
const deeds = ['BattleBoss_1', 'BattleBoss_4', 'FamilyPackets', 'Fuli_2', 'PeakRank_0', 'RuneTower_sweep'];

/** A realm in which all is as it was in another when that was saved. */
function resume({ player }: TestClient): TestClient {
  const [from, to] = [player.game.store, new Store()];
  for (const kind of ['characters', 'kept'] as const)
    [...from[kind].keys()].forEach((name, place) => to[kind].load(place, name, from[kind].textOf(name)!));
  return testRealm({ store: to }).playAs(player.id);
}

/** By id, what letters have brought to him. */
function sentTo({ player }: TestClient): Map<string, number> {
  const sent = new Map<string, number>();
  for (const term of mailboxOf(player).mails.flatMap(({ reward = [] }) => reward)) {
    const goods = goodsOf(term);
    if (goods) sent.set(idOf(goods), (sent.get(idOf(goods)) ?? 0) + goods.count);
  }
  return sent;
}

function stayAway(hero: TestClient, days: number): TestClient {
  hero.logOut().realm.pass(days * DAY);
  return hero.logIn();
}

test('what he has earned and not claimed comes by letter, or its page names the end', () => {
  const own = { ...remedies };
  // He looks at each dot, and leaves it as it is.
  for (const key of dotKeys()) remedies[key] = () => true;
  const { hero } = developVeteran();
  void hero.player.game.save();
  const before = resume(hero).redDots;

  const claim = (key: string, claimer: TestClient) => void (own[key] ?? claimEvents())(claimer, () => {});
  /** The dots of who has claimed all that he could, as far as that put them out. */
  const dotsOfClaimer = (days: number) => {
    const claimer = resume(hero);
    for (const key in before) if (before[key]) claim(key, claimer);
    const left = { ...claimer.redDots };
    return Object.entries(stayAway(claimer, days).redDots).filter(([key]) => !left[key]);
  };

  /** Whether it is missing in the letters to who has claimed it in time. */
  const isSent = (key: string, days: number, sent: Map<string, number>) => {
    const claimer = resume(hero);
    const held = new Map([...sent.keys()].map((id) => [id, claimer.count(id)]));
    claim(key, claimer);
    const claimed = [...held].flatMap(([id, count]) => (claimer.count(id) > count ? id : []));
    const sentToClaimer = sentTo(stayAway(claimer, days));
    return claimed.some((id) => sent.get(id)! > (sentToClaimer.get(id) ?? 0));
  };

  const lapsed = new Map<string, boolean>();
  for (const days of [1, 7, 30]) {
    const back = stayAway(resume(hero), days);
    const [dots, sent] = [back.redDots, sentTo(back)];
    const anew = new Map(dotsOfClaimer(days).filter(([, count]) => count));
    for (const key in before) {
      const isLost = before[key] > dots[key] || (before[key] && dots[key] === anew.get(key));
      if (isLost && !lapsed.has(key)) lapsed.set(key, !isSent(key, days, sent));
    }
  }
  expect(lapsed.size).toBeGreaterThan(8);
  expect([...lapsed.keys()].filter((key) => lapsed.get(key)).sort()).toEqual(
    [...Object.keys(namedEnds), ...countedUnclaimed, ...deeds].sort(),
  );
  const texts = codeOf('src') + codeOf('realm/content');
  expect(Object.values(namedEnds).filter((words) => !texts.includes(words))).toEqual([]);
});
