/** The states of a follow request. To accept or to reject one is to send it its new state. */
export const followStatuses = {
  pending: 'pending',
  accept: 'accept',
  reject: 'reject',
} as const;
