#pragma once

#include "engine/core/Action.h"
#include "engine/core/Vector.h"

#include <string>

// Both fill the screen. The video rewards the player who watches it to the end.
enum class AdKind { Interstitial, RewardVideo };
// Failed ends an advert that can't be loaded or shown, Closed one that was shown. Rewarded comes before Closed.
enum class AdEvent { Loaded, Failed, Rewarded, Closed };

class Ads {
public:
    // Hears of everything that happens to an advert, with the reason of a failure.
    using Listener = Action<void(AdEvent, std::string error)>;
    static constexpr int BannerWidth = 320, BannerHeight = 50; // in the phone's points

    virtual ~Ads() = default;
    virtual bool IsAvailable() const = 0; // some devices have no adverts
    virtual void Load(AdKind kind, std::string unitId, Listener listener) = 0;
    virtual void Show() = 0; // the one that was loaded last

    // There is one. Once loaded it lies over the game, at the top, until it is hidden or destroyed.
    virtual void LoadBanner(std::string unitId, Listener listener) = 0;
    virtual void SetBannerVisible(bool isVisible) = 0;
    virtual void SetBannerPosition(int x, int y) = 0; // in points from the upper left corner
    virtual void DestroyBanner() = 0;
    virtual Vector2 BannerPixels() const = 0;
};
