/*
 * Holds the English texts for comments, chat and the notification center. Two of its groups,
 * `more` and `descriptions`, are keyed by the kind of activity, so a kind that arrives as data can
 * be looked up with `tFromData`. Their names are checked against `ActivityType`, while the texts
 * themselves stay exact for the key types.
 */
import type { ActivityType } from '@/config/notificationActivities';

/**
 * Partial, because not every activity needs a text in each group; an unknown name is still a type
 * error. The values are `unknown` so that plain strings and plural forms both pass. Used with
 * `satisfies`, it checks the names without widening the texts.
 */
type ByActivity = Partial<Record<ActivityType, unknown>>;

/**
 * In `more`, the forms start with a space so that they can directly follow other text, and `zero`
 * is empty so that nothing is added: for `gaveVote`, 0 gives '', 1 gives ' and 1 user' and 12
 * gives ' and 12 users'. Activities without an entry there, such as `follow`, depend on the
 * default that the caller passes to `tFromData`.
 */
export const messages = {
  comments: {
    reply: 'Reply',
    replyingTo: 'Replying to {{authorName}}',
    modalTitle: 'Comments ({{commentsCount}})',
    remove: 'Delete comment',
    report: 'Report',
    cancel: 'Cancel',
    textTooLong: 'Too many characters in your comment',
    loadMore: 'Load more comments',
    badWordsError:
      'Your comment seems to contain inappropriate words and it has been sent to moderation.',
    noResults: 'No results',
    tryDifferentQuery: 'Try to type in a different query',
    showMore: 'Show More',
    copy: 'Copy',
    tabs: {
      people: 'people',
      brands: 'brands',
    },
    verifiedBuyer: 'Verified Buyer',
    /** For screen readers. */
    controls: {
      field: 'Your comment',
      mention: 'Mention a person or a brand',
      send: 'Send',
      cancelReply: 'Cancel the reply',
      profile: 'Profile of {{authorName}}',
      like: 'Like',
      unlike: 'Unlike',
      likes: 'Likes: {{likesCount}}',
      options: 'More options',
    },
  },
  chat: {
    chatWith: 'Chat with {{stylistName}}',
    titleDefault: 'Live Chat',
    today: 'Today',
    tapHere: 'Tap here to write',
    takeAPhoto: 'Take a photo',
    browseGallery: 'Browse gallery',
    cancel: 'Cancel',
    newMessage: 'New message from us',
    photoWasSent: 'Photo was sent',
    clickHere: 'Click Here!',
    defaultError: 'Something went wrong. Please try again.',
  },
  notificationCenter: {
    title: 'Notification Center',
    defaultName: 'Ostivan',
    openButtonLabel: 'Open',
    more: {
      gaveVote: {
        zero: '',
        one: ' and 1 user',
        other: ' and {{count}} users',
      },
      newCommentForPost: {
        zero: '',
        one: ' and 1 user',
        other: ' and {{count}} users',
      },
      newReplyForComment: {
        zero: '',
        one: ' and 1 user',
        other: ' and {{count}} users',
      },
    } as const satisfies ByActivity,
    descriptions: {
      follow: 'started following you',
      chat: 'sent you a message',
      gaveVote: 'gave you a vote on look',
      uploadLooks: {
        one: 'uploaded a new look',
        other: 'uploaded a {{count}} new looks',
      },
      askOpinion: 'asked about your opinion',
      justJoined: 'just joined Mivo',
      wantFollow: 'wants to follow you',
      newCommentForPost: 'commented on your outfit',
      userTaggedOnComment: 'tagged you in a comment',
      newReplyForComment: 'replied to your comment',
      streamIsLive: 'Live shopping show started',
      invitedToFittingRoom:
        'has invited you to watch {{streamName}} LIVE hosted by {{streamerName}}',
    } as const satisfies ByActivity,
    goToChat: 'Go to Chat',
    watch: 'Watch',
    emptyTitle: 'You don’t have any notifications yet',
    emptyInfo: 'When you receive one, it will appear here.',
    view: 'View',
    postNotAvailable: 'This post is no longer available',
  },
} as const;
