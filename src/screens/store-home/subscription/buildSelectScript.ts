import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isIos } from '#/bridges/platform';

/** What the page may ask of the app, answered without leaving the page. */
interface Answers {
  getFeatureFlagData: readonly object[];
  getNavigation: readonly object[];
}

const UNSAFE = /[<\u2028\u2029]/g;

/** Titles come from a server: in a script they are data and nothing else. */
const literal = (value: unknown) => JSON.stringify(value).replace(UNSAFE, sign => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);

/**
 * The script by which the subscription's page calls the app. It runs before the page and again after it, and defines
 * `inApp` once. The page's library for messages between windows starts later than the page may be drawn, so that the first
 * drawing has a way of its own.
 */
export const buildSelectScript = (answers: Answers): string => `(function () {
  var answers = ${literal(answers)};
  var post = function (message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); };
  if (!window.inApp) {
    var isMarked = function (data) {
      return typeof data === 'string' ? data.indexOf('postRobot') >= 0 : Boolean(data && data.postRobot);
    };
    window.inApp = {
      initialRendered: function () { post({ name: 'initialRendered' }); },
      getFeatureFlagData: function () { return answers.getFeatureFlagData; },
      getNavigation: function () { return answers.getNavigation; },
      onMessage: function (event) {
        if (!isMarked(event.data) || !window.postRobot) return;
        window.removeEventListener('message', window.inApp.onMessage);
        window.postRobot.on('inApp', function (request) {
          // Frames of others inside the page reach the library too.
          if (request.origin && request.origin !== window.location.origin) return undefined;
          var name = request.data && request.data.name;
          if (name === 'getFeatureFlagData' || name === 'getNavigation') return answers[name];
          post(request.data);
        });
      },
    };
    window.addEventListener('message', window.inApp.onMessage);
  }
  window.postMessage(${literal({ platform: isIos() ? 'ios' : 'android', version: ConstantsBridge.getBinaryVersion() })}, '*');
})();
true;`;
