#include "client/app/phone/ADUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/DeploymentSettings.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/device/Ads.h"
#include "engine/device/Device.h"

static bool isVisibleBanner = false;

static void ShowAds(AdKind kind, const std::string& unitId, std::function<void(bool isRewarded)> closed,
                    std::function<void(std::string error)> failed) {
    if (ADUtility::IsInvalidPlatform(/*useMsg=*/true)) return;
    auto listen = [=, isReward = false](AdEvent event, std::string error) mutable {
        switch (event) {
        case AdEvent::Loaded: return Device::Ads().Show();
        case AdEvent::Failed: return failed(error);
        case AdEvent::Rewarded: isReward = true; return;
        case AdEvent::Closed: return closed(isReward);
        }
    };
    Device::Ads().Load(kind, unitId, Ads::Listener::WithoutOwner(std::move(listen)));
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
