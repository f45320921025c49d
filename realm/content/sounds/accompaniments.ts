/** What is played below a melody. Each entry is half a beat; after the last it begins anew. */
interface Accompaniment {
  /** Steps of the scale above the bar's bass. Several are rolled into a chord, null rests. */
  strings: (number | null | readonly number[])[];
  /** Strengths. */
  drums?: number[];
  clappers?: number[];
  /** Opens the verse. */
  gong?: boolean;
}

const named = <T extends string>(all: Record<T, Accompaniment>) => all;

export const accompaniments = named({
  // Calm ones.
  brook: { strings: [0, 3, 5, 3, 7, null, 5, null] },
  waves: { strings: [0, 3, 5, 7, 10, 7, 5, 3] },
  rolls: { strings: [[0, 3, 5, 7], null, null, null, [0, 5, 7], null, 3, 5] },
  steps: { strings: [0, null, 3, 5, null, 3, 6, 5], drums: [0.25, 0, 0, 0, 0, 0.12, 0, 0] },
  canter: { strings: [0, null, 5, 3, 0, null, 5, 7], clappers: [0, 0, 0.3, 0, 0, 0, 0.3, 0.15] },
  drops: { strings: [0, null, null, 3, null, null, 5, 7], drums: [0.15, 0, 0, 0, 0, 0, 0, 0] },
  depths: { strings: [[0, 3, 5], null, 3, null, 5, null, 3, 2] },
  stairs: { strings: [0, 2, 5, 7, null, 5, 7, 10, 0, 2, 5, 7, null, 10, 7, 5] },

  // For fights.
  march: { strings: [0, 0, 3, 0, 5, 0, 3, 5], drums: [0.7, 0, 0, 0.35, 0.55, 0, 0.3, 0.3] },
  gallop: { strings: [0, null, 5, 5, 0, null, 5, 5], drums: [0.6, 0, 0.3, 0.3, 0.6, 0, 0.3, 0.3] },
  pulse: { strings: [0, 0, 0, 0, 0, 0, 3, 2], drums: [0.7, 0, 0, 0, 0.5, 0, 0, 0.4] },
  storm: { strings: [0, 5, 3, 5, 0, 5, 3, 7], drums: [0.6, 0.2, 0.4, 0.2, 0.6, 0.2, 0.4, 0.4] },
  banners: {
    strings: [[0, 3, 5], null, null, 0, [0, 3, 5], null, 0, 0],
    drums: [0.9, 0, 0, 0.4, 0.7, 0, 0.4, 0.4],
    gong: true,
  },
  duel: {
    strings: [0, null, 0, 5, null, 0, 3, null],
    drums: [0.6, 0, 0, 0, 0.4, 0, 0, 0],
    clappers: [0.4, 0, 0.4, 0.25, 0, 0.4, 0, 0.25],
  },
});
