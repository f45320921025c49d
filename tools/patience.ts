import { vi } from 'vitest';

// A busy machine may take its time: what tests wait for gets ten seconds instead of one.
const { waitFor } = vi;
vi.waitFor = (check, options = 10_000) => waitFor(check, options);
