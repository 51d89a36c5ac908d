/*
 * Moves the app's real navigator from a test, and reads or waits for the route it is on.
 */
import { act } from '@testing-library/react-native';
import { navigate, navigator } from '@/routes/service';
import { eventually } from './startApp';

/** A screen with nothing on it. */
export const Blank = () => null;

export const go: typeof navigate = (...args) => act(() => navigate(...args));

export const goBack = () => act(() => navigator.goBack());

/**
 * Undefined as long as the navigator has no route.
 */
export const currentRoute = () => navigator.getCurrentRoute()?.name;

export const reaches = (name: string) => eventually(() => expect(currentRoute()).toBe(name));
