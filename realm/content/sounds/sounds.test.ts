/*
 * Renders the tunes and effects and measures the waves themselves. One test compares rounded
 * figures with a stored snapshot, two hold loudness, peaks, edges and the seam of a tune within
 * limits, and the last checks that table rows and skills have sounds.
 */
import { expect, test } from 'vitest';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { rowsOf } from '../../server/tables';
import { jobSkills } from '../tables/skills/jobSkills';
import { monsterSkills } from '../tables/skills/monsterSkills';
import { withSounds } from '../tables/skills/timeline';
import { fromDecibels, joined, peakOf, RATE, rmsOf, type Wave } from './Track';
import { sounds } from './writer';

const all = [...sounds.music, ...sounds.effects];
/** Spans of a tune or an effect that are told one by one. */
const SPANS = 12;

/** How long it is, how loud, and how often it swings: higher notes and sharper sounds swing more. */
function inFigures(wave: Wave): string {
  const swings = Array.from({ length: SPANS }, () => 0);
  // Counts only upward crossings, so a full swing counts once. In 1200 samples, a crossing at 250
  // falls into span 2; i stays below the length, so the index never reaches 12.
  for (let i = 1; i < wave.length; i++)
    if (wave[i - 1] < 0 && wave[i] >= 0) swings[Math.floor((i / wave.length) * SPANS)]++;
  const loudness = 20 * Math.log10(rmsOf(wave));
  return `${(wave.length / RATE).toFixed(2)} s, ${loudness.toFixed(1)} dB, swings ${swings.join(' ')}`;
}

const isFit = (wave: Wave) => rmsOf(wave) > fromDecibels(-42) && peakOf(wave) < fromDecibels(-3);

test('sounds change only on purpose', async () => {
  const lines = all.map(({ name, make }) => `${name}: ${inFigures(make())}\n`);
  await expect(lines.join(''), 'Is it meant? Then npm run accept').toMatchFileSnapshot('sounds.txt');
});

test('every effect is heard, has room below full scale, and begins and ends without a click', () => {
  const faulty = sounds.effects.filter(({ make }) => {
    const wave = make();
    // An effect may strike at once, so only its first sample is checked, but its whole last 5 ms
    // must have faded.
    const edges = Math.max(Math.abs(wave[0]), peakOf(wave.subarray(-RATE / 200)));
    return !(isFit(wave) && edges < fromDecibels(-60));
  });
  expect(faulty.map(({ name }) => name)).toEqual([]);
});

test.each(sounds.music)(
  '$name goes round without a pause, and as loud in one verse as in the next',
  ({ make }) => {
    const wave = make();
    expect(isFit(wave)).toBe(true);
    // The tune's own first ten seconds follow its end, so the spans below also cross the seam.
    const round = joined(wave, wave.subarray(0, 10 * RATE));
    /** By spans of so many seconds, beside the whole. */
    const levels = (span: number) =>
      Array.from(
        { length: round.length / RATE / span },
        (_, i) => rmsOf(round.subarray(i * span * RATE, (i + 1) * span * RATE)) / rmsOf(wave),
      );
    // A second may dip to about a quarter of the whole's level, but no further. An incomplete last
    // span is left out, as `Array.from` cuts the fraction off its length.
    expect(Math.min(...levels(1))).toBeGreaterThan(fromDecibels(-12));
    expect(Math.max(...levels(10))).toBeLessThan(fromDecibels(2));
    expect(Math.min(...levels(10))).toBeGreaterThan(fromDecibels(-2));
  },
);

test('every row of the sound table has its file, and no skill is silent', () => {
  const rows = Object.values(rowsOf(sharedTables.tbSoundVoData));
  expect(rows.filter(({ res }) => !all.some(({ name }) => name === res))).toEqual([]);
  const skills = [...[...jobSkills.values()].flat(), ...monsterSkills];
  // An unchanged length means that no sound was added.
  const silent = skills.filter(({ shows }) => withSounds(shows).length === shows.length);
  expect(silent.map(({ name }) => name)).toEqual([]);
});
