/*
 * Turns a score into five star pictures, each full, half or empty.
 */
import { Images } from '#/ui/images';

function getStars(score: number, maximum = 5) {
  const whole = Math.floor(score);
  // Rounding to one decimal matters: 4.8 - 4 gives slightly less than 0.8 and would otherwise draw
  // a half star.
  const fraction = Math.round((score - whole) * 10) / 10;
  return Array.from({ length: maximum }, (_, place) => {
    if (place < whole || (place === whole && fraction >= 0.8)) return Images.iconReviewStarOn;
    return place === whole && fraction >= 0.4 ? Images.iconReviewHalfStar : Images.iconReviewStarOff;
  });
}

export const useReviewStarAssets = () => getStars;
