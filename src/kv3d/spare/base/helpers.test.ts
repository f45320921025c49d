/*
 * Checks the helpers that need no canvas: texts, numbers, lists, packed bytes, the dictionary and
 * the event processor. Expected values are written out, except for bytes, which must survive a
 * round trip.
 */
import { zlibSync } from 'fflate';
import { expect, test, vi } from 'vitest';
import { BaseEvent } from '../../base/EventDispatcher';
import { Velk3dByteArray } from '../../files/Velk3dByteArray';
import * as Base64 from './Base64';
import { Dictionary } from './Dictionary';
import * as ModuleEventManager from './ModuleEventManager';
import { Processor } from './Processor';
import * as Util from './Util';

test('texts and numbers', () => {
  expect([Util.trim(' \t a b\r\n'), Util.trimLeft(' a '), Util.trimRight(' a '), Util.trim()]).toEqual([
    'a b',
    'a ',
    ' a',
    '',
  ]);
  // 3725 seconds are 62 minutes and 5 seconds, and 62 % 60 leaves 2. The part of a second in 59.9
  // is cut, not rounded up to a minute.
  expect([3725, 59.9].map(Util.getScencdStr)).toEqual(['02:05', '00:59']);
  expect([0, 10].map(Util.getChiNum)).toEqual(['零', '十']);
  // The index wraps at 32, so 33 asks for bit 1 again.
  expect([0, 1, 33].map((bit) => Util.getBit(0b10, bit))).toEqual([false, true, true]);
  expect(Util.getBit(-1, 31)).toBe(true);
  expect(Util.radian2angle(Util.angle2radian(90))).toBeCloseTo(90);
  const { x, y, z, w } = Util.hexToArgbNum(0x80_ff_33_00);
  // From the top byte down the colour is alpha 128, red 255, green 51, blue 0; alpha comes last,
  // as w.
  expect([x, y, z, w].map((part) => Math.round(part * 255))).toEqual([255, 51, 0, 128]);
});

test('lists', () => {
  const list = ['a'];
  Util.makeArray(['b', 'c'], list);
  expect(list).toEqual(['a', 'b', 'c']);
  // With 200 draws from three items, the chance that one is never drawn is negligible.
  const drawn = new Set(Array.from({ length: 200 }, () => Util.randomByItem(list)));
  expect([...drawn].sort()).toEqual(list);
});

test('bytes come back from their text, and out of a packed block', () => {
  // Holds every byte value, and the last wraps round to 0. The lengths below leave 0, 1 or 2 bytes
  // beyond whole groups of three, which covers each kind of padding.
  const bytes = Uint8Array.from({ length: 257 }, (_, i) => i);
  for (const length of [0, 1, 2, 257]) {
    const block = bytes.slice(0, length);
    expect(new Uint8Array(Base64.decode(Base64.encode(block)))).toEqual(block);
  }
  expect(Base64.encode(Uint8Array.of(255).buffer)).toBe('/w==');
  const packed = zlibSync(bytes);
  expect(Util.unZip(packed)).toEqual(bytes);
  const file = new Velk3dByteArray();
  // The length goes in front of the block, and the position back to the start, for getZipByte to
  // read both.
  file.writeInt(packed.length);
  for (const byte of packed) file.writeByte(byte);
  file.position = 0;
  expect(Util.getZipByte(file).bytesAvailable).toBe(257);
});

test('a dictionary keeps the order in which its keys came', () => {
  const words = new Dictionary([
    { key: 'b', value: 1 },
    { key: 'a', value: 0 },
  ]);
  // A missing key must leave the lists alone: its index of -1 would make splice drop the last
  // entry.
  words.remove('none');
  expect([words.keys(), words.values()]).toEqual([
    ['b', 'a'],
    [1, 0],
  ]);
  // 0 is held, but doesn't count as true.
  expect([words.has('a'), words.containsKey('a'), words.toLookup().get('a')]).toEqual([false, true, 0]);
  words.remove('b');
  expect([words.keys(), words.values(), words.containsKey('b')]).toEqual([['a'], [0], false]);
});

test('a processor hears the events that it names', () => {
  const received = vi.fn();
  class Listener extends Processor {
    override listenModuleEvents() {
      return [new BaseEvent('mine')];
    }
    override receivedModuleEvent({ type }: BaseEvent) {
      received(type);
    }
  }
  // The base class names no events, so this registers nothing.
  new Processor().registerEvents();
  new Listener().registerEvents();
  for (const type of ['mine', 'other']) ModuleEventManager.dispatchEvent(new BaseEvent(type));
  expect(received.mock.calls).toEqual([['mine']]);
  expect(() => new Processor().getName()).toThrow('process必须复写命名');
  expect(new Processor().getHanderMap().size).toBe(0);
});
