import { nothing, recordedAll } from './log';

export const AppEventsLogger = {
  ...recordedAll('facebook', {
    logEvent: nothing,
    logPurchase: nothing,
    setUserID: nothing,
    clearUserID: nothing,
    setUserData: nothing,
    flush: nothing,
    setPushNotificationsDeviceToken: nothing,
    getAnonymousID: async () => 'facebook-device',
  }),
  AppEvents: {
    AddedPaymentInfo: 'fb_mobile_add_payment_info',
    AddedToCart: 'fb_mobile_add_to_cart',
    AddedToWishlist: 'fb_mobile_add_to_wishlist',
    CompletedRegistration: 'fb_mobile_complete_registration',
    InitiatedCheckout: 'fb_mobile_initiated_checkout',
    Purchased: 'fb_mobile_purchase',
    Searched: 'fb_mobile_search',
    ViewedContent: 'fb_mobile_content_view',
  },
  AppEventParams: {
    Content: 'fb_content',
    ContentID: 'fb_content_id',
    ContentType: 'fb_content_type',
    Currency: 'fb_currency',
    Description: 'fb_description',
    NumItems: 'fb_num_items',
    OrderId: 'fb_order_id',
    RegistrationMethod: 'fb_registration_method',
    SearchString: 'fb_search_string',
    Success: 'fb_success',
  },
};

export const Settings = recordedAll('facebook', {
  initializeSDK: nothing,
  setAppID: nothing,
  setClientToken: nothing,
  setAdvertiserTrackingEnabled: async () => true,
  setAdvertiserIDCollectionEnabled: nothing,
  setAutoLogAppEventsEnabled: nothing,
});
