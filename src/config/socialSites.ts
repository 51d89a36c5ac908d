/** What stands before a handle in the address of a person's page. Each ends with "/". */
export const INSTAGRAM_URL = 'https://www.instagram.com/';
export const TIKTOK_URL = 'https://www.tiktok.com/';
