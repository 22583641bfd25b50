import { Analytics } from '#/analytics/Analytics';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { DefaultCancelButton, ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { VizeDezoz } from '#/ui/theme/colours';

/** Shows that the subscription which lent the book has ended, with a button to buy the book. */
export function useOfferInPlaceOfSelect(screenName: string) {
  const openBook = useOpenBookContentsHome();
  return (bookId: string, target: string) => {
    const goToBook = () => {
      Analytics.logEvent(screenName, 'select', 'open_contents_home', { itemId: bookId });
      openBook({ from: screenName, id: bookId, target });
    };
    ModalHandler.addActionButton(DefaultCancelButton)
      .addActionButton({ text: '구매하러 가기', textTheme: VizeDezoz.fillPrimary, onPress: goToBook })
      .showModal(ModalType.ExpiredSelect);
  };
}
