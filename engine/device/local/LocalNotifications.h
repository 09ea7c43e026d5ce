#pragma once

#include "engine/device/Notifications.h"
#include "engine/device/local/StandIn.h"

class LocalNotifications : public Notifications, StandIn {
public:
    using StandIn::StandIn;
    void SetChannel(NotificationChannel channel) override { channels[channel.id] = channel; }
    void Post(Notification notification) override {
        const int firstLevelWithChannels = 26; // from there on, one without a channel isn't shown
        if (_settings.apiLevel < firstLevelWithChannels || channels.contains(notification.channel))
            posted.push_back(std::move(notification));
    }
    void Clear() override { posted.clear(); }

    std::map<std::string, NotificationChannel> channels;
    std::vector<Notification> posted;
};
