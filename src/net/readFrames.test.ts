/*
 * Feeds `readFrames` with whole, cut, false and random messages. It must hand out the frames
 * before the damage and stop there, without looping or reaching past the end.
 */
import { expect, test } from 'vitest';
import { hex } from '../kit/testing/hex';
import { readFrames } from './readFrames';
import { joined, serverFrame } from './testing/FakeWebSocket';

function read(...parts: Uint8Array[]) {
  const frames: [id: number, body: number[]][] = [];
  readFrames(joined(parts).buffer, (id, body) => frames.push([id, [...body]]));
  return frames;
}

/**
 * Nine bytes: a head of 7 and a body of 2. `empty` is a bare head.
 */
const first = serverFrame(1, [8, 1]);
const empty = serverFrame(453);

// The third argument of `serverFrame` is the length that the head claims. If believed, 0 would
// read the same frame forever and -7 would step backwards.
test.each([
  ['several frames', [first, empty, first], [1, 453, 1]],
  ['a frame cut in its body', [first, empty, first.subarray(0, 8)], [1, 453]],
  ['a frame cut in its head', [first, empty.subarray(0, 5)], [1]],
  ['a length below the head', [first, serverFrame(9, [1, 2, 3], 6), first], [1]],
  ['a length of 0', [serverFrame(9, [], 0), first], []],
  ['a negative length', [serverFrame(9, [], -7), first], []],
  ['a length beyond the message', [first, serverFrame(9, [1], 2_000_000_000), first], [1]],
  ['nothing', [], []],
])('%s', (_name, parts, ids) => {
  expect(read(...parts).map(([id]) => id)).toEqual(ids);
});

test('bodies arrive whole and by themselves', () => {
  expect(read(serverFrame(2, [1, 2, 3]), empty, serverFrame(4, [9]))).toEqual([
    [2, [1, 2, 3]],
    [453, []],
    [4, [9]],
  ]);
});

test('noise is read to its end, without a body that reaches beyond the message', () => {
  // A fixed seed makes each run of the test meet the same noise.
  let seed = 20_260_727;
  const random = (limit: number) => {
    seed = (Math.imul(seed, 1_103_515_245) + 12_345) & 0x7fffffff;
    return seed % limit;
  };
  for (let run = 0; run < 5000; run++) {
    const message = joined(
      Array.from({ length: random(4) }, () => serverFrame(random(9999), new Uint8Array(random(30)))),
    );
    for (let hits = random(4); hits > 0 && message.length; hits--)
      message[random(message.length)] = random(256);
    // A copy with a buffer of its own; `subarray` would hand the uncut buffer to the reader.
    const cut = message.slice(0, random(message.length + 1));
    let read = 0;
    readFrames(cut.buffer, (_id, body) => {
      read += 7 + body.length;
    });
    // Frames that overlapped or overran would add up to more than the message holds.
    expect(read).toBeLessThanOrEqual(cut.length);
  }
});

test('frames of hand-written bytes', () => {
  const frames: unknown[] = [];
  // Length 9 is the head's 7 plus two bytes of body, and 0x0134 is 308.
  readFrames(hex`00000009 03 0134 aabb  00000007 03 0006`.buffer, (id, body) => frames.push([id, ...body]));
  expect(frames).toEqual([[308, 0xaa, 0xbb], [6]]);
});
