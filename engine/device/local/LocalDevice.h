#pragma once

#include "engine/device/local/LocalAccounts.h"
#include "engine/device/local/LocalAds.h"
#include "engine/device/local/LocalAttribution.h"
#include "engine/device/local/LocalGallery.h"
#include "engine/device/local/LocalIdentityProviders.h"
#include "engine/device/local/LocalKeyboard.h"
#include "engine/device/local/LocalMicrophone.h"
#include "engine/device/local/LocalNotifications.h"
#include "engine/device/local/LocalOnlineServices.h"
#include "engine/device/local/LocalPermissions.h"
#include "engine/device/local/LocalPushMessages.h"
#include "engine/device/local/LocalSystem.h"
#include "engine/device/local/LocalVoice.h"

// Stands in for the phone. Every request succeeds at once, except where "Phone/Settings.json" in the data folder says
// otherwise (all it can say is in LocalSettings.h):
//
//     {"language": "th", "loadAd": {"fail": "No advert today"}, "pickPicture": {"cancel": true, "delay": 2}}
//
// Tests change the same settings in place, and see here what the client asked of the phone.
class LocalDevice {
public:
    static LocalDevice& Instance();
    // The application starts anew on the same phone: what it had asked for is never answered.
    static void Restart();

    LocalSettings settings = StandIn::Recall<LocalSettings>("Settings.json");

    LocalAccounts accounts{settings};
    LocalAds ads{settings};
    LocalAttribution attribution;
    LocalGallery gallery{settings};
    LocalIdentityProviders identityProviders{settings};
    LocalKeyboard keyboard{settings};
    LocalMicrophone microphone{settings};
    LocalNotifications notifications{settings};
    LocalOnlineServices onlineServices{settings};
    LocalPermissions permissions{settings};
    LocalPushMessages pushMessages{settings};
    LocalSystem system{settings};
    LocalVoice voice{settings};
};
