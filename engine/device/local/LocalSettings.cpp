#include "engine/device/local/LocalSettings.h"

DESCRIBE_ENUM(NetworkReachability, NotReachable, CarrierDataNetwork, LocalAreaNetwork)
DESCRIBE(LocalAnswer, fail, cancel, delay)
DESCRIBE(LocalSettings, language, applicationVersion, apiLevel, reachability, picture, hasAds, hasKeyboard,
         hasMicrophone, readsMails, startProvider, askProvider, signIn, createAccount, restoreAccount, sendMail,
         startPushMessages, pushToken, startOnlineServices, loadAd, showAd, pickPicture, cropPicture, savePicture,
         permission, voiceLogin, voiceJoin)

DeviceResult LocalAnswer::Result() const {
    if (cancel) return {DeviceResult::Cancelled};
    if (!fail.empty()) return {DeviceResult::Failed, fail};
    return {};
}
