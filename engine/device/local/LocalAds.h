#pragma once

#include "engine/device/Ads.h"
#include "engine/device/local/StandIn.h"

// Adverts without pictures: one is over as soon as it is shown. A player who cancels a video gets no reward.
class LocalAds : public Ads, StandIn {
public:
    struct Banner {
        bool isLoaded = false, isHidden = false;
        std::optional<Vector2> position; // none: at the top

        bool IsShown() const { return isLoaded && !isHidden; }
    };

    using StandIn::StandIn;
    bool IsAvailable() const override { return _settings.hasAds; }
    void Load(AdKind kind, std::string unitId, Listener listener) override;
    void Show() override;

    void LoadBanner(std::string unitId, Listener listener) override;
    void SetBannerVisible(bool isVisible) override { _banner.isHidden = !isVisible; }
    void SetBannerPosition(int x, int y) override { _banner.position = Vector2(x, y); }
    void DestroyBanner() override;
    Vector2 BannerPixels() const override;
    const Banner& GetBanner() const { return _banner; }

private:
    Listener _listener;
    AdKind _kind = AdKind::RewardVideo;
    bool _isLoaded = false;
    Banner _banner;
    int _bannersDestroyed = 0;
};
