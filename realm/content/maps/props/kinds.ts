/** What the walk grid and the sowing of plants know of a thing, without building it. */
export interface Kind {
  variants: number;
  /** Ground that it takes: half its width and half its depth in units, unturned. Absent: nothing is in the way. */
  foot?: readonly [halfWidth: number, halfDepth: number];
  /** Height in units of the mass above the foot, which hides whoever stands behind it. */
  tall?: number;
  /** Leaves that hide whoever stands behind them: half their width, and from where to where they hang. */
  crown?: readonly [halfWidth: number, from: number, to: number];
  /** A deck to walk on, over anything below: half its width and half its depth in units. */
  deck?: readonly [halfWidth: number, halfDepth: number];
}

export const kinds: Record<string, Kind> = {
  oak: { variants: 4, foot: [16, 16], crown: [165, 190, 500] },
  archBridge: { variants: 1, deck: [75, 225] },
  stoneBridge: { variants: 1, deck: [80, 200] },
  pine: { variants: 3, foot: [14, 14], crown: [110, 120, 480] },
};
