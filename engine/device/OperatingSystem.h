#pragma once

#include "engine/core/Describe.h"

enum class NetworkReachability { NotReachable, CarrierDataNetwork, LocalAreaNetwork };
DESCRIBED_ENUM(NetworkReachability)

class OperatingSystem {
public:
    virtual ~OperatingSystem() = default;
    virtual int ApiLevel() const = 0;
    virtual std::string ApplicationVersion() const = 0;
    virtual std::string Language() const = 0; // "th", "en"; Chinese is "zh-Hans" or "zh-Hant"; empty when unknown
    virtual NetworkReachability Reachability() const = 0;
    // Shows a web page, or an application in the shop (market://). Addresses come from servers: others are refused.
    virtual bool OpenAddress(const std::string& address) = 0;
    virtual void SetScreenKeptOn(bool isKeptOn) = 0; // otherwise the phone darkens it when nobody touches it
    virtual void SetClipboard(const std::string& text) = 0;
    virtual std::string Clipboard() const = 0;
};
