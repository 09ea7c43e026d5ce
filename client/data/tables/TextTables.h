#pragma once

#include "engine/core/Describe.h"

// The texts of one language key. There are none in other languages than these.
struct LanguageCSVData {
    RECORD(LanguageCSVData)
    std::string Key;
    std::string Korean;
    std::string English;
    std::string Thai;
};

// A note that the phone can show, and the channel that it belongs to. All texts are language keys.
struct LocalNotificationCSVData {
    RECORD(LocalNotificationCSVData)
    int Index = 0; // a LocalNotificationType
    std::string Channel_ID, Channel_Name, Channel_Description, LocalNotificationChannelType;
    std::string Title, Body;

    bool IsUseAlarm() const { return LocalNotificationChannelType != "mute"; }
};
