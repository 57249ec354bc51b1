/*
 * Renders icons and reads the resulting tree: the size from its properties, the colours from its
 * JSON text. The tables are checked for their names as well, since a lookup by part of a name can
 * land on the wrong drawing.
 */
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import type { SvgProps } from 'react-native-svg';
import { appIcons } from './appIcons';
import { findIcon, type IconFiles } from './findIcon';
import * as icons from './icons';
import { vortaIcons } from './vortaIcons';

const drawn = (Drawing: ComponentType<SvgProps> | undefined, props: SvgProps = {}) => {
  if (!Drawing) throw new Error('no such icon');
  const tree = render(<Drawing {...props} />).toJSON();
  if (!tree || Array.isArray(tree)) throw new Error('not one drawing');
  const { bbWidth, bbHeight } = tree.props;
  return { size: [bbWidth, bbHeight], text: JSON.stringify(tree) };
};

/** How a colour stands in the drawing, as the number that the canvas is given. */
const ink = (rgb: string) => String(0xff000000 + Number.parseInt(rgb, 16));

/**
 * Looks up the exact file name, so that it can tell what `findIcon` ought to have found.
 */
const file = (files: IconFiles, name: string) => files.get(`./${name}.svg`);

test('no icon of the main app hides another one', () => {
  // The slice takes off `./` and `.svg`: `./help.svg` is looked for as `help` and must lead back
  // to its own drawing.
  const hidden = [...appIcons].filter(([name, Drawing]) => findIcon(appIcons, name.slice(2, -4)) !== Drawing);
  expect(hidden).toEqual([]);
});

test('a name finds the first file that contains it', () => {
  const names = [...vortaIcons.keys()];
  // The copy matters: `sort` works in place, and sorting `names` itself would compare the list
  // with itself.
  expect(names).toEqual([...names].sort());
  expect(names).toHaveLength(29);
  expect(findIcon(vortaIcons, 'vorta-arrow-up')).toBe(file(vortaIcons, 'vorta-arrow-up-1'));
  expect(findIcon(vortaIcons, 'vorta-single')).toBe(file(vortaIcons, 'vorta-single'));
  expect(findIcon(vortaIcons, 'vorta-nothing')).toBeUndefined();
});

test("a caller's fill reaches only the parts without a colour of their own", () => {
  const white = { fill: '#ffffff' };
  expect(drawn(file(vortaIcons, 'vorta-delete'), white).text).toContain(
    `"stroke":{"type":0,"payload":${ink('ffffff')}}`,
  );
  const x = drawn(file(vortaIcons, 'vorta-x'), white).text;
  expect(x).toContain(ink('858585'));
  expect(x).not.toContain(`"stroke":{"type":0,"payload":${ink('ffffff')}}`);
});

test.each([
  ['vorta-error by default', file(vortaIcons, 'vorta-error'), {}, [32, 32]],
  ['vorta-require by default', file(vortaIcons, 'vorta-require'), {}, [8, 14]],
  ['Search as asked', icons.Search, { width: 18, height: 18 }, [18, 18]],
  ['Back whatever is asked', icons.Back, { width: 30, height: 30 }, [24, 24]],
  ['UpOutlined by default', icons.UpOutlined, {}, [20, 20]],
])('%s has its size', (_, Drawing, props, size) => {
  expect(drawn(Drawing, props).size).toEqual(size);
});

test('a colour changes the icons that take one', () => {
  const green = { color: '#00ff00' };
  // `00ff00` is looked for as 4278255360, which is 0xff000000 plus 65280.
  expect(drawn(icons.ChevronLeft, green).text).toContain(`"payload":${ink('00ff00')}`);
  // `Play` has a `fixed` colour, so the green must leave it white.
  expect(drawn(icons.Play, green).text).toContain(`"payload":${ink('ffffff')}`);
  const stop = drawn(icons.StopRecord, green).text;
  // The square takes the green, while the ring keeps the red written into its drawing.
  expect(stop).toContain(`"payload":${ink('00ff00')}`);
  expect(stop).toContain(`"payload":${ink('f53f3f')}`);
});
