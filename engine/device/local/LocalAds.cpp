#include "engine/device/local/LocalAds.h"

#include "engine/app/Screen.h"

void LocalAds::Load(AdKind kind, std::string, Listener listener) {
    _kind = kind;
    _listener = listener;
    Answer(_settings.loadAd, [this, listener](DeviceResult result) {
        _isLoaded = bool(result);
        listener(_isLoaded ? AdEvent::Loaded : AdEvent::Failed, result.error);
    });
}

void LocalAds::Show() {
    LocalAnswer how = _settings.showAd;
    if (!std::exchange(_isLoaded, false)) how.fail = "No advert is loaded.";
    Answer(how, [listener = _listener, kind = _kind](DeviceResult result) {
        if (result.kind == DeviceResult::Failed) return listener(AdEvent::Failed, result.error);
        if (result && kind == AdKind::RewardVideo) listener(AdEvent::Rewarded, "");
        listener(AdEvent::Closed, "");
    });
}

void LocalAds::LoadBanner(std::string, Listener listener) {
    Answer(_settings.loadAd, [this, listener, destroyed = _bannersDestroyed](DeviceResult result) {
        if (destroyed != _bannersDestroyed) return listener(AdEvent::Failed, "The banner was destroyed.");
        if (result) _banner.isLoaded = true;
        listener(result ? AdEvent::Loaded : AdEvent::Failed, result.error);
    });
}

void LocalAds::DestroyBanner() {
    _banner = {};
    ++_bannersDestroyed;
}

Vector2 LocalAds::BannerPixels() const {
    constexpr float pointsAcross = 360; // the shorter side of a usual phone
    return Vector2(BannerWidth, BannerHeight) * (std::min(Screen::Width(), Screen::Height()) / pointsAcross);
}
