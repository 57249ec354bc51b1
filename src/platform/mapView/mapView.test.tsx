/*
 * Checks how the native map reaches a new place on each system, with the vendor's package mocked.
 * The mock notes the camera of each newly mounted map and each `moveCamera` call, which tells a
 * fresh map from a flight.
 */
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { phone } from '../phone';
import type { Camera, MapViewHandle } from './types';

/**
 * The full file name picks the native version, not the web one.
 */
const { MapView } = jest.requireActual<typeof import('.')>('./index.tsx');

/**
 * Jest lifts `jest.mock` above these lines and lets its factory use outer variables only when
 * their names begin with `mock`.
 */
const mockMove = jest.fn();
const mockStarts: Camera[] = [];

jest.mock('./amap3d', () => {
  const { useImperativeHandle, useState } = jest.requireActual('react');
  return {
    AMapSdk: { init() {} },
    Marker: () => null,
    // The state initializer runs once per mount, so a second entry means that a new `key` replaced
    // the map.
    MapView: ({ ref, initialCameraPosition }: { ref: object; initialCameraPosition: Camera }) => {
      useImperativeHandle(ref, () => ({ moveCamera: mockMove }));
      // Later changes move nothing.
      useState(() => mockStarts.push(initialCameraPosition));
      return null;
    },
  };
});

const cameraAt = (latitude: number): Camera => ({ target: { latitude, longitude: 1 }, zoom: 18 });

test.each([
  ['android', [cameraAt(1)], Array(2).fill([cameraAt(2), 1000])],
  // The package's own call ends the app there.
  ['ios', [cameraAt(1), cameraAt(2), cameraAt(2)], []],
] as const)('the map of %s gets to another place', (os, starts, flights) => {
  phone.os = os;
  mockStarts.length = 0;
  mockMove.mockClear();
  const map = createRef<MapViewHandle>();
  const marker = { position: cameraAt(1).target, icon: { uri: 'marker' } };
  render(
    <MapView
      ref={map}
      initialCamera={cameraAt(1)}
      marker={marker}
      onCameraIdle={() => {}}
      onPressPoi={() => {}}
    />,
  );
  act(() => map.current?.moveCamera(cameraAt(2), 1000));
  // The same place again: on ios this must still begin a new map, which the growing count ensures.
  act(() => map.current?.moveCamera(cameraAt(2), 1000));
  expect(mockStarts).toEqual(starts);
  expect(mockMove.mock.calls).toEqual(flights);
});
