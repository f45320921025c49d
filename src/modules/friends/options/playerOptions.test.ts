/*
 * Checks what `chooseOption` sets off for each option. Models, actions and the chat event do
 * nothing but write a line into `done`, so a case compares the whole course of events: which
 * checks were made, in what order, and that nothing followed a refusal. The actions and the
 * listener are set once, while `choose` gives new models for each case.
 */
import { expect, test } from 'vitest';
import { RelationshipEnum } from '#proto/friend';
import { contributions } from '../../../core/contributions';
import { EventEnum } from '../../../core/EventEnum';
import type { OptPlayerData, PlayerOption } from '../../../core/FriendsEnum';
import { MessageManager } from '../../../core/MessageManager';
import { giveModels } from '../../../core/testModels';
import { chooseOption } from './playerOptions';

const { FRIEND, ENEMY, BLACKLIST } = RelationshipEnum;
/**
 * Shared by all cases. `choose` empties it in place and returns this same array, so a result has
 * to be compared before the next call.
 */
const done: string[] = [];
/**
 * One call makes one line, its words joined by spaces; `void` drops the number that `push`
 * returns.
 */
const note = (...words: unknown[]) => void done.push(words.join(' '));
const doers = ['info', 'blacklist', 'team', 'joinTeam', 'family', 'joinFamily', 'trade', 'expelFromFamily'];
// Each action notes its own type and the player's id, as in 'team she'.
contributions.playerActions = Object.fromEntries(
  doers.map((type) => [type, ({ id }: OptPlayerData) => note(type, id)]),
) as never;
MessageManager.on(EventEnum.SHOW_FRIEND_CHAT, null, ({ id }) => note('talks to', id));

/**
 * She is online, leads a team and has no family name, so a case has to state only what differs
 * from that.
 */
const her = { id: 'she', name: '阿青', lv: 40, vipLv: 2, online: true, teamId: 't1', isLeader: true };

/** `fails` names the check that isn't met. */
function choose(option: PlayerOption, player: object, { fails = '', familyId = '', yes = true } = {}) {
  done.length = 0;
  giveModels({
    friends: {
      // Pairs names with values by index. The values ['', '40'] give 'checkMyFriendOpen,
      // checkHisFriendOpen 40', as `trim` removes the space after a name whose value is empty.
      checkEnough(names: string[], values: string[] = []) {
        note(names.map((name, i) => `${name} ${values[i] ?? ''}`.trim()).join(', '));
        // `fails` is '' unless a case sets it, which matches no check, so all are met.
        return !names.includes(fails);
      },
    },
    friendsProxy: {
      addFriend: (name: string, kind: number) => note('adds', name, kind),
      deleteRelation: (kind: number, id: string) => note('drops', kind, id),
    },
    tips: {
      // Answers a question at once with `yes`. A plain tip brings no `answer` and is only noted.
      showTip(id: number, answer?: (yes: boolean) => void, name = '') {
        note(`tip ${id} ${name}`.trim());
        answer?.(yes);
      },
    },
    user: { data: { commonData: { familyId } } },
  });
  // The case's own fields come last and so win over hers.
  chooseOption(option, { ...her, ...player } as OptPlayerData);
  return done;
}

// Each row holds the option, what differs in the player, the state around him and the lines
// expected in order. The last row takes any tip number, and shows that being offline doesn't stop
// an expulsion.
test.each<[PlayerOption, object, Parameters<typeof choose>[2], string[]]>([
  ['VIEW_EQUIP', { online: false }, {}, ['info she']],
  ['ADD_FRIEND', {}, {}, ['checkMyFriendOpen, checkHisFriendOpen 40', `adds 阿青 ${FRIEND}`]],
  ['ADD_FRIEND', {}, { fails: 'checkHisFriendOpen' }, ['checkMyFriendOpen, checkHisFriendOpen 40']],
  ['DELETE_FRIEND', {}, {}, ['tip 252 阿青', `drops ${FRIEND} she`]],
  ['DELETE_FRIEND', {}, { yes: false }, ['tip 252 阿青']],
  ['DELETE_ENEMY', {}, {}, [`drops ${ENEMY} she`]],
  ['ADD_BLACKLIST', {}, {}, ['blacklist she']],
  ['REMOVE_BLACKLIST', {}, {}, [`drops ${BLACKLIST} she`]],
  ['SEND_MSG', {}, {}, ['checkSecretChatLv 40;2', 'talks to she']],
  ['SEND_MSG', { online: false }, {}, ['tip 85']],
  ['INVITE_TEAM', {}, {}, ['team she']],
  ['INVITE_TEAM', { online: false }, {}, ['tip 242']],
  ['APPLY_TEAM', {}, {}, ['checkHimHasTeam t1, checkHimIsCaptain true', 'joinTeam she']],
  ['APPLY_TEAM', { online: false }, {}, ['tip 280']],
  ['INVITE_FAMILY', {}, { familyId: 'f1' }, ['family she']],
  ['INVITE_FAMILY', {}, {}, ['tip 288']],
  ['INVITE_FAMILY', { familyname: '华山剑宗' }, { familyId: 'f1' }, ['tip 287']],
  ['INVITE_FAMILY', { online: false }, { familyId: 'f1' }, ['tip 250']],
  ['APPLY_FAMILY', {}, {}, ['checkINotHasFamily', 'joinFamily she']],
  ['APPLY_FAMILY', {}, { fails: 'checkINotHasFamily' }, ['checkINotHasFamily']],
  ['TRADE', {}, {}, ['trade she']],
  ['TRADE', { online: false }, {}, ['tip 85']],
  [
    'EXPEL_FAMILY',
    { online: false },
    {},
    [expect.stringMatching(/^tip \d+ 阿青$/) as never, 'expelFromFamily she'],
  ],
])('%s, for a player with %o, where %o holds', (option, player, state, does) => {
  expect(choose(option, player, state)).toEqual(does);
});
