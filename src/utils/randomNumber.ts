/** A whole number between the bounds, both included, each as likely as any other. */
export const getRandomNumber = (lower: number, upper: number) => {
  const lowest = Math.ceil(lower);
  return lowest + Math.floor(Math.random() * (Math.floor(upper) - lowest + 1));
};
