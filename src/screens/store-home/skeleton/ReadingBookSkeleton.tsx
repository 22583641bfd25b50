/**
 * Renders nothing, so it takes up no space.
 */
export const ReadingBookSkeleton = () => null;
