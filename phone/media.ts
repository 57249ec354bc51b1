/*
 * Stands in for the camera, the picture tools and the upload to object storage. Shots and resized
 * pictures are fixed answers, and an upload sends the bytes of one photo file to the local
 * services, with the credentials that `initSDK` left behind.
 */
import { readFileSync } from 'node:fs';

/**
 * Read once on import, from a path relative to the working directory.
 */
const photo = readFileSync('e2e/camera.mjpeg');
const nothing = () => undefined;

interface Size {
  width?: number;
  height?: number;
}

/** Plays the camera, what makes pictures smaller, and the uploader. Every picture is the same one. */
export function playMedia(services: string, report: (problem: string) => void) {
  const picture = { width: 3000, height: 4000, release: nothing };
  // Keeps 3000 × 4000, whatever size `resize` was asked for.
  const rendered = { ...picture, saveAsync: async () => ({ uri: 'file:///cache/copy.jpg' }) };
  const context = {
    renderAsync: async () => rendered,
    resize: ({ width = 1, height = 1 }: Size) => {
      // A side left out counts as 1, so only the given ones are judged: a width of 0 alone reports
      // 0 × 1. The negated test also catches NaN.
      if (!(width > 0 && height > 0)) report(`A picture cannot become ${width} × ${height}`);
      return context;
    },
    release: nothing,
  };
  let endpoint = services;
  let credentials: Record<string, string> = {};

  return {
    // Some cameras do not say how large the shot is.
    takePhoto: async () => ({
      assets: [
        { uri: 'file:///cache/shot.jpg', fileName: 'shot.jpg', type: 'image/jpeg', width: 0, height: 0 },
      ],
    }),
    loadPicture: async () => picture,
    changePicture: () => context,
    uploader: {
      initSDK: (securityToken: string, keyId: string, secret: string, address: string) => {
        endpoint = address;
        credentials = {
          'Security-Token': securityToken,
          'Access-Key-Id': keyId,
          'Access-Key-Secret': secret,
        };
      },
      asyncUploadFile: async (bucket: string, key: string, _uri: string, contentType: string) => {
        // Only the path of the endpoint counts, not its host. With the path /oss/, bucket b and
        // key a.jpg, the photo goes to /oss/b/a.jpg on the local services.
        const { pathname } = new URL(endpoint, services);
        const address = `${services}${pathname}${bucket}/${key}`;
        const headers = { ...credentials, 'Content-Type': contentType };
        const answer = await fetch(address, { method: 'PUT', headers, body: photo });
        if (!answer.ok) throw new Error(await answer.text());
      },
    },
  };
}

export type Media = ReturnType<typeof playMedia>;
