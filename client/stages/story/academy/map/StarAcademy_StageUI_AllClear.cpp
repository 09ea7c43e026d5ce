/*
 * Plays the celebration for a fully cleared stage: the star count and bar run up, the star moves
 * into place, then the reward title, the reward and its light appear in turn. Open checks a stored
 * mark for the stage, puts the parts in their starting poses and starts Direct, which runs the
 * timed steps. Forget removes the mark, so that the next Open plays again.
 */
#include "client/stages/story/academy/map/StarAcademy_StageUI_AllClear.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/content/Preferences.h"
#include "engine/ui/Slider.h"

DESCRIBE(StarAcademy_StageUI_AllClear, _starCountText, _starSlider, _rewardSlot, _starObject, _obtainRewardTitleObject,
         _rewardObject, _radiaLightObject, _dotImageList, _dotOnSprite, _dotOffSprite, _sliderDuration,
         _sliderMoveDuration, _showTitleDuration, _rewardDuration, Close)

static std::string ShownKey(int stageIndex) { return Format("StarAcademy_AllClear_{0}", stageIndex); }

void StarAcademy_StageUI_AllClear::Forget(int stageIndex) { Preferences::DeleteKey(ShownKey(stageIndex)); }

void StarAcademy_StageUI_AllClear::Open(int stageIndex) {
    if (Preferences::HasKey(ShownKey(stageIndex))) return;
    // The mark is written before anything plays, so a sequence that is cut short still counts as
    // shown.
    Preferences::SetInt(ShownKey(stageIndex), 1);
    GetObject().SetActive(true);
    ShowReward(stageIndex);
    // Starting poses for the tweens in Direct, which end at zero offset and full scale. Without
    // them a second showing would begin with everything already in place.
    _starObject->SetLocalPosition({0, -70, 0});
    _obtainRewardTitleObject->SetLocalScale({0, 1, 1});
    _rewardObject->SetLocalScale({});
    _radiaLightObject->GetObject().SetActive(false);
    // An earlier sequence would move the same objects, so it has to end before the new one starts.
    _directionCor.Stop();
    _directionCor = StartTask(Direct(stageIndex));
}

void StarAcademy_StageUI_AllClear::Close() {
    _Tween1.Cancel();
    GetObject().SetActive(false);
}

void StarAcademy_StageUI_AllClear::ShowReward(int stageIndex) {
    if (auto stage = StarAcademyUtility::GetStageTable(stageIndex))
        _rewardSlot->SetItemData(
            ObtainItemInfo(stage->FirstClearRewardType, stage->FirstClearRewardId, stage->FirstClearRewardQty),
            /*useOptionIconBtn=*/true);
}

void StarAcademy_StageUI_AllClear::FillStars(float value) {
    // The bounds lie just under the thirds and the test is strict, so exact thirds count: 6 of 9
    // stars give 0.667, above 0.666 but not 0.999, and two dots light.
    constexpr float Places[] = {0.333f, 0.666f, 0.999f};
    _starSlider->SetValue(value);
    for (size_t i = 0; i < std::min(_dotImageList.size(), std::size(Places)); ++i)
        _dotImageList[i]->SetSprite(value > Places[i] ? _dotOnSprite : _dotOffSprite);
}

// It is given once. Where the last result got lost, it may have come with that.
static bool HasPrize() {
    const StarAcademyNetData& academy = NetDataManager::StarAcademyNetData();
    const auto& result = academy.StarAcademyResultData;
    return !result || result->RoundIndex != academy.StageInfo.LastRoundIndex() || result->IsFirstClearStage;
}

Task<> StarAcademy_StageUI_AllClear::Direct(int stageIndex) {
    const int stars = NetDataManager::StarAcademyNetData().StageInfo.TotalStarCount();
    const auto missions = StarAcademyUtility::GetStarMissionList(stageIndex);
    // The star count of the last mission fills the bar. The lower limit of 1 prevents a division
    // by zero, and a stage without missions stays at 0.
    const float value = missions.empty() ? 0 : static_cast<float>(stars) / std::max(missions.back()->StarCount, 1);
    _starCountText->Initialize(0);
    _starCountText->SetCount(stars);
    FillStars(0);
    _Tween1 = Tween::Value(this, {0, value}, _sliderDuration, [this](float part) { FillStars(part); });
    co_await Wait::Seconds(_sliderDuration);
    _Tween1 = Tween::LocalMove(*_starObject, Vector3(), _sliderMoveDuration);
    co_await Wait::Seconds(_sliderMoveDuration);
    // Without a prize the sequence ends here, and title, reward and light stay hidden as Open left
    // them.
    if (!HasPrize()) co_return;
    _Tween1 = Tween::Scale(*_obtainRewardTitleObject, Vector3(1, 1, 1), _showTitleDuration);
    co_await Wait::Seconds(_showTitleDuration);
    _Tween1 = Tween::Scale(*_rewardObject, Vector3(1, 1, 1), _rewardDuration, {.ease = TweenEaseType::easeOutBack});
    co_await Wait::Seconds(_rewardDuration);
    _radiaLightObject->GetObject().SetActive(true); // and turns
}
