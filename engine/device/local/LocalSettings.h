#pragma once

#include "engine/device/DeviceResult.h"
#include "engine/device/OperatingSystem.h"

// How a stand-in answers a request. Unless told otherwise it succeeds in the next frame.
struct LocalAnswer {
    RECORD(LocalAnswer)
    std::string fail;    // fails with this text
    bool cancel = false; // the player cancels or refuses
    float delay = 0;     // seconds until the answer

    DeviceResult Result() const;
};

// What the stand-ins are told.
struct LocalSettings {
    RECORD(LocalSettings)
    std::string language; // empty: English, unless this machine speaks Thai
    std::string applicationVersion = "1.0.0";
    int apiLevel = 33;
    NetworkReachability reachability = NetworkReachability::LocalAreaNetwork;
    std::string picture; // the file that the player picks; empty: the newest one in "Phone/Gallery"
    bool hasAds = true, hasKeyboard = true, hasMicrophone = true;
    bool readsMails = true; // the player follows the links in the mails that he gets

    LocalAnswer startProvider, askProvider;
    LocalAnswer signIn, createAccount, restoreAccount, sendMail;
    LocalAnswer startPushMessages, pushToken, startOnlineServices;
    LocalAnswer loadAd, showAd;
    LocalAnswer pickPicture, cropPicture, savePicture;
    LocalAnswer permission;
    LocalAnswer voiceLogin, voiceJoin;
};
