/** The client's code stays out of the app's start. */
export const loadClient = () => import('socket.io-client');
