/** socket.io-client is loaded lazily, to keep it out of the entry bundle. */
export const loadClient = () => import('socket.io-client');
