/*
 * Logs a press on the reviews and then opens their page in the app, in the app's current color
 * scheme.
 */
import { generateReviewUrl } from '#/addresses/store-page-urls';
import { Analytics } from '#/analytics/Analytics';
import { fire } from '#/bridges/host-module';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { useColorScheme } from '#/ui/theme/useColorScheme';
import type { BookPageProps } from '../../page-props';

/** Opens the store's page of a book's reviews, at the pressed one if any. */
export function usePressReview(bookId: string, screenName: string): BookPageProps['handlePressReview'] {
  const openLink = useLinkOpenQuvo(screenName);
  const forceTheme = useColorScheme();
  return (target, reviewId) => {
    const isInSection = target !== 'review_header';
    // A press on `review_section` is logged as `section_item` with a review and as `section`
    // without one. `review_section_header` becomes `section_header`, and `review_header` keeps its
    // name.
    const event =
      target === 'review_section' ? (reviewId === undefined ? 'section' : 'section_item') : isInSection ? 'section_header' : target;
    // For `review_header` the spread value is `false`, which adds no `type`.
    Analytics.logEvent(screenName, 'select', event, { itemId: bookId, ...(isInSection && { type: 'review' }) });
    const link = { title: '리뷰 보기', url: generateReviewUrl(bookId, reviewId), useSsoLink: true, utmCampaign: 'select_review' };
    fire(openLink({ ...link, options: { forInApp: { forceTheme } } }));
  };
}
