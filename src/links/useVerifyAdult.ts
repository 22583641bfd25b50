/*
 * Asks the store for the user's verification status and turns it into a yes or a modal. The check
 * runs in a fixed order: sign in, refetch the account, discard the answer if the user changed,
 * store the status, then stop if the screen changed. A refusal resolves at once and doesn't wait
 * for the modal, so the caller has to ask again after the user has verified. The modals close by
 * themselves once the cached account counts as verified or the navigation state changes.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { getPlatformScheme } from '#/addresses/deeplinks';
import { generateVerifyAdultUrl } from '#/addresses/store-page-urls';
import { Analytics } from '#/analytics/Analytics';
import { AdultVerificationStatus } from '#/api/graphql/enums';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useStableCallback } from '#/hooks/useStableCallback';
import { isVerifiedAdult } from '#/models/account/is-verified-adult';
import { signIn } from '#/models/account/sign-in';
import { useLazyLoadMe } from '#/models/account/useLazyLoadMe';
import { followScreen, followUser } from '#/store/late-answers';
import { useQuerySelector } from '#/store/useQuerySelector';
import { DefaultCancelButton, DefaultConfirmButton, ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { VizeDezoz } from '#/ui/theme/colours';
import { useLinkOpenQuvo } from './useLinkOpenQuvo';

interface Options {
  /** Address that the verification page returns to. Defaults to this app. */
  returnUrl?: string;
  /**
   * Also called if the sign-in before the check fails, but not if the screen or the user changes
   * meanwhile.
   */
  onCancel?: () => void;
}

/**
 * Returns whether the user may open adults-only titles. If not, a modal says why and offers the verification page. Also
 * returns false for a repeated press, and if the screen or the user changes during the request. `notVerified` is the
 * modal for users who never verified.
 */
export function useVerifyAdult(screenName: string, notVerified: ModalType) {
  const navigation = useNavigation();
  const [isVerified, setAccount] = useQuerySelector('Account', isVerifiedAdult);
  const { refetchMe } = useLazyLoadMe();
  const openLink = useLinkOpenQuvo(screenName);
  const once = useOnceAtATime();

  // Closes only the modals that this hook can show, so that a dialog of some other feature stays
  // open.
  const hideDialog = useStableCallback(() => {
    const own = [notVerified, ModalType.NeedsReverifyAdult, ModalType.UnknownAdultStatus, ModalType.NetworkError];
    const shown = ModalHandler.getType();
    if (shown && own.includes(shown)) ModalHandler.hideModal();
  });
  useEffect(() => {
    if (isVerified) hideDialog();
  }, [isVerified, hideDialog]);
  // `addListener` returns the function that unsubscribes, which the effect hands on as its
  // cleanup.
  useEffect(() => navigation.addListener('state', () => hideDialog()), [navigation, hideDialog]);

  const offerVerification = (type: ModalType, { returnUrl = getPlatformScheme(), onCancel }: Options) => {
    const cancel = () => {
      Analytics.logEvent(screenName, 'cancel', 'verify_adult');
      onCancel?.();
    };
    const verify = () => {
      Analytics.logEvent(screenName, 'confirm', 'verify_adult');
      void openLink({ isLoggedIn: true, url: generateVerifyAdultUrl(returnUrl), useSsoLink: true });
    };
    // Backdrop and back key are blocked so that the user leaves through a button. Otherwise the
    // modal could close without `onCancel`, and a caller waiting for it would hear nothing.
    ModalHandler.addActionButton({ ...DefaultCancelButton, onPress: cancel })
      .addActionButton({ text: '성인 인증', textTheme: VizeDezoz.fillPrimary, onPress: verify })
      .showModal(type, { onBackdrop: () => false, onBackKey: () => false });
  };

  /** Shows an error with a single button. With `onCancel`, only that button closes the modal, and it calls `onCancel`. */
  const refuse = (type: ModalType, { onCancel }: Options, content?: string | null) => {
    if (!onCancel) return ModalHandler.showModal(type, { content });
    const stay = () => false;
    ModalHandler.addActionButton({ ...DefaultConfirmButton, onPress: onCancel }).showModal(type, {
      content,
      onBackdrop: stay,
      onBackKey: stay,
    });
  };

  const verify = async (options: Options): Promise<boolean> => {
    // Taken before the sign-in, so that a change of screens during the sign-in counts as well.
    const isSameScreen = followScreen();
    if (!(await signIn())) {
      options.onCancel?.();
      return false;
    }
    // Taken only after the sign-in, because signing in may itself change the user.
    const isSameUser = followUser();
    const { data, isSuccess } = await refetchMe();
    // Must come before `setAccount`, or the old user's status would end up in the new user's
    // account.
    if (!isSameUser()) return false;
    const verification = isSuccess ? data?.adultVerification : undefined;
    // Precedes the screen check on purpose: the status belongs to the user and holds on whichever
    // screen is now in front.
    setAccount(account => ({ ...account, adultVerificationStatus: verification?.status }));
    if (!isSameScreen()) return false;
    if (!isSuccess || !data) {
      refuse(ModalType.NetworkError, options);
      return false;
    }
    switch (verification?.status) {
      case AdultVerificationStatus.Verified:
        return true;
      case AdultVerificationStatus.Expired:
        offerVerification(ModalType.NeedsReverifyAdult, options);
        return false;
      case AdultVerificationStatus.NotVerified:
        offerVerification(notVerified, options);
        return false;
      // Also reached if the account has no verification record. The modal then has no message from
      // the store as its content.
      default:
        refuse(ModalType.UnknownAdultStatus, options, verification?.message);
        return false;
    }
  };
  // `once` gives undefined for a press during a running check, and that becomes false.
  return async (options: Options = {}): Promise<boolean> => (await once('verify', () => verify(options))) ?? false;
}
