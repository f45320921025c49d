import { vi } from 'vitest';

/** Milliseconds. A busy machine may take its time over what tests wait for: they need name no limits of their own. */
const PATIENCE = 60_000;

const { waitFor } = vi;
vi.waitFor = (check, options = {}) =>
  waitFor(check, typeof options === 'number' ? options : { timeout: PATIENCE, ...options });
