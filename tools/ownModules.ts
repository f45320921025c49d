/*
 * Empties the module registry, so that later imports load their modules anew.
 */
import { vi } from 'vitest';

vi.resetModules();
