/*
 * Sorts the entries of a container section into the caches under their full address. Materials and
 * particles are handed over as bytes and meshes through their own manager, all before
 * `takeSection` returns. Pictures are decoded asynchronously or, when the entry has no bytes,
 * loaded by address; a countdown joins both ways and reports the end once.
 */
import { logProblem } from '../base/log';
import { Scene_data } from '../base/Scene_data';
import * as UIManager from '../base/UIManager';
import { ParticleManager } from '../effect/ParticleManager';
import { SectionTag, type ImageEntry, type Section } from '../files/sections';
import { MaterialManager } from './MaterialManager';
import { ObjDataManager } from './ObjDataManager';
import { TextureManager } from './TextureManager';

/**
 * Hands what a container file carries to the caches, so that nobody fetches it again.
 * `done` is called when the section's pictures are there; one that can't be had counts as done.
 */
export function takeSection(section: Section, done: () => void = () => {}) {
  if (section.tag === SectionTag.IMG_TYPE) {
    takeImages(section.images, done);
    return;
  }
  for (const { name, bytes } of section.entries) {
    const url = Scene_data.fileRoot + name;
    if (section.tag === SectionTag.MATERIAL_TYPE) MaterialManager.getInstance().addResByte(url, bytes);
    else if (section.tag === SectionTag.PARTICLE_TYPE) ParticleManager.getInstance().addResByte(url, bytes);
    else ObjDataManager.getInstance().loadObjCom(bytes, url);
  }
  done();
}

function takeImages(images: readonly ImageEntry[], done: () => void) {
  // Set to the full number before the loop starts, so that an answer arriving at once can't bring
  // it to zero while entries remain.
  let missing = images.length;
  // With no entries nothing would ever count down.
  if (!missing) return done();
  const count = () => {
    if (--missing === 0) done();
  };
  for (const image of images) {
    const url = Scene_data.fileRoot + image.name;
    if (!image.bytes) TextureManager.getInstance().preload(url, count);
    else
      void decode(image).then((picture) => {
        // The cache key ends in .png: x.jpng is stored as x.png, and has to be asked for by that
        // name.
        if (picture) TextureManager.getInstance().addRes(url.replace('.jpng', '.png'), picture);
        count();
      });
  }
}

/**
 * Keeps the browser from multiplying colours by alpha or converting them, which would change the
 * stored values.
 */
const exact = { premultiplyAlpha: 'none', colorSpaceConversion: 'none' } as const;

async function decode({ name, bytes, alpha }: ImageEntry) {
  try {
    const picture = await createImageBitmap(new Blob([bytes!]), exact);
    return alpha ? withAlpha(picture, await createImageBitmap(new Blob([alpha]), exact)) : picture;
  } catch (error) {
    // A broken picture ends as null instead of a rejection, so the caller still counts it.
    logProblem(name, error);
    return null;
  }
}

/** Puts two pictures together: the red of the second is the alpha of the first. */
function withAlpha(colour: ImageBitmap, alpha: ImageBitmap) {
  const { width, height } = colour;
  const pixelsOf = (picture: ImageBitmap) => {
    const ctx = UIManager.getContext2D(width, height);
    ctx.drawImage(picture, 0, 0);
    picture.close();
    return ctx.getImageData(0, 0, width, height);
  };
  const pixels = pixelsOf(colour);
  const mask = pixelsOf(alpha);
  // Four bytes a pixel: for the second one, i = 4, mask byte 4 goes to byte 7.
  for (let i = 0; i < mask.data.length; i += 4) pixels.data[i + 3] = mask.data[i]!;
  return pixels;
}
