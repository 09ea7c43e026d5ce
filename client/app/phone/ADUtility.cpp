/*
 * Loads and shows adverts through the device and reports back by callbacks. Videos and
 * interstitials share one path: a check for availability, then a task that waits for loading,
 * shows the advert and leaves the later events to its listener. Banners take a shorter way, with
 * no task and no time limit of their own. Where there are no adverts, the player gets a message
 * and the request ends there.
 */
#include "client/app/phone/ADUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/DeploymentSettings.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/device/Ads.h"
#include "engine/device/AskDevice.h"
#include "engine/device/Device.h"
#include "engine/task/TaskRunner.h"

// Only EnableBanner writes this, and only where adverts are available.
static bool isVisibleBanner = false;

using Closed = std::function<void(bool isRewarded)>;
using Failed = std::function<void(const std::string& error)>;

// Who waits for an advert can do nothing else, so it has to come soon. How long it is shown is its own affair.
static Task<> LoadAndShow(AdKind kind, std::string unitId, Closed closed, Failed failed) {
    constexpr float Patience = 30; // seconds
    const auto load = [=](const DeviceAnswer<>& done) {
        // The listener holds copies of the callbacks because it is still needed after the task has
        // ended: closing comes later than Show. The two flags belong to this one request.
        auto listen = [=, isLoaded = false, isReward = false](AdEvent event, const std::string& error) mutable {
            switch (event) {
            case AdEvent::Loaded: isLoaded = true; return done({});
            // Before loading is done, a failure answers the waiting task, which then reports it.
            // Afterwards nobody waits any more, so the callback is called directly.
            case AdEvent::Failed: return isLoaded ? failed(error) : done({DeviceResult::Failed, error});
            case AdEvent::Rewarded: isReward = true; return;
            // The reward event only sets the flag; the outcome is reported on closing. A video
            // closed without that event reports false.
            case AdEvent::Closed: return closed(isReward);
            }
        };
        Device::Ads().Load(kind, unitId, Ads::Listener::WithoutOwner(std::move(listen)));
    };
    // The wait covers loading only, so a long video isn't cut off by the limit.
    const auto [loaded] = co_await AskDevice<>(load, Patience);
    if (loaded)
        Device::Ads().Show();
    else
        failed(loaded.error);
}

static void ShowAds(AdKind kind, std::string unitId, Closed closed, Failed failed) {
    // The texts and callbacks are moved into the task, which outlives this call.
    if (!ADUtility::IsInvalidPlatform(/*useMsg=*/true))
        StartGlobalTask(LoadAndShow(kind, std::move(unitId), std::move(closed), std::move(failed)));
}

bool ADUtility::IsInvalidPlatform(bool useMsg) {
    if (Device::Ads().IsAvailable()) return false;
    if (useMsg) MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("error_invalid_ad_platform"));
    return true;
}

void ADUtility::ShowRewardAD(Action<void(bool)> rewardCallback, Action<void(std::string)> errorCallback) {
    ShowAds(AdKind::RewardVideo, DeploymentSettings::Get().RewardVideoUnitId, rewardCallback, errorCallback);
}

void ADUtility::ShowInterstitialAD(Action<void()> completeCallback, Action<void(std::string)> errorCallback) {
    // An interstitial has no reward, so the flag is dropped.
    auto closed = [completeCallback](bool) { completeCallback(); };
    auto failed = [errorCallback](std::string) { errorCallback(""); };
    ShowAds(AdKind::Interstitial, DeploymentSettings::Get().InterstitialUnitId, closed, failed);
}

void ADUtility::ShowBanner(Action<void()> completeCallback, Action<void(std::string)> errorCallback) {
    if (IsInvalidPlatform(/*useMsg=*/true)) return;
    auto listen = [=](AdEvent event, std::string) {
        if (event == AdEvent::Loaded) completeCallback();
        if (event == AdEvent::Failed) errorCallback("");
    };
    Device::Ads().LoadBanner(DeploymentSettings::Get().BannerUnitId, Ads::Listener::WithoutOwner(listen));
}

void ADUtility::EnableBanner(bool enable) {
    if (IsInvalidPlatform(/*useMsg=*/true)) return;
    isVisibleBanner = enable;
    Device::Ads().SetBannerVisible(enable);
}

bool ADUtility::IsVisibleBanner() { return isVisibleBanner; }

void ADUtility::SetBannerPosition(int x, int y) {
    if (!IsInvalidPlatform(/*useMsg=*/true)) Device::Ads().SetBannerPosition(x, y);
}

void ADUtility::DestroyBanner() {
    if (!IsInvalidPlatform(/*useMsg=*/true)) Device::Ads().DestroyBanner();
}

float ADUtility::GetWidthInPixels() { return Device::Ads().BannerPixels().x; }
float ADUtility::GetHeightInPixels() { return Device::Ads().BannerPixels().y; }
