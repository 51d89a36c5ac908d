/*
 * Holds the cast as plain data: a few shared body builds, and a list that joins each person's id
 * and names with a build, a face and a backdrop. The list is checked against `Person` yet keeps
 * its exact values, so the type of valid ids is read straight from it. Looks refer to people by
 * these ids.
 */
import type { Figure } from './figure';
import type { Build } from './rig';

/** The people of the small world: who wears the looks, and whose portraits stand beside comments. */

export type Person = Figure & { id: string; firstName: string; userName: string; backdrop: string };

/**
 * The plain measure, with limb and height at 1. Five people share it, so a change here alters all
 * of their pictures.
 */
const slender: Build = { shoulder: 67, chest: 51, bust: 12, waist: 39, hip: 60, limb: 1, height: 1 };
/**
 * Has the largest bust and hip of the six builds; one person uses it.
 */
const curvy: Build = { shoulder: 71, chest: 60, bust: 19, waist: 50, hip: 73, limb: 1.2, height: 0.98 };
/**
 * Lies between `slender` and `curvy` in every measure but height, where its 0.97 is the smallest
 * of all.
 */
const soft: Build = { shoulder: 69, chest: 55, bust: 15, waist: 44, hip: 66, limb: 1.08, height: 0.97 };
/**
 * The tallest build, with shoulders 27 wider than the hips. On a cover, its height of 1.03 scales
 * the figure by 1.08 * 1.03, about 1.11.
 */
const broad: Build = { shoulder: 85, chest: 66, bust: 2, waist: 53, hip: 58, limb: 1.16, height: 1.03 };
/**
 * Narrows from 79 at the shoulder to 48 at the waist, and has the smallest hip. Two people share
 * it.
 */
const lean: Build = { shoulder: 79, chest: 60, bust: 1, waist: 48, hip: 55, limb: 1.06, height: 1.02 };
/**
 * The waist of 66 nearly equals the hip of 67, so the trunk hardly narrows there. Limbs, shoulders
 * and chest are the largest of the six.
 */
const sturdy: Build = { shoulder: 88, chest: 73, bust: 4, waist: 66, hip: 67, limb: 1.28, height: 1.01 };

/**
 * Everyone here needs at least one look, because `drawPortrait` throws for a person without one.
 * Ids also choose the file names through the formats, and whether an id's length is odd or even
 * decides which way the portrait turns, so renaming someone can mirror the picture.
 */
export const people = [
  {
    id: 'mira',
    firstName: 'Mira',
    userName: 'mira.in.bloom',
    backdrop: '#f2b8a0',
    build: slender,
    face: { skin: '#ecb592', hair: '#7a3f22', style: 'waves', eyes: '#4a6b52', lips: '#c9434d', earring: 'hoop' },
  },
  {
    id: 'tobin',
    firstName: 'Tobin',
    userName: 'tobinoutside',
    backdrop: '#f0c46c',
    build: broad,
    face: { skin: '#7d4c31', hair: '#1d1416', style: 'fade', eyes: '#2c1a12', lips: '#94503f', masculine: true, beard: 'stubble' },
  },
  {
    id: 'yuna',
    firstName: 'Yuna',
    userName: 'yuna_layers',
    backdrop: '#a9cfc9',
    build: slender,
    face: { skin: '#e6b48c', hair: '#1e161c', style: 'fringe', eyes: '#2b1a16', lips: '#c2404f', earring: 'stud' },
  },
  {
    id: 'zola',
    firstName: 'Zola',
    userName: 'zolaglows',
    backdrop: '#f3a15f',
    build: soft,
    face: { skin: '#5f3827', hair: '#1b1214', style: 'afro', eyes: '#24140e', lips: '#b2354a', earring: 'hoop' },
  },
  {
    id: 'elif',
    firstName: 'Elif',
    userName: 'elif.drapes',
    backdrop: '#c9bfe6',
    build: soft,
    face: { skin: '#d9a27a', hair: '#2b1a17', style: 'scarf', eyes: '#5a3a22', lips: '#b5505a', cloth: '#f0d6c0' },
  },
  {
    id: 'joris',
    firstName: 'Joris',
    userName: 'joris_knitwear',
    backdrop: '#9dc0d6',
    build: lean,
    face: { skin: '#f0c3a2', hair: '#b9813f', style: 'quiff', eyes: '#4f7a8f', lips: '#c47a6a', masculine: true, beard: 'full' },
  },
  {
    id: 'paloma',
    firstName: 'Paloma',
    userName: 'palomacurves',
    backdrop: '#f4a9b4',
    build: curvy,
    face: { skin: '#c98d63', hair: '#3a2019', style: 'curls', eyes: '#3a2216', lips: '#c93a4c', earring: 'drop' },
  },
  {
    id: 'freya',
    firstName: 'Freya',
    userName: 'freckled.freya',
    backdrop: '#b9d8b4',
    build: slender,
    face: { skin: '#f5cdb2', hair: '#c65a2a', style: 'bun', eyes: '#4d7f6c', lips: '#d2625c', freckles: true, glasses: 'round' },
  },
  {
    id: 'kiran',
    firstName: 'Kiran',
    userName: 'kirancuts',
    backdrop: '#e9b48c',
    build: lean,
    face: { skin: '#b27a50', hair: '#1c1418', style: 'crop', eyes: '#2b1a12', lips: '#a8604e', masculine: true },
  },
  {
    id: 'imani',
    firstName: 'Imani',
    userName: 'imani_moves',
    backdrop: '#b7a6ea',
    build: slender,
    face: { skin: '#89532f', hair: '#221517', style: 'braids', eyes: '#2a170f', lips: '#a63a5a', earring: 'hoop' },
  },
  {
    id: 'odile',
    firstName: 'Odile',
    userName: 'odile.at.sixty',
    backdrop: '#e8d39a',
    build: slender,
    face: { skin: '#eebfa0', hair: '#d9d4d2', style: 'bob', eyes: '#5a7f99', lips: '#c2303f', earring: 'drop' },
  },
  {
    id: 'dario',
    firstName: 'Dario',
    userName: 'dariobigfit',
    backdrop: '#8fc4b7',
    build: sturdy,
    face: { skin: '#d5a077', hair: '#2a1a17', style: 'quiff', eyes: '#3a2618', lips: '#b06a58', masculine: true, beard: 'full' },
  },
] as const satisfies readonly Person[];

/**
 * A union of the literal ids, which grows with the list. Without `as const` it would widen to
 * plain string, and a misspelt id would pass the type check.
 */
export type PersonId = (typeof people)[number]['id'];
