/*
 * Compares the message names in the client's source text with those in the realm's and with the
 * schemas that the realm's features declare, in both directions. It reads text and plays nothing,
 * so the patterns depend on how the code is named and laid out. The exceptions are compared
 * exactly: a new gap fails, and so does an entry that no longer applies.
 */
import { expect, test } from 'vitest';
import { allFeatures } from '../testRealm';
import { codeOf, found } from './sources';

const client = codeOf('src');
const realm = codeOf('realm/server');

/** Requests that the protocol has and no window makes, with the method that would. */
const neverMade = {
  CS901_FamilyFengMoNextLayer: 'send901_familyFengMoNextLayer',
  CS1052_YeWaiBossGetPoint: 'sendGetPoint',
  CS1253_RisingStarBuy: 'addStart',
  CS1255_SubjoinMagic: 'equipfumo',
  CS1258_RunePutOn: 'sendXiangqianRunes',
  CS1259_RuneLevelUp: 'sendLevelUpRunes',
};
/** Replies to what only other servers ask, with that question. */
const neverAsked = { CS622_ResInviteFamily: 'SC621_NoticeInviteFamily' };
/** The realm answers these, but the client has another way. */
const notNeeded = {
  CS2150_SaveRecycleItemId: 'what it ticks follows from the settings',
  CS3060_BuyPrivilegeCard: 'a card is a top-up',
};
const answered = allFeatures.flatMap(({ messages = [] }) => messages.map(({ schema }) => schema.name));

test('the realm answers every request that the client makes', () => {
  // The server itself lets players in.
  const all = [...answered, ...found(realm, /messageId\((CS\d+_\w+)Schema\)/g)];
  const unanswered = found(client, /\b(CS\d+_\w+)Schema\b/g).filter((name) => !all.includes(name));

  expect(unanswered.sort()).toEqual(Object.keys({ ...neverMade, ...neverAsked }).sort());
  // An excuse holds only while the client's text has no `.sendGetPoint` and the like. A longer
  // name with the same beginning counts too.
  expect(Object.values(neverMade).filter((method) => client.includes(`.${method}`))).toEqual([]);
  expect(Object.values(neverAsked).filter((question) => realm.includes(question))).toEqual([]);
});

test('the client makes every request that the realm answers, and something calls each method that makes one', () => {
  const made = found(client, /\b(CS\d+_\w+)Schema\b/g);
  // Only the left side is sorted, so `notNeeded` has to be written in sorted order.
  expect(answered.filter((name) => !made.includes(name)).sort()).toEqual(Object.keys(notNeeded));

  const used = codeOf('src', { onlyUsed: true });
  // Finds methods indented by two spaces whose body reaches a send. Body lines need four spaces,
  // so a closing brace at two stops the match before it runs into the next method.
  const methods = found(used, /^ {2}(\w+)\(.*\) \{\n(?: {4}.*\n)*? {4}.*ClientSocket\.send\(/gm);
  // Should the pattern stop matching, the empty list would pass the check below.
  expect(methods.length).toBeGreaterThan(200);
  expect(methods.filter((name) => !client.includes(`.${name}`))).toEqual([]);
});

test('the client listens to every message that the realm sends', () => {
  const heard = found(client, /\blisten\(\s*(?:\w+\.)?(SC\d+_\w+)Schema\b/g);
  const sent = found(realm, /\b(SC\d+_\w+)Schema\b/g);

  // Guards against an empty list here as well.
  expect(sent).toContain('SC19_NoticeOperate');
  expect(sent.filter((name) => !heard.includes(name))).toEqual([]);
});
