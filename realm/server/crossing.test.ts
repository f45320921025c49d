/*
 * Checks who may join a visit over the second socket: `redeemTicket` is called directly for the
 * rules of the ticket, and `accept` gets a bare emitter to show that a login without one is
 * closed.
 */
import { EventEmitter } from 'node:events';
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { CS452_InterServiceLoginSchema } from '#proto/interservice';
import { issueTicket, redeemTicket } from './crossing';
import { clientFrame, testRealm } from './testRealm';

test('a ticket admits its own player, once, and only in the visit in which it was issued', () => {
  const realm = testRealm();
  const [hero, other] = [realm.play(), realm.play()];
  const redeem = (id: string, token: string) =>
    redeemTicket(realm.game, create(CS452_InterServiceLoginSchema, { id, token }))?.id;
  const { id } = hero.player;
  expect(redeem(id, '')).toBeUndefined();

  const { token } = issueTicket(hero.player);
  // The failures come first, so that they also show that a wrong id or text leaves the ticket
  // usable. The 32 letters are as long as 16 bytes in hex, so that try passes the length check and
  // reaches the comparison.
  const tries = [
    redeem(other.player.id, token),
    redeem(id, 'x'.repeat(32)),
    redeem(id, token),
    redeem(id, token),
  ];
  expect(tries).toEqual([undefined, undefined, id, undefined]);

  const stale = issueTicket(hero.player);
  hero.logOut().logIn();
  expect(redeem(id, stale.token)).toBeUndefined();
});

test('a second socket without a ticket is closed, so that nothing is asked there', () => {
  const realm = testRealm();
  const close = vi.fn<() => void>();
  const socket = Object.assign(new EventEmitter(), { bufferedAmount: 0, send() {}, close, terminate() {} });
  realm.game.accept(socket);
  socket.emit('message', clientFrame(CS452_InterServiceLoginSchema, { id: realm.play().player.id }), true);
  expect(close).toHaveBeenCalledOnce();
});
