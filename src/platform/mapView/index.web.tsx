/*
 * Plays a map in the browser: a background shifts under a fixed centre, while the marker and the
 * place buttons are laid out around it in projected pixels. Flights and drags both move the camera
 * through `show`, which updates the ref that handlers read and the state that renders. Once a
 * movement ends, `rest` reports the centre. A new flight or a press first cancels the flight under
 * way.
 */
import { type PointerEvent, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image } from 'react-native';
import type { Position } from '../location/types';
import { toPixel, toPosition } from './projection';
import { type Camera, type MapViewProps, markerSize, type PointOfInterest } from './types';
import './mapView.css';

/** What the vendor of the played phone's maps knows. */
export const host = {
  places: [] as PointOfInterest[],
};

/** In pixels; a shorter way is a tap. */
const shortestDrag = 5;

/** How far from its middle the map is drawn, in pixels: beyond the edges of any phone. */
const reach = 400;

const between = (from: number, to: number, part: number) => from + (to - from) * part;

/** A drawn town in place of the vendor's map: it can be dragged, and its places pressed. */
export function MapView({ ref, initialCamera, marker, onCameraIdle, onPressPoi }: MapViewProps) {
  const [camera, setCamera] = useState(initialCamera);
  // The newest camera, readable at once by handlers and animation frames; the `camera` they closed
  // over may belong to an older render.
  const shown = useRef(initialCamera);
  // Compared by reference in `rest`: a tap leaves the same `target` object and tells nothing,
  // while each frame of a flight or drag makes a new one.
  const told = useRef<Position>(undefined);
  const flight = useRef(0);
  const drag = useRef<{ x: number; y: number; from: Camera; isLong: boolean }>(undefined);
  // Holds the latest callback so that `rest` stays the same function. If `rest` changed with the
  // callback, the effect that depends on it would clean up and cancel a running flight.
  const tell = useRef(onCameraIdle);
  useEffect(() => {
    tell.current = onCameraIdle;
  });

  const show = useCallback((next: Camera) => {
    shown.current = next;
    setCamera(next);
  }, []);
  const rest = useCallback(() => {
    const { target } = shown.current;
    if (told.current === target) return;
    told.current = target;
    tell.current(target);
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      moveCamera: ({ target, zoom }, duration) => {
        cancelAnimationFrame(flight.current);
        const { target: from } = shown.current;
        const start = performance.now();
        const fly = () => {
          // Capped at 1, so that a late frame does not overshoot: with a duration of 1000, a frame
          // at 1010 ms still ends on the target.
          const part = Math.min(1, (performance.now() - start) / duration);
          const latitude = between(from.latitude, target.latitude, part);
          const longitude = between(from.longitude, target.longitude, part);
          // Only the place glides; the new zoom applies from the first frame.
          show({ zoom, target: { latitude, longitude } });
          if (part < 1) flight.current = requestAnimationFrame(fly);
          else rest();
        };
        fly();
      },
    }),
    [show, rest],
  );

  useEffect(() => {
    rest();
    return () => cancelAnimationFrame(flight.current);
  }, [rest]);

  const begin = ({ clientX, clientY }: PointerEvent) => {
    cancelAnimationFrame(flight.current);
    drag.current = { x: clientX, y: clientY, from: shown.current, isLong: false };
  };
  const move = ({ clientX, clientY, pointerId, currentTarget }: PointerEvent) => {
    if (!drag.current) return;
    const { x, y, from } = drag.current;
    const [east, south] = [x - clientX, y - clientY];
    if (!drag.current.isLong) {
      if (Math.hypot(east, south) < shortestDrag) return;
      drag.current.isLong = true;
      // Capture keeps the drag going beyond the element's edge. Taken at the press already, it
      // would draw a tap's click away from the place buttons.
      currentTarget.setPointerCapture(pointerId);
    }
    // Counted from where the press began, so small errors do not add up from move to move. A
    // pointer 40 pixels further left puts the centre 40 pixels further east.
    const middle = toPixel(from.target, from.zoom);
    const target = toPosition({ x: middle.x + east, y: middle.y + south }, from.zoom);
    show({ ...from, target });
  };
  const end = () => {
    drag.current = undefined;
    rest();
  };

  const middle = toPixel(camera.target, camera.zoom);
  const fromMiddle = (position: Position) => {
    const { x, y } = toPixel(position, camera.zoom);
    return { x: x - middle.x, y: y - middle.y };
  };
  const at = (position: Position) => {
    const { x, y } = fromMiddle(position);
    return { left: `calc(50% + ${x}px)`, top: `calc(50% + ${y}px)` };
  };
  const isNear = ({ position }: PointOfInterest) => {
    const { x, y } = fromMiddle(position);
    return Math.max(Math.abs(x), Math.abs(y)) < reach;
  };
  return (
    <div
      className="map-view"
      title="map"
      style={{ backgroundPosition: `${-middle.x % 360}px ${-middle.y % 300}px` }}
      onPointerDown={begin}
      onPointerMove={move}
      onPointerUp={end}
      onPointerCancel={end}
    >
      <div className="map-marker" style={at(marker.position)}>
        <Image source={marker.icon} style={markerSize} />
      </div>
      {host.places.filter(isNear).map((place) => (
        <button key={place.id} type="button" style={at(place.position)} onClick={() => onPressPoi(place)}>
          {place.name}
        </button>
      ))}
    </div>
  );
}
