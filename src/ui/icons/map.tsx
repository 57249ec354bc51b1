/*
 * Draws icons for places, map tools and the state of a shop. The outline `pin` serves line icons
 * and, filled, the shop markers, so a change to it shows in all of them. Each `Active` icon draws
 * the same element as its plain counterpart and differs only in the colour passed along.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { outlineIcon, screenIcon } from './screenIcon';

const primary = '#378BFF';
/**
 * Runs from the tip at 12,21.5 up to a round head of radius 7.2, which spans 4.8 to 19.2 across.
 * Marks are placed around 12,9.7, near the middle of that head, and have to move with it.
 */
const pin = 'M12 21.5S4.8 15.7 4.8 9.8a7.2 7.2 0 0 1 14.4 0c0 5.9-7.2 11.7-7.2 11.7z';
const sheet = 'M3 6l6-2.5 6 2.5 6-2.5v14.5L15 20.5 9 18l-6 2.5zM9 3.5V18M15 6v14.5';

export const Position = outlineIcon(
  <>
    <Path d={pin} />
    <Circle cx={12} cy={9.7} r={2.5} />
  </>,
);

export const MarkLocation = outlineIcon(<Path d={`${pin}M12 6.7v6M9 9.7h6`} />);

/**
 * Has no line width: the pin is a filled area, and the circle keeps its white whatever colour the
 * pin takes.
 */
export const MarkerLocationIcon = screenIcon({
  width: 30,
  height: 35,
  color: primary,
  draw: (
    <>
      <Path d="M15 34S2 24.3 2 14a13 13 0 0 1 26 0c0 10.3-13 20-13 20z" />
      <Circle cx={15} cy={14} r={5} fill="#FFF" />
    </>
  ),
});

export const MapPlace = outlineIcon(
  <>
    <Path d="M12 15.5S7 11.6 7 7.7a5 5 0 0 1 10 0c0 3.9-5 7.8-5 7.8z" />
    <Circle cx={12} cy={7.6} r={1.6} />
    <Path d="M6.8 13.5L3 20.8h18l-3.8-7.3" />
  </>,
);

export const ViewMap = outlineIcon(<Path d={sheet} />);

export const MapSetting = outlineIcon(
  <>
    <Path d="M21 10V3.5L15 6 9 3.5 3 6v14.5L9 18l2 .8M9 3.5V18M15 6v4" />
    <Path d="M17 12.5l3.9 2.25v4.5L17 21.5l-3.9-2.25v-4.5z" />
    <Circle cx={17} cy={17} r={1.2} />
  </>,
);

export const PointNavi = outlineIcon(<Path d="M20.5 3.5L14 20.5l-3.3-7.2-7.2-3.3zM10.7 13.3l4-4" />);

export const Acquisition = outlineIcon(
  <>
    <Path d="M3 8V4.5A1.5 1.5 0 0 1 4.5 3H8M16 3h3.5A1.5 1.5 0 0 1 21 4.5V8M21 16v3.5a1.5 1.5 0 0 1-1.5 1.5H16M8 21H4.5A1.5 1.5 0 0 1 3 19.5V16" />
    <Path d="M12 17.5s-3.8-3-3.8-6.2a3.8 3.8 0 0 1 7.6 0c0 3.2-3.8 6.2-3.8 6.2z" />
    <Circle cx={12} cy={11.2} r={0.9} />
  </>,
);

export const DrawLine = outlineIcon(
  <>
    <Circle cx={5} cy={18.5} r={2} />
    <Circle cx={19} cy={5.5} r={2} />
    <Path d="M7 18.5h8.5a3.25 3.25 0 0 0 0-6.5h-7a3.25 3.25 0 0 1 0-6.5H17" />
  </>,
);

/** Areas of a district map. */
const districts = (
  <Path d="M4 5.5L10.5 3l3 2.5L20 4.5 21 12l-2.5 7.5-7 1.5L8 18.5l-4.5.5L3 12zM10.5 3L9 10l-6 2M9 10l5 3.5L21 12M14 13.5l-2.5 7.5" />
);
export const Administrative = outlineIcon(districts);
export const AdministrativeActive = outlineIcon(districts, primary);

/** A storefront with its name under it. */
const namedShop = <Path d="M5.5 3.5h13L20.5 8h-17zM5 8v6.5h14V8M10 14.5v-3.5h4v3.5M4 18h16M7 21h10" />;
export const ShowName = outlineIcon(namedShop);
export const ShowNameActive = outlineIcon(namedShop, primary);

export const AddGroup = outlineIcon(
  <>
    <Rect x={3.5} y={3.5} width={7} height={7} rx={1.5} />
    <Rect x={13.5} y={3.5} width={7} height={7} rx={1.5} />
    <Rect x={3.5} y={13.5} width={7} height={7} rx={1.5} />
    <Path d="M17 13.5v7M13.5 17h7" />
  </>,
);

/** A shop on the map; the state shows in the colour and in the mark on the pin. */
const shopStatus = (color: string, mark: string) =>
  screenIcon({
    width: 24,
    height: 24,
    line: 1.8,
    color,
    // A function, because the pin is filled with the same ink that draws its outline, and a line
    // glyph gives its shapes no fill of their own. The mark comes second, in white, or the filled
    // pin would cover it.
    draw: (ink) => (
      <>
        <Path d={pin} fill={ink} />
        <Path d={mark} stroke="#FFF" />
      </>
    ),
  });

export const ShopStatus1 = shopStatus('#3DB86D', 'M8.8 9.9l2.3 2.3 4.2-4.5');
export const ShopStatus2 = shopStatus(primary, 'M12 6.5v3.4l2.3 1.5');
/**
 * The `h.01` at the end is the dot of the exclamation mark, made by the round ends of the line.
 */
export const ShopStatus3 = shopStatus('#FF7B29', 'M12 6v4.3M12 13.2h.01');
export const ShopStatus4 = shopStatus('#F53F3F', 'M9.7 7.5l4.6 4.6M14.3 7.5l-4.6 4.6');
export const ShopStatus5 = shopStatus('#86909C', 'M9 9.8h6');
