/*
 * Draws a map out of square tile images that can be dragged. The measured size and the shown
 * region give the scale and the north-west corner, and these decide which tiles are wanted and
 * where they lie. A drag changes the shown region at once and reports it to the parent.
 */
import { useRef, useState, type PointerEvent } from 'react';
import { View } from 'react-native';

import { sandboxOrigin } from '../settings';
import type { MapProps, Region } from './region';

/** Degrees along a tile's side, as the stand-in backend draws them. */
const TILE = 0.001;

/**
 * Both ends count: from 2 to 4 gives 2, 3, 4.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** A plan of streets that can be dragged: browsers have no map of their own. */
export function Map({ region, onRegionChange, style }: MapProps) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [held, setHeld] = useState(region);
  const [shown, setShown] = useState(region);
  const drag = useRef<{ x: number; y: number; from: Region }>(undefined);
  // Setting state during rendering makes React render again before it paints the old place. The
  // comparison is with the last region given, not the one shown, so a drag stays even if the
  // parent doesn't pass it back.
  if (held.latitude !== region.latitude || held.longitude !== region.longitude) {
    setHeld(region);
    setShown(region);
  }

  // One scale serves both directions: 400 pixels over 0.01 degrees make 40000 per degree, so a
  // tile is 40 wide. Before the first layout it is 0 and no tiles are drawn.
  const pixels = size.height / shown.latitudeDelta;
  const [west, north] = [shown.longitude - size.width / pixels / 2, shown.latitude + shown.latitudeDelta / 2];

  function onPointerMove({ clientX, clientY }: PointerEvent) {
    if (!drag.current) return;
    const { x, y, from } = drag.current;
    // Counted from where the drag began. At that scale 40 pixels to the right move the middle
    // 0.001 degrees west; latitude is added because clientY grows downwards.
    const moved = { ...from, longitude: from.longitude - (clientX - x) / pixels, latitude: from.latitude + (clientY - y) / pixels };
    setShown(moved);
    onRegionChange(moved);
  }

  const tiles =
    pixels > 0
      ? range(Math.floor(west / TILE), Math.floor((west + size.width / pixels) / TILE)).flatMap((column) =>
          range(Math.floor((north - shown.latitudeDelta) / TILE), Math.floor(north / TILE)).map((row) => ({ column, row })),
        )
      : [];

  return (
    <View style={[style, { overflow: 'hidden' }]} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <div
        role="application"
        aria-label="Map"
        style={{ position: 'absolute', inset: 0, touchAction: 'none', cursor: 'grab' }}
        onPointerDown={(event) => {
          // With the capture, moves and the release still arrive here when the pointer leaves the
          // map.
          event.currentTarget.setPointerCapture(event.pointerId);
          drag.current = { x: event.clientX, y: event.clientY, from: shown };
        }}
        onPointerMove={onPointerMove}
        onPointerUp={() => void (drag.current = undefined)}
        onPointerCancel={() => void (drag.current = undefined)}
      >
        {tiles.map(({ column, row }) => (
          <img
            key={`${column} ${row}`}
            alt=""
            draggable={false}
            src={`${sandboxOrigin()}/maps/plan/${column}/${row}`}
            style={{
              position: 'absolute',
              left: (column * TILE - west) * pixels,
              top: (north - (row + 1) * TILE) * pixels,
              width: TILE * pixels + 1,
              height: TILE * pixels + 1,
            }}
          />
        ))}
      </div>
    </View>
  );
}
