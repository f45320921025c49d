/*
 * Pins the byte layout of skill files by spelling files out in hex and checking what `decodeSkill`
 * makes of them. One file with all three known types goes through both directions; smaller ones
 * cover older versions, an unknown type and damage. The constants at the top are shared pieces of
 * bytes, and `placement` is the decoded form of `PLACEMENT`.
 */
import { expect, test, vi } from 'vitest';
import { hex } from '../../../kit/testing/hex';
import { output } from '../../base/log';
import { FileFormatError } from '../../files/FileFormatError';
import { decodeSkill, DEFAULT_BLOOD_TIME, encodeSkill } from '../files/SkillFile';

// The reals from 1 to 8.
const [F1, F2, F3, F4] = ['0000803f', '00000040', '00004040', '00008040'];
/**
 * Four bytes each, lowest first: 5 is 0x40a00000 and so stands as 0000a040.
 */
const [F5, F6, F7, F8] = ['0000a040', '0000c040', '0000e040', '00000041'];
const SECTIONS = '01000000 00000000  03000000 00000000  04000000 00000000';
const PLACEMENT = [F1, F2, F3, F4, F5, F6, F7, F8].join('');
const placement = { hasSocket: false, pos: { x: 1, y: 2, z: 3, w: 4 }, rotation: { x: 5, y: 6, z: 7, w: 8 } };

/**
 * Shocks begin with version 33, so a skill's head has all its optional fields here. In the second
 * and third skills the sound's time is 0, and therefore no name follows it.
 */
const newest = hex`
  21000000 0100 'u' ${SECTIONS} 03000000            # version 33, address, three skills
  0100 'a' 0100 'A' ${F1} 09000000                  # name, action, type, blood time
  0a000000 0100 's'                                 # sound
  01000000 0b000000 0c000000 ${F2}                  # one shock
  03000000
  0100 'e' ${F3} 00000000 ${F4} ${F5} ${F6} 0100 'h' 0100 'z' 01000000 ${F7}    # from an offset
  0100 'e' ${F3} 01000000 0100 'b' 0000 0000 00000000 ${F7}                     # from a socket
  0100 'e' ${F3} 02000000 0100 'h' 0000 00000000 ${F7}                          # from neither
  0100 'b' 0100 'B' ${F3} 05000000 00000000 00000000 01000000
  0100 'e' ${F4} 0100 'b' ${F1} ${F2} ${F5}         # socket, begin kind, multype, speed
  0100 'c' 0100 'C' ${F4} 06000000 00000000 00000000 02000000
  0100 'e' ${F2} 01 0100 'k'                        # on a socket
  0100 'f' ${F3} 00 ${PLACEMENT}
`;

test('a skill of each type is read, and written back to the same bytes', () => {
  const file = decodeSkill(newest);
  const key = { url: 'e', frame: 3, hitSocket: '', endParticle: '', multype: 0, speed: 7 };
  expect(file).toMatchObject({ version: 33, skillUrl: 'u' });
  // `toEqual` passes over undefined properties, so the second and third skills need not list
  // `sound` and `shock`.
  expect(file.skills).toEqual([
    {
      skillname: 'a',
      action: 'A',
      type: 1,
      blood: 9,
      sound: { time: 10, name: 's' },
      shock: [{ time: 11, lasttime: 12, amp: 2 }],
      data: [
        {
          ...key,
          beginType: 0,
          beginPos: { x: 4, y: 5, z: 6 },
          hitSocket: 'h',
          endParticle: 'z',
          multype: 1,
        },
        { ...key, beginType: 1, beginSocket: 'b' },
        { ...key, beginType: 2, hitSocket: 'h' },
      ],
    },
    {
      skillname: 'b',
      action: 'B',
      type: 3,
      blood: 5,
      data: [{ url: 'e', frame: 4, beginSocket: 'b', beginType: 1, multype: 2, speed: 5 }],
    },
    {
      skillname: 'c',
      action: 'C',
      type: 4,
      blood: 6,
      data: [
        { url: 'e', frame: 2, hasSocket: true, socket: 'k' },
        { url: 'f', frame: 3, ...placement },
      ],
    },
  ]);
  // This needs blood times other than 0: a 0 would be read as 250 and written back as 250.
  expect(encodeSkill(file)).toEqual(newest);
});

// In decimal the versions are 25, 26, 27, 31 and 32. The note ends before 27, where the socket
// flag begins; the blood time comes with 26, and 32 adds the sound's time, the second zero in
// `head`.
test.each([
  { version: '19', note: `0100 'n'`, head: '', flag: '' },
  { version: '1a', note: `0100 'n'`, head: '00000000', flag: '' },
  { version: '1b', note: '', head: '00000000', flag: '00' },
  { version: '1f', note: '', head: '00000000', flag: '00' },
  { version: '20', note: '', head: '00000000 00000000', flag: '00' },
])('version 0x$version has fewer fields', ({ version, note, head, flag }) => {
  const { skills } = decodeSkill(hex`
    ${version}000000 0000 ${SECTIONS} ${note} 01000000
    0100 'c' 0100 'C' ${F4} ${head} 01000000 0100 'f' ${F3} ${flag} ${PLACEMENT}
  `);
  const data = [{ url: 'f', frame: 3, ...placement }];
  expect(skills).toEqual([{ skillname: 'c', action: 'C', type: 4, blood: DEFAULT_BLOOD_TIME, data }]);
});

test('a skill of an unknown type is left out, and the others stay', () => {
  const told = vi.spyOn(output, 'write').mockReturnValue();
  // The skill of type 2 has two keys of just a text and a frame. They must be read though they are
  // dropped, or 'c' would start at the wrong byte.
  const { skills } = decodeSkill(hex`
    1b000000 0000 ${SECTIONS} 02000000
    0100 'x' 0100 'X' ${F2} 00000000 02000000 0100 'e' ${F3} 0100 'f' ${F4}
    0100 'c' 0100 'C' ${F4} 00000000 01000000 0100 'f' ${F3} 00 ${PLACEMENT}
  `);
  expect(skills.map(({ skillname, data }) => [skillname, data.length])).toEqual([['c', 1]]);
  expect(told).toHaveBeenCalledOnce();
  told.mockRestore();
});

test('a short file and an impossible count are refused', () => {
  const start = `1b000000 0000 ${SECTIONS} 01000000 0000 0000`;
  // The full file cut at each length from 0 to one byte short, then key counts of 2147483647 and,
  // as a signed number, -1.
  const damaged = [
    ...Array.from(newest, (_, length) => newest.slice(0, length)),
    hex`${start} ${F4} 00000000 ffffff7f`,
    hex`${start} ${F4} 00000000 ffffffff`,
  ];
  for (const bytes of damaged) expect(() => decodeSkill(bytes)).toThrow(FileFormatError);
});
