// Bytes as text, and back.
export const chars = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

export function encode(block: ArrayBuffer | Uint8Array) {
  const bytes = block instanceof Uint8Array ? block : new Uint8Array(block);
  let text = '';
  // btoa takes only characters up to code 255, so each byte becomes one character.
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
}

export function decode(text: string) {
  // Each character's code is the byte again.
  return Uint8Array.from(atob(text), (char) => char.charCodeAt(0)).buffer;
}
