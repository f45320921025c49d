import { attempt } from '../../base/log';
import { Scene_data } from '../../base/Scene_data';
import { takeSection } from '../../res/container';
import { LoadManager } from '../../res/LoadManager';
import { decodeSkill, type SkillRecord } from '../files/SkillFile';

/** Loads a skill file, and hands the effects, materials and pictures that it carries to their caches. */
export class SkillRes {
  version = 0;
  skillUrl = '';
  /** The records by name; of two with one name the later. Absent when the file can't be had or is damaged. */
  data: ReadonlyMap<string, SkillRecord> | null = null;

  /** Calls back once, also when it fails. */
  load(url: string, fun: () => void) {
    LoadManager.getInstance().load(url, LoadManager.BYTE_TYPE, (bytes) => {
      const file = bytes && attempt(url, () => decodeSkill(bytes, Scene_data.supportBlob));
      if (!file) return fun();
      this.version = file.version;
      this.skillUrl = file.skillUrl;
      takeSection(file.images, () => {
        takeSection(file.materials);
        takeSection(file.particles);
        this.data = new Map(file.skills.map((record) => [record.skillname, record]));
        fun();
      });
    });
  }
}

/** Keeps nothing: that is the pool's business. */
export function loadSkillRes(url: string, fun: (file: SkillRes) => void) {
  const file = new SkillRes();
  file.load(url, () => fun(file));
}
