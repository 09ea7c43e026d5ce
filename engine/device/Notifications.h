#pragma once

#include "engine/core/DateTime.h"

#include <string>

// Where the player switches notifications of one kind on and off. They neither light up, vibrate nor show a badge, and
// a locked screen hides their text.
struct NotificationChannel {
    enum Importance { Low = 2, Default = 3 }; // a low one makes no sound

    std::string id, name, description;
    Importance importance = Default;
};

struct Notification {
    std::string channel; // its id; phones below API level 26 know no channels
    std::string title, text;
    DateTime time; // of this phone's zone
};

// Notes that the phone shows while the game isn't in front.
class Notifications {
public:
    virtual ~Notifications() = default;
    virtual void SetChannel(NotificationChannel channel) = 0; // adds it or changes the one with this id
    virtual void Post(Notification notification) = 0;
    virtual void Clear() = 0; // those to come and those already shown
};
