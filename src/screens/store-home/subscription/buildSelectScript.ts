import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isIos } from '#/bridges/platform';

/** Data that the page can request, answered by the injected script. */
interface Answers {
  getFeatureFlagData: readonly object[];
  getNavigation: readonly object[];
}

const UNSAFE = /[<\u2028\u2029]/g;

/** Escapes a value for the script, since titles come from a server. */
const literal = (value: unknown) => JSON.stringify(value).replace(UNSAFE, sign => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);

/**
 * Builds the script through which the subscription page calls the app. It runs before and after the page loads, and
 * defines `inApp` once. The page's `postRobot` library may start after the first render, so `initialRendered` doesn't
 * use it.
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
          // Frames of other sites inside the page can call the library too.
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
