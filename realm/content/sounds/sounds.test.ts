import { expect, test } from 'vitest';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { rowsOf } from '../../server/tables';
import { jobSkills } from '../tables/skills/jobSkills';
import { monsterSkills } from '../tables/skills/monsterSkills';
import { withSounds } from '../tables/skills/timeline';
import { fromDecibels, peakOf, RATE, rmsOf } from './Track';
import { sounds } from './writer';

const all = [...sounds.music, ...sounds.effects];

test('every sound is heard, has room below full scale, and begins and ends without a click', () => {
  const faulty = all.filter(({ make }) => {
    const wave = make();
    const edges = Math.max(Math.abs(wave[0]), peakOf(wave.subarray(-RATE / 200)));
    const isSound = rmsOf(wave) > fromDecibels(-42) && peakOf(wave) < fromDecibels(-3);
    return !(isSound && edges < fromDecibels(-60));
  });
  expect(faulty.map(({ name }) => name)).toEqual([]);
});

test('every row of the sound table has its file, and no skill is silent', () => {
  const rows = Object.values(rowsOf(sharedTables.tbSoundVoData));
  expect(rows.filter(({ res }) => !all.some(({ name }) => name === res))).toEqual([]);
  const skills = [...[...jobSkills.values()].flat(), ...monsterSkills];
  const silent = skills.filter(({ shows }) => withSounds(shows).length === shows.length);
  expect(silent.map(({ name }) => name)).toEqual([]);
});
