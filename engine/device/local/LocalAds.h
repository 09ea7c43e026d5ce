#pragma once

#include "engine/device/Ads.h"
#include "engine/device/local/StandIn.h"

// An advert without pictures: it is over as soon as it is shown. A player who cancels it gets no reward.
class LocalAds : public Ads, StandIn {
public:
    using StandIn::StandIn;
    bool IsAvailable() const override { return _settings.hasAds; }
    void Load(std::string unitId, Action<void(AdEvent, std::string)> listener) override;
    void Show() override;

private:
    Action<void(AdEvent, std::string)> _listener;
    bool _isLoaded = false;
};
