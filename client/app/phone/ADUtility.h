#pragma once

#include "engine/core/Action.h"

#include <string>

// Adverts. The shops offer videos that the player watches for a reward; nothing shows the other two kinds.
namespace ADUtility {

// Whether there are no adverts here. With `useMsg` the player is told.
bool IsInvalidPlatform(bool useMsg);
// One of the two is called, once: with whether the player earned the reward, or with why there was no video. Where
// there are no adverts the player is told, and neither is.
void ShowRewardAD(Action<void(bool isRewarded)> rewardCallback, Action<void(std::string error)> errorCallback);
// The same without a reward, and without a reason for the error. A banner is complete as soon as it is loaded.
void ShowInterstitialAD(Action<void()> completeCallback, Action<void(std::string error)> errorCallback);
void ShowBanner(Action<void()> completeCallback, Action<void(std::string error)> errorCallback);

void EnableBanner(bool enable);
bool IsVisibleBanner(); // what was asked for last
void SetBannerPosition(int x, int y);
void DestroyBanner();
float GetWidthInPixels();
float GetHeightInPixels();

} // namespace ADUtility
