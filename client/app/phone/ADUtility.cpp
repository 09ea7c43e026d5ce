#include "client/app/phone/ADUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/DeploymentSettings.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/device/Ads.h"
#include "engine/device/Device.h"

bool ADUtility::IsInvalidPlatform(bool useMsg) {
    if (Device::Ads().IsAvailable()) return false;
    if (useMsg) MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("error_invalid_ad_platform"));
    return true;
}

void ADUtility::ShowRewardAD(Action<void(bool)> rewardCallback, Action<void(std::string)> errorCallback) {
    if (IsInvalidPlatform(true)) return;
    auto listen = [=, isReward = false](AdEvent event, std::string error) mutable {
        switch (event) {
        case AdEvent::Loaded: return Device::Ads().Show();
        case AdEvent::Failed: return errorCallback(error);
        case AdEvent::Rewarded: isReward = true; return;
        case AdEvent::Closed: return rewardCallback(isReward);
        }
    };
    Device::Ads().Load(DeploymentSettings::Get().RewardVideoUnitId,
                       Action<void(AdEvent, std::string)>::WithoutOwner(std::move(listen)));
}
