#pragma once

#include "engine/device/local/LocalSettings.h"

// What the stand-ins have in common: they answer later, as the settings say, and keep their files in the folder "Phone"
// of the data folder.
class StandIn {
public:
    explicit StandIn(const LocalSettings& settings) : _settings(settings) {}
    StandIn(const StandIn&) = delete;

    static std::string Folder();

protected:
    // Never within this call, and not at all when the stand-in is gone by then.
    void Answer(const LocalAnswer& how, std::function<void(DeviceResult)> answer) const;

    const LocalSettings& _settings;

private:
    std::shared_ptr<const bool> _life = std::make_shared<bool>();
};
