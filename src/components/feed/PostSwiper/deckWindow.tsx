import {
  NUM_OF_NEXT_ELEMENTS_TO_RENDER,
  NUM_OF_PREV_ELEMENTS_TO_RENDER,
  VIDEO_POST_DISTANCE_TO_BUFFER,
  VIDEO_POST_DISTANCE_TO_BUFFER_HIGH_SPEED,
} from '@/state/feed/constants';

/** Whether a page this far from the current one is drawn at all. */
export const getShouldRender = (distance: number) =>
  distance >= -NUM_OF_PREV_ELEMENTS_TO_RENDER && distance <= NUM_OF_NEXT_ELEMENTS_TO_RENDER;

/** Whether it may load its video ahead. */
export const getShouldBuffer = (distance: number, isHighSpeed: boolean) =>
  distance < 0 || !isHighSpeed
    ? Math.abs(distance) <= VIDEO_POST_DISTANCE_TO_BUFFER
    : distance <= VIDEO_POST_DISTANCE_TO_BUFFER_HIGH_SPEED;
