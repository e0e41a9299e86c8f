/** How this app and its services encrypt, sign and digest; an operator matches his services here. */
export const ciphers = {
  /** Requests and answers; takes no initialisation vector. */
  aes: 'AES-ECB',
  /** Identifiers that the partner travel platform is sent. */
  partnerAes: 'AES-CBC',
  /** The `sign` header, the device fingerprint and the ids of tracked pages; lower-case hex. */
  digest: 'md5',
  /** Batches of the analytics collector; hex. */
  keyedDigest: 'sha256',
} as const
