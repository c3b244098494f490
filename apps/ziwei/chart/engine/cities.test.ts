/*
 * Runs the city search over the real table and pins the order of its answers: exact names before
 * beginnings, beginnings before names that merely contain the query, and table order among equals.
 * It also checks that engines assembled without a table answer with nothing instead of failing.
 */
import { expect, test } from 'vitest';
import { ZW as PAIR } from '../../../hepan/reading/engine.ts';
import { ZW as FACE } from '../../ov/lib/engine.ts';
import { ZW } from './index.ts';

/**
 * The default limit is the size of the table, so no match is cut off before a case filters the
 * names.
 */
const found = (query: string, limit = 5107) => ZW.searchCities(query, limit).map((city) => city.n);

test('the table', () => {
  expect(ZW.CITIES).toHaveLength(5107);
  expect(ZW.CITIES.filter((city) => !city.p || !city.z)).toEqual([]);
  expect(ZW.findCity('悉尼')).toMatchObject({ e: 'Sydney', lng: 151.21, lat: -33.87, z: 'Australia/Sydney' });
});

test('without a query the largest cities come', () => {
  expect(found('  ', 3)).toEqual(['上海', '重庆', '成都']);
  // A limit of 0 counts as none given and becomes 30.
  expect([ZW.searchCities(), ZW.searchCities('', 0)].map((list) => list.length)).toEqual([30, 30]);
});

test.each([
  [' 成都 ', '成都'],
  ['saigon', '胡志明市'],
  ['杜拜', '迪拜'],
  ['L.A.', '洛杉矶'],
  ['newyork', '纽约'],
  ['xian', '西安'],
  ['xianggang', '香港'],
  ['london', '伦敦'],
])('"%s" finds %s first', (query, name) => expect(found(query)[0]).toBe(name));

// 京都 begins with 京 and ranks 2; the other three contain it later and rank 4, so they keep the
// table's order.
test.each([
  ['a name that begins with it before names that hold it', '京', ['京都', '北京', '东京', '南京']],
  ['a roman name that begins with it before one that holds it', 'ning', ['宁波', '南宁']],
  ['the larger of two equals', 'Suzhou', ['苏州', '宿州']],
])('%s', (_, query, names) => expect(found(query).filter((name) => names.includes(name))).toEqual(names));

test('a region lists its cities, but one character names no region', () => {
  expect(found('广东').slice(0, 2)).toEqual(['广州', '深圳']);
  expect(found('东')).not.toContain('广州');
});

test('an exact name counts before an alias, and letters as they are written', () => {
  expect(ZW.findCity('圣地亚哥')?.p).toBe('智利');
  // `findCity` compares letters exactly, unlike `searchCities`, which lowers their case first.
  expect([ZW.findCity('Saigon')?.n, ZW.findCity('saigon')]).toEqual(['胡志明市', null]);
});

test('the other pages know no city', () => {
  for (const engine of [FACE, PAIR]) {
    expect([engine.CITIES, engine.searchCities(''), engine.findCity('上海')]).toEqual([[], [], null]);
  }
});
