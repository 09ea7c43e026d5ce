/*
 * Declares an operating system that is played by the local machine and the settings. Its plain
 * getters read the settings anew at each call, while the public fields show what was last asked of
 * it.
 */
#pragma once

#include "engine/device/OperatingSystem.h"
#include "engine/device/local/StandIn.h"

class LocalSystem : public OperatingSystem, StandIn {
public:
    using StandIn::StandIn;
    int ApiLevel() const override { return _settings.apiLevel; }
    std::string ApplicationVersion() const override { return _settings.applicationVersion; }
    std::string Language() const override;
    NetworkReachability Reachability() const override { return _settings.reachability; }
    bool OpenAddress(const std::string& address) override;
    void SetScreenKeptOn(bool keepOn) override;
    void SetClipboard(const std::string& text) override;
    std::string Clipboard() const override;

    // Addresses with a refused scheme leave it as it was.
    std::string openedAddress; // the last one
    bool isScreenKeptOn = false;

private:
    std::string _clipboard; // while there is no window
};
