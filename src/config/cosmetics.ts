/** What a customer can say of hair and skin. The texts are both shown and stored. */
export const VALUES: Readonly<Record<string, readonly string[]>> = {
  skinType: ['Normal', 'Dry', 'Oily', 'Combination', 'Sensitive'],
  skinTone: ['Light', 'Fair', 'Medium', 'Deep'],
  hairType: ['Straight', 'Wavy', 'Curly', 'Oily'],
};
