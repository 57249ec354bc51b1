import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** The folder of `src/` that holds a path; the files beside the folders join them and have none. */
const partOf = (path: string) => (path.includes('/') ? path.split('/')[0] : undefined);

test('a part of the app imports another by `@/…`, which the lint watches', () => {
  const sources = readdirSync(__dirname, { recursive: true, encoding: 'utf8' }).filter(
    (path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path) && partOf(path),
  );
  expect(sources.length).toBeGreaterThan(0);
  const strays = sources.flatMap((path) =>
    [
      ...readFileSync(join(__dirname, path), 'utf8').matchAll(
        /(?:from|import|import\(|require\()\s*'(\.[^']*)'/g,
      ),
    ]
      .map(([, target = '']) => join(dirname(path), target))
      .filter((target) => partOf(`${target}/`) !== partOf(path))
      .map((target) => `${path} → ${target}`),
  );
  expect(strays).toEqual([]);
});
