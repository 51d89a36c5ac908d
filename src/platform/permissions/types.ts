/** After "denied" the customer may be asked again; after "blocked" only the phone's settings help. */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';
