#include "engine/device/local/LocalAds.h"

void LocalAds::Load(std::string, Action<void(AdEvent, std::string)> listener) {
    _listener = listener;
    Answer(_settings.loadAd, [this, listener](DeviceResult result) {
        _isLoaded = bool(result);
        listener(_isLoaded ? AdEvent::Loaded : AdEvent::Failed, result.error);
    });
}

void LocalAds::Show() {
    LocalAnswer how = _settings.showAd;
    if (!std::exchange(_isLoaded, false)) how.fail = "No advert is loaded.";
    Answer(how, [listener = _listener](DeviceResult result) {
        if (result.kind == DeviceResult::Failed) return listener(AdEvent::Failed, result.error);
        if (result) listener(AdEvent::Rewarded, "");
        listener(AdEvent::Closed, "");
    });
}
