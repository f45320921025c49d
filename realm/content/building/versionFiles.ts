import { createHash } from 'node:crypto';
import { writeVersionTable } from '../../../src/core/load/VersionTable';
import type { Output } from './Job';

/**
 * "vs.tbl" lets a file's address change with its content, so that browsers may keep what they have. The 2D kit asks
 * in lower case, the 3D engine as the file is called. The default version changes with any of them: by it, players and
 * developers tell which content they have.
 */
export function versionFiles(byPath: Record<string, number>): Output[] {
  const versions: Record<string, number> = {};
  for (const [path, version] of Object.entries(byPath))
    versions[`/${path}`] = versions[`/${path.toLowerCase()}`] = version;
  const defaultVersion = createHash('sha256').update(JSON.stringify(versions)).digest().readUInt32BE();
  return [
    { path: 'vs.tbl', data: writeVersionTable({ versions, defaultVersion }) },
    { path: 'version.json', data: new TextEncoder().encode('{}') },
  ];
}
