/*
 * Turns passwords into salted scrypt hashes, and checks a password by deriving its hash anew with
 * the stored salt.
 */
import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { Account } from './Store';

const derive = promisify<string, string, number, Buffer>(scrypt);

/** An account that knows its password only as a salted hash. */
export async function newAccount(password: string): Promise<Account> {
  const salt = randomBytes(16).toString('hex');
  return { salt, hash: (await derive(password, salt, 32)).toString('hex') };
}

export async function isPassword({ salt, hash }: Account, password: string): Promise<boolean> {
  // timingSafeEqual throws on unequal lengths: the stored hash must be 32 bytes, which are 64 hex
  // digits.
  return timingSafeEqual(await derive(password, salt, 32), Buffer.from(hash, 'hex'));
}
