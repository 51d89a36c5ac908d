/*
 * Turns body poses into motion: a function from time, counted as a share of the clip, to a full
 * pose and a gaze. `lean` builds a stance from arm presets and the side that carries the weight.
 * `posing` takes a timeline of stances, has `stanceAt` blend the two around the moment, and adds
 * sway, breath and blinks. `walking` needs no stances and works everything out from one phase.
 * Nothing is kept between calls, so frames can be asked for in any order.
 */
import { lerp } from '../ink/geometry';
import type { Gaze } from './face';
import { type ArmPose, ELBOW, type Pose } from './rig';

/** Poses, and how a person goes from one to the next and back to the first without a seam. */

export type Stance = Omit<Pose, 'sway'> & { smile?: number };
/**
 * `at` is a share of the clip, from 0 up to but not including 1. Keys stand in rising order with
 * the first at 0, because `stanceAt` measures from the last key already passed.
 */
export type Key = { at: number; stance: Stance };
type Moment = { pose: Pose; gaze: Gaze };

const down: ArmPose = { hand: { x: 76, y: 447, z: 16 }, grip: 'relaxed' };
const onHip: ArmPose = {
  hand: { x: 74, y: 524, z: 4 },
  elbow: { x: 1, y: 0, z: -0.35 },
  wrist: -24,
};
const inPocket: ArmPose = {
  hand: { x: 59, y: 482, z: 24 },
  elbow: { x: 1, y: 0, z: -0.7 },
  grip: 'pocket',
};
const atHair: ArmPose = {
  hand: { x: 50, y: 790, z: -14 },
  elbow: { x: 1, y: 0.1, z: -0.1 },
  layer: 'behind',
};
const atLapel: ArmPose = {
  hand: { x: 34, y: 612, z: 58 },
  elbow: { x: 1, y: -0.6, z: -0.2 },
  grip: 'fist',
};
const out: ArmPose = { hand: { x: 128, y: 512, z: 26 }, grip: 'open', wrist: 12 };
const carrying: ArmPose = { hand: { x: 80, y: 452, z: 14 }, grip: 'fist' };
const raised: ArmPose = {
  hand: { x: 146, y: 716, z: 40 },
  elbow: { x: 0.5, y: -1, z: -0.1 },
  grip: 'open',
  wrist: 12,
};
export const arms = { down, onHip, inPocket, atHair, atLapel, out, carrying, raised };

type Change = {
  left?: ArmPose;
  right?: ArmPose;
  turn?: number;
  look?: number;
  tilt?: number;
  smile?: number;
};

/** The weight on one leg, the other at ease: hips and shoulders lean against each other. */
export const lean = (side: 1 | -1, change: Change = {}): Stance => {
  // With `side` 1 the hips shift to x 15, over the left foot at 14, and tilt 6.5 while the chest
  // tilts -5.5. `look` sets the head apart from `turn`, so a turned body can still face the
  // viewer.
  const { turn = 0, look = 0, tilt = side * 3, smile = 0.5 } = change;
  const bearing = { x: 14, turn: 10 };
  const loose = { x: 50, z: 20, turn: 30 };
  return {
    hips: { x: side * 15, tilt: side * 6.5, turn: turn * 0.8 },
    chest: { x: side * -9, tilt: side * -5.5, turn },
    head: { turn: look, tilt },
    left: change.left ?? down,
    right: change.right ?? down,
    leftFoot: side === 1 ? bearing : loose,
    rightFoot: side === 1 ? loose : bearing,
    smile,
  };
};

/** Numbers run smoothly from one pose to the next; what is not a number changes half way. */
function blend<T>(from: T, to: T, t: number): T {
  // One number is enough to treat both as numbers, and a missing one counts as 0: a wrist going
  // from 12 to none passes 6 at half way.
  if (typeof from === 'number' || typeof to === 'number') {
    return lerp(Number(from ?? 0), Number(to ?? 0), t) as T;
  }
  if (from && to && typeof from === 'object' && typeof to === 'object') {
    // Keys from both sides are kept. An elbow that only one arm pose has finds no partner to blend
    // with, so it switches at half way.
    const keys = new Set([...Object.keys(from), ...Object.keys(to)]);
    const [a, b] = [from as Record<string, unknown>, to as Record<string, unknown>];
    return Object.fromEntries([...keys].map(key => [key, blend(a[key], b[key], t)])) as T;
  }
  return t < 0.5 ? from : to;
}

/**
 * Speed and acceleration are 0 at both ends, so the body settles into every key: a quarter of the
 * time covers only about a tenth of the way.
 */
const ease = (t: number) => t * t * t * (t * (t * 6 - 15) + 10);
/**
 * Rounding down also wraps times before the start: -0.035 becomes 0.965, which `posing` relies on
 * at time 0.
 */
const turns = (time: number) => time - Math.floor(time);

function stanceAt(keys: readonly Key[], time: number): Stance {
  const now = turns(time);
  const index = keys.findLastIndex(key => key.at <= now);
  const from = keys.at(index);
  const to = keys[index + 1] ?? keys[0];
  if (!from || !to) {
    throw new Error('A motion needs a pose');
  }
  // After the last key the way leads back to the first and ends at 1. With keys at 0 and 0.6, time
  // 0.8 is half way home.
  const end = index + 1 < keys.length ? to.at : 1;
  const t = ease((now - from.at) / Math.max(0.001, end - from.at));
  const stance = blend(from.stance, to.stance, t);
  // A foot that changes its place is lifted on the way.
  const step = (a: Stance['leftFoot'], b: Stance['leftFoot']) =>
    Math.min(16, Math.hypot(a.x - b.x, (a.z ?? 0) - (b.z ?? 0)) * 0.4) * Math.sin(Math.PI * t);
  // Hands swing outwards when they go up or down, and the elbow stays low.
  const arc = (a: ArmPose, b: ArmPose, now: ArmPose): ArmPose => {
    // The sine is 0 at both ends, so the keys themselves stay exact. From `down` to `atHair` the
    // hand rises 343, which would give 123 and is capped at 105.
    const out = Math.sin(Math.PI * t) * Math.min(105, Math.abs(a.hand.y - b.hand.y) * 0.36);
    // A hand that leaves a pocket, or goes there, is seen on the way.
    const free = a.grip === 'pocket' ? b : a;
    // `blend` would swap the grip at half way. Here a relaxed hand keeps its grip until 0.96 of
    // the way into a pocket, and one coming out takes the next grip from 0.04.
    const grip = a.grip === b.grip || t < 0.04 || t > 0.96 ? now.grip : free.grip;
    const elbow = now.elbow ?? ELBOW;
    return {
      ...now,
      grip,
      hand: { ...now.hand, x: now.hand.x + out },
      elbow: { ...elbow, y: elbow.y - out * 0.022 },
    };
  };
  return {
    ...stance,
    left: arc(from.stance.left, to.stance.left, stance.left),
    right: arc(from.stance.right, to.stance.right, stance.right),
    leftFoot: { ...stance.leftFoot, lift: step(from.stance.leftFoot, to.stance.leftFoot) },
    rightFoot: { ...stance.rightFoot, lift: step(from.stance.rightFoot, to.stance.rightFoot) },
  };
}

/**
 * `times` has to be whole for a wave over the clip to end where it began.
 */
const wave = (time: number, times = 1, phase = 0) => Math.sin((time * times + phase) * Math.PI * 2);
/** Eyes close for about an eighth of a second. */
const blinkAt = (time: number, moment: number) => {
  const off = Math.abs(time - moment) / 0.014;
  return off < 1 ? 1 - off * off : 0;
};

export type Motion = (time: number) => Moment;

export function posing(keys: readonly Key[], lively = 1): Motion {
  return time => {
    const stance = stanceAt(keys, time);
    const before = stanceAt(keys, time - 0.035);
    const turning = (stance.chest.turn ?? 0) - (before.chest.turn ?? 0);
    const moving = stance.hips.x - before.hips.x;
    // Cloth and hair lag, so sway runs against the movement since the earlier stance: a chest that
    // turned 4 degrees gives -0.34.
    const sway = -turning * 0.085 - moving * 0.1 + wave(time, 2) * 0.1 * lively;
    const { head } = stance;
    return {
      pose: {
        ...stance,
        chest: { ...stance.chest, breath: 0.7 + 0.7 * wave(time, 2, 0.1) },
        head: { ...head, tilt: (head.tilt ?? 0) + wave(time, 1, 0.3) * 0.9 * lively },
        sway,
      },
      gaze: {
        turn: head.turn ?? 0,
        nod: (head.nod ?? 0) + wave(time, 1, 0.6),
        blink: Math.max(blinkAt(time, 0.3), blinkAt(time, 0.72)),
        smile: stance.smile ?? 0.5,
        sway,
      },
    };
  };
}

/** Walks past the viewer, half turned to them; `steps` is the number of double steps in a clip. */
export function walking(
  direction: 1 | -1,
  steps: number,
  hands: Pick<Change, 'left' | 'right'> = {},
): Motion {
  return time => {
    // `steps` should be whole, or feet and arms will not meet their start at the end of the clip.
    const phase = time * steps;
    const stride = wave(phase);
    const turn = direction * 52;
    const foot = (offset: number): Pose['leftFoot'] => {
      // The feet run half a cycle apart and each is down for 0.56 of it, so both touch the ground
      // for 0.06 at every change.
      const p = turns(phase + offset);
      // On the ground the foot goes back evenly; in the air it swings forward again.
      const onGround = p < 0.56;
      const t = onGround ? p / 0.56 : (p - 0.56) / 0.44;
      const swing = (1 - Math.cos(Math.PI * t)) / 2;
      return {
        x: 13,
        z: onGround ? lerp(57, -57, t) : lerp(-57, 57, swing),
        lift: onGround ? 0 : Math.sin(Math.PI * t) * 24,
        turn: 2,
      };
    };
    // Each arm swings against the leg on its side: at phase 0 the left foot is at z 57 and the
    // left hand at about -43.
    const arm = (swing: number): ArmPose => ({
      hand: { x: 68, y: 452 + Math.abs(swing) * 12, z: 14 + swing * 60 },
      elbow: { x: 0.3, y: 0, z: -1 },
    });
    const bob = Math.abs(Math.cos(phase * Math.PI * 2 - 0.5));
    return {
      pose: {
        hips: { x: 0, turn: turn + stride * 5, tilt: wave(phase, 1, 0.25) * 3, drop: 15 - bob * 8 },
        chest: {
          turn: turn - 8 * direction - stride * 6,
          tilt: wave(phase, 1, 0.25) * -2,
          x: direction * 4,
        },
        head: { turn: direction * 24, tilt: wave(phase, 1, 0.25) * 1.2 },
        left: hands.left ?? arm(-wave(phase, 1, 0.2)),
        right: hands.right ?? arm(wave(phase, 1, 0.2)),
        leftFoot: foot(0),
        rightFoot: foot(0.5),
        sway: -direction * 0.75 + wave(phase, 1, 0.1) * 0.3,
      },
      gaze: {
        turn: direction * (26 + wave(time) * 9),
        nod: wave(phase, 2) * 1.5,
        blink: blinkAt(time, 0.4),
        smile: 0.7,
        sway: -direction * 0.8 + wave(phase, 2, 0.1) * 0.35,
      },
    };
  };
}
