/*
 * Runs the pharmacy inside one sandbox and checks both its catalogue and its cart. The catalogue
 * test reads the imported maps directly. The cart test goes through GraphQL: it signs in, adds a
 * line twice, then changes the offer in the world and reads the cart again, so its steps build on
 * each other and must keep their order.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { sandbox } from '../testing';
import { catalogue, offersById, productsById } from './catalogue';

const { ask, signIn, turn } = sandbox();

const QUEZON_CITY = { longitude: 121.0587, latitude: 14.6417 };

type Cart = { getCartV2: { totalDocs: number; docs: { totalAmount: number; items: { _id: string; quantity: number; totalPrice: number; remarks: string[] }[] }[] } };

const ADD = 'mutation ($item: PharmacyCartItemInput!) { addToCart(item: $item) { _id quantity } }';
const CART = `query ($longitude: Float!, $latitude: Float!) {
  getCartV2(longitude: $longitude, latitude: $latitude) { totalDocs docs { totalAmount items { _id quantity totalPrice remarks } } }
}`;

test('the shop has over 2,000 products of its own names, most of them in stock', () => {
  assert.ok(catalogue.length > 2000);
  assert.equal(productsById.size, catalogue.length);
  // The share is of offers, not of products; exactly 2% or 20% would fail.
  const soldOut = [...offersById.values()].filter(({ isOutOfStock }) => isOutOfStock).length / offersById.size;
  assert.ok(soldOut > 0.02 && soldOut < 0.2);
});

test('the cart keeps the shop’s prices, joins equal lines and notes what has changed', async () => {
  const { access_token } = await signIn('9175550101');
  const cart = async () => (await ask<Cart>(CART, QUEZON_CITY, access_token)).data!.getCartV2;
  const product = 'cetirizine-tablet-10mg-10';
  // The price of 0.01 is only the caller's claim: the totals below come out right if the cart
  // ignores it and uses the offer's own.
  const item = { product: { _id: product }, sku: { _id: `${product}.vlr`, skuPrice: 0.01 }, store: { _id: 'vlr-quezon-city' }, quantity: 2 };
  await ask(ADD, { item }, access_token);
  await ask(ADD, { item }, access_token);
  const price = offersById.get(`${product}.vlr`)!.centavos / 100;
  const [{ items, totalAmount }] = (await cart()).docs;
  // Two adds of 2 make one line of 4, not two lines.
  assert.deepEqual([items.length, items[0].quantity, items[0].totalPrice, totalAmount], [1, 4, price * 4, price * 4]);

  // Changes price and stock together, so the line already in the cart gets both remarks, in the
  // order checked below.
  await turn('PATCH world', { offers: { [`${product}.vlr`]: { centavos: 100, isOutOfStock: true } } });
  assert.deepEqual((await cart()).docs[0].items[0].remarks, ['out of stock', 'price updated']);
  assert.match((await ask(ADD, { item }, access_token)).errors![0].message, /out of stock/);
  assert.match((await ask(ADD, { item: { ...item, signedUrl: 'x' } }, access_token)).errors![0].message, /signedUrl/);
});
