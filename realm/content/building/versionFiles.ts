import { writeVersionTable } from '../../../src/core/load/VersionTable';
import type { Output } from './Job';

const DEFAULT_VERSION = 10_000;

/**
 * "vs.tbl" lets a file's address change with its content, so that browsers may keep what they have. The 2D kit asks
 * in lower case, the 3D engine as the file is called.
 */
export function versionFiles(byPath: Record<string, number>): Output[] {
  const versions: Record<string, number> = {};
  for (const [path, version] of Object.entries(byPath))
    versions[`/${path}`] = versions[`/${path.toLowerCase()}`] = version;
  return [
    { path: 'vs.tbl', data: writeVersionTable({ versions, defaultVersion: DEFAULT_VERSION }) },
    { path: 'version.json', data: new TextEncoder().encode('{}') },
  ];
}
