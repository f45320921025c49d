import { expect } from 'vitest';
import { climberOf } from '../realm/server/game/empyreal/tower';
import type { Playing } from './harness/playAs';

/**
 * Waits until the tower's tracker tells the layer and the kills that the realm has by then. The player fights by himself
 * there, and rises every 15 seconds if he has earned it: on a busy machine that comes before the story's next step.
 */
export const seeLayer = ({ player, inRealm }: Playing) =>
  expect
    .poll(
      async () => {
        const [title, count] = await Promise.all(
          ['lb_title', 'txtBar'].map((name) => player.find(`Empyreal_track > ${name}`)),
        );
        const { layer, kills } = climberOf(inRealm);
        const [shown, needed] = (count?.text ?? '').split('/').map(Number);
        return title?.text === `至尊塔第${layer}层` && shown === Math.min(kills, needed);
      },
      { message: 'the tracker tells what the realm has' },
    )
    .toBe(true);
