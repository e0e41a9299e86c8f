import type { Plugin } from 'vite'

/**
 * What the built page may load and run: scripts of its own alone, while pictures, answers and
 * partner sites come from anywhere. Decoders and croppers bring workers as blobs.
 */
const policy = {
  'default-src': "'none'",
  'script-src': "'self'",
  'worker-src': "'self' blob:",
  'style-src': "'self' 'unsafe-inline'",
  'img-src': '* data: blob:',
  'media-src': '* data: blob:',
  'font-src': '* data:',
  'connect-src': '* data: blob:',
  'frame-src': 'http: https:',
  'object-src': "'none'",
  'base-uri': "'none'",
  'form-action': "'none'",
}

/** The development server needs scripts of its own in the page, so only builds have it. */
export const contentSecurity = (): Plugin => ({
  name: 'content-security',
  apply: 'build',
  transformIndexHtml: () => [
    {
      tag: 'meta',
      attrs: {
        'http-equiv': 'Content-Security-Policy',
        content: Object.entries(policy)
          .map((rule) => rule.join(' '))
          .join('; '),
      },
      injectTo: 'head-prepend',
    },
  ],
})
