import { clamp, lerp, type Point, radians, type Vec } from '../ink/geometry';

/**
 * The figure's skeleton. Lengths are in hundredths of a head; the floor is at height 0, x runs to
 * the right of the picture, z towards the viewer. A neutral figure is 850 high: 8.5 heads.
 */

export type Build = {
  shoulder: number;
  chest: number;
  bust: number;
  waist: number;
  hip: number;
  limb: number;
  /** Scales the whole figure. */
  height: number;
};

export type Side = 1 | -1;
type Grip = 'relaxed' | 'pocket' | 'fist' | 'open';
/** `hand` is where the wrist goes, in the torso's own space; x counts outwards from the middle. */
export type ArmPose = {
  hand: Vec;
  elbow?: Vec;
  grip?: Grip;
  /** Turns the hand against the forearm, in degrees; positive is outwards. */
  wrist?: number;
  layer?: 'behind' | 'front';
};
/** Where an elbow points of itself: outwards and back. */
export const ELBOW: Vec = { x: 0.7, y: -0.1, z: -0.8 };
/** `x` counts outwards, `turn` is where the toe points, `lift` raises the whole foot. */
type FootPose = { x: number; z?: number; turn?: number; lift?: number };
export type Pose = {
  /** Where the hips stand over the feet, and how they are turned and tilted (degrees). */
  hips: { x: number; drop?: number; turn?: number; tilt?: number };
  chest: { x?: number; turn?: number; tilt?: number; breath?: number };
  head: { turn?: number; tilt?: number; nod?: number };
  left: ArmPose;
  right: ArmPose;
  leftFoot: FootPose;
  rightFoot: FootPose;
  /** How far loose cloth and hair lag behind the body. */
  sway: number;
};

type Level = { y: number; wide: number; deep: number; ahead: number };

const DEPTH_TO_DOWN = 0.13;
const project = (v: Vec): Point => ({ x: v.x, y: -v.y + v.z * DEPTH_TO_DOWN });

function levels(build: Build): Level[] {
  const { shoulder, chest, bust, waist, hip } = build;
  return [
    { y: 405, wide: hip * 0.86, deep: 40, ahead: -3 },
    { y: 452, wide: hip, deep: 47, ahead: -5 },
    { y: 500, wide: lerp(hip, waist, 0.42), deep: 40, ahead: -2 },
    { y: 555, wide: waist, deep: 31, ahead: 1 },
    { y: 598, wide: lerp(waist, chest, 0.55), deep: 35, ahead: 2 },
    { y: 636, wide: chest, deep: 36 + bust, ahead: bust * 0.5 },
    { y: 668, wide: lerp(chest, shoulder, 0.5), deep: 34, ahead: 0 },
    { y: 696, wide: shoulder, deep: 26, ahead: -2 },
    { y: 716, wide: shoulder * 0.52, deep: 23, ahead: -4 },
    { y: 730, wide: 21, deep: 19, ahead: -5 },
  ];
}

export type ArmBones = { side: Side; from: Point; joint: Point; to: Point; pose: ArmPose };
export type LegBones = {
  side: Side;
  from: Point;
  joint: Point;
  to: Point;
  depth: number;
  heel: Point;
  ball: Point;
  toe: Point;
  ground: Point;
};

/** The bent middle of two bones that reach from `from` to `to`. */
function reach(from: Vec, to: Vec, one: number, two: number, pole: Vec): { joint: Vec; end: Vec } {
  const way = { x: to.x - from.x, y: to.y - from.y, z: to.z - from.z };
  const distance = Math.hypot(way.x, way.y, way.z) || 1;
  const held = Math.min(distance, (one + two) * 0.998);
  const unit = { x: way.x / distance, y: way.y / distance, z: way.z / distance };
  const along = (one * one - two * two + held * held) / (2 * held);
  const out = Math.sqrt(Math.max(0, one * one - along * along));
  const dot = pole.x * unit.x + pole.y * unit.y + pole.z * unit.z;
  const flat = { x: pole.x - unit.x * dot, y: pole.y - unit.y * dot, z: pole.z - unit.z * dot };
  const size = Math.hypot(flat.x, flat.y, flat.z) || 1;
  return {
    joint: {
      x: from.x + unit.x * along + (flat.x / size) * out,
      y: from.y + unit.y * along + (flat.y / size) * out,
      z: from.z + unit.z * along + (flat.z / size) * out,
    },
    end: { x: from.x + unit.x * held, y: from.y + unit.y * held, z: from.z + unit.z * held },
  };
}

export class Rig {
  private readonly table: Level[];
  private readonly raise: number;

  constructor(
    readonly build: Build,
    readonly pose: Pose,
    /** Height of the shoe's heel. */
    readonly heel = 4,
  ) {
    this.table = levels(build);
    this.raise = heel * 0.8 - (pose.hips.drop ?? 0);
  }

  /** The torso's place and turn at a height. */
  frame(y: number) {
    const { hips, chest } = this.pose;
    const u = clamp((y - 470) / 185);
    const soft = u * u * (3 - 2 * u);
    const tilt = lerp(hips.tilt ?? 0, chest.tilt ?? 0, soft);
    return {
      x: hips.x + (chest.x ?? 0) * soft,
      turn: radians(lerp(hips.turn ?? 0, chest.turn ?? 0, soft)),
      tilt: radians(tilt),
      /** Above the chest the body is stiff and leans with its tilt. */
      lean: Math.max(0, y - 655) * Math.sin(radians(-tilt)),
    };
  }

  /** A point of the torso's own space in the picture's space. */
  place(v: Vec): Vec {
    const { x, turn, tilt, lean } = this.frame(v.y);
    const across = v.x * Math.cos(turn) + v.z * Math.sin(turn);
    return {
      x: x + lean + across * Math.cos(tilt),
      y: v.y + this.raise + across * Math.sin(tilt),
      z: -v.x * Math.sin(turn) + v.z * Math.cos(turn),
    };
  }

  private level(y: number): Level {
    const table = this.table;
    let below = table[0] as Level;
    for (const level of table) {
      if (level.y >= y) {
        const span = level.y - below.y;
        const t = span > 0 ? (y - below.y) / span : 0;
        const s = t * t * (3 - 2 * t);
        return {
          y,
          wide: lerp(below.wide, level.wide, s),
          deep: lerp(below.deep, level.deep, s),
          ahead: lerp(below.ahead, level.ahead, s),
        };
      }
      below = level;
    }
    return { ...below, y };
  }

  /** A point on the torso's skin, or `ease` above it: 0 degrees is the front, 90 the left arm. */
  skin(y: number, angle: number, ease = 0, shape?: { wide: number; deep: number }): Point {
    const own = this.level(y);
    const { wide, deep } = shape ?? own;
    const a = radians(angle);
    const breath = y > 580 && y < 700 ? (this.pose.chest.breath ?? 0) : 0;
    return project(
      this.place({
        x: (wide + ease + breath) * Math.sin(a),
        y,
        z: (deep + ease + breath) * Math.cos(a) + own.ahead,
      }),
    );
  }

  /** The torso's outermost point at a height, as seen by the viewer. */
  edge(y: number, side: Side, ease = 0, shape?: { wide: number; deep: number }): Point {
    const own = this.level(y);
    const { wide, deep } = shape ?? own;
    const turn = this.frame(y).turn;
    const angle = Math.atan2((wide + ease) * Math.cos(turn), (deep + ease) * Math.sin(turn));
    return this.skin(y, (angle * 180) / Math.PI + (side === 1 ? 0 : 180), ease, shape);
  }

  arm(side: Side): ArmBones {
    const pose = side === 1 ? this.pose.left : this.pose.right;
    const { shoulder, limb } = this.build;
    const breath = (this.pose.chest.breath ?? 0) * 0.8;
    const from = this.place({ x: side * (shoulder - 11 + breath), y: 691 + breath, z: -4 });
    const target = this.place({ ...pose.hand, x: side * pose.hand.x });
    const hint = pose.elbow ?? ELBOW;
    const { turn } = this.frame(650);
    const pole = {
      x: side * hint.x * Math.cos(turn) + hint.z * Math.sin(turn),
      y: hint.y,
      z: -side * hint.x * Math.sin(turn) + hint.z * Math.cos(turn),
    };
    const long = 0.97 + limb * 0.03;
    const { joint, end } = reach(from, target, 136 * long, 118 * long, pole);
    return { side, from: project(from), joint: project(joint), to: project(end), pose };
  }

  leg(side: Side): LegBones {
    const foot = side === 1 ? this.pose.leftFoot : this.pose.rightFoot;
    const from = this.place({ x: side * this.build.hip * 0.47, y: 436, z: 0 });
    const turn = radians((this.pose.hips.turn ?? 0) * 0.8 + side * (foot.turn ?? 18));
    const forward = { x: Math.sin(turn), z: Math.cos(turn) };
    const lift = foot.lift ?? 0;
    const hipTurn = radians(this.pose.hips.turn ?? 0);
    const z = foot.z ?? 0;
    const base = {
      x: side * foot.x * Math.cos(hipTurn) + z * Math.sin(hipTurn),
      z: -side * foot.x * Math.sin(hipTurn) + z * Math.cos(hipTurn),
    };
    const ankle = { x: base.x, y: 34 + this.heel + lift, z: base.z };
    const { joint, end } = reach(from, ankle, 202, 202, {
      x: forward.x * 0.8 + side * 0.12,
      y: 0,
      z: forward.z,
    });
    // Feet are seen from a little higher than the body, as a camera at chest height sees them.
    const floor = (ahead: number, y: number): Point => ({
      x: base.x + forward.x * ahead,
      y: -(y + lift) + base.z * DEPTH_TO_DOWN + forward.z * ahead * 0.42,
    });
    return {
      side,
      from: project(from),
      joint: project(joint),
      to: project(end),
      depth: base.z,
      heel: floor(-12, 12 + this.heel),
      ball: floor(34, 7),
      toe: floor(58, 4),
      ground: floor(-13, 0),
    };
  }

  neck() {
    const base = project(this.place({ x: 0, y: 712, z: -4 }));
    const top = project(this.place({ x: 0, y: 772, z: 4 }));
    const { tilt = 0, nod = 0 } = this.pose.head;
    const middle = project(this.place({ x: 0, y: 791, z: 5 }));
    return {
      base,
      top,
      head: {
        at: { x: middle.x + Math.sin(radians(tilt)) * 22, y: middle.y + nod * 0.3 },
        tilt: tilt + (this.pose.chest.tilt ?? 0) * -0.3,
        turn: this.pose.head.turn ?? 0,
        nod,
      },
    };
  }
}
