// The plan that the browser shows in place of a map, in square tiles.
import { chanceOf, pick } from '../chance';
import { BLOCK, streetAt } from './city';

/** Degrees along a tile's side. */
const TILE = 0.001;
/**
 * Units along a tile's side in the drawing. The labels' fixed 500 below is half of it, so the two
 * must change together.
 */
const SIDE = 1000;

const houses = ['#E4E8EF', '#E9ECF2', '#DFE5EE', '#E6E3DC'];
const parks = ['#CFE8D2', '#D6ECD4'];

/** Streets, houses and a few parks of the tile that lies so many tiles from the equator and from Greenwich. */
export function planTile(column: number, row: number): string {
  // Drawing units in a degree: 1000 / 0.001 is 1,000,000.
  const unit = SIDE / TILE;
  // Tile 121030, 14600 starts at longitude 121.03 and reaches north to 14.601. Its upper edge is
  // one row further, since rows count northwards.
  const [west, north] = [column * TILE, (row + 1) * TILE];
  const x = (longitude: number) => Math.round((longitude - west) * unit);
  // Turned round against the latitude, because y grows downwards in SVG.
  const y = (latitude: number) => Math.round((north - latitude) * unit);
  // Rounded outwards, so blocks that the tile's edge cuts are drawn too; the viewBox trims what
  // sticks out.
  const [firstColumn, lastColumn] = [Math.floor(west / BLOCK), Math.ceil((west + TILE) / BLOCK)];
  const [firstRow, lastRow] = [Math.floor((north - TILE) / BLOCK), Math.ceil(north / BLOCK)];
  const side = BLOCK * unit;
  const blocks: string[] = [];
  const roads: string[] = [];
  const names: string[] = [];

  for (let c = firstColumn; c <= lastColumn; c += 1) {
    for (let r = firstRow; r <= lastRow; r += 1) {
      // The text names the block and not the tile, so neighbouring tiles that share a block ask
      // for the same one. The draws that follow are taken in a fixed order; another call in
      // between would shift the later ones.
      const chance = chanceOf(`block ${c} ${r}`);
      const [left, top] = [x(c * BLOCK), y((r + 1) * BLOCK)];
      if (chance() < 0.08) {
        blocks.push(`<rect x="${left + 30}" y="${top + 30}" width="${side - 60}" height="${side - 60}" rx="40" fill="${pick(chance, parks)}"/>`);
        continue;
      }
      for (let i = 0; i < 6; i += 1) {
        const [w, h] = [side / 3 - 34 - chance() * 40, side / 2 - 60 - chance() * 60];
        // Three houses in a row, two rows: house 4 stands in the middle of the second row.
        const [hx, hy] = [left + 46 + (i % 3) * (side / 3 - 20), top + 50 + Math.floor(i / 3) * (side / 2 - 30)];
        blocks.push(`<rect x="${Math.round(hx)}" y="${Math.round(hy)}" width="${Math.round(w)}" height="${Math.round(h)}" rx="8" fill="${pick(chance, houses)}"/>`);
      }
    }
  }
  const road = (name: string, isAvenue: boolean, at: number, upright: boolean) => {
    const width = isAvenue ? 72 : 44;
    // Starts and ends 10 units outside the tile, so that no end of a road shows at the seam.
    const line = upright ? `M${at} -10V${SIDE + 10}` : `M-10 ${at}H${SIDE + 10}`;
    roads.push(`<path d="${line}" stroke="${isAvenue ? '#FFE9A8' : '#FFFFFF'}" stroke-width="${width}"/>`);
    // Turns the name about its own anchor, so it stays centred on the road and reads upwards.
    const turn = upright ? ` transform="rotate(-90 ${at} 500)"` : '';
    names.push(`<text x="${upright ? at : 500}" y="${upright ? 500 : at}"${turn} dy="9">${name}</text>`);
  };
  for (let c = firstColumn; c <= lastColumn; c += 1) road(streetAt('north', c).name, streetAt('north', c).isAvenue, x(c * BLOCK), true);
  for (let r = firstRow; r <= lastRow; r += 1) road(streetAt('east', r).name, streetAt('east', r).isAvenue, y(r * BLOCK), false);

  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIDE} ${SIDE}" width="${SIDE}" height="${SIDE}">
<rect width="${SIDE}" height="${SIDE}" fill="#F3F5F9"/>${blocks.join('')}${roads.join('')}
<g font-family="system-ui, sans-serif" font-size="26" fill="#6B7693" text-anchor="middle">${names.join('')}</g></svg>`;
}
