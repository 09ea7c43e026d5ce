#include "client/rooms/modes/result/ResultLevelUI.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/LevelUtility.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(ResultLevelUI, _levelText, _levelSliderPercentText, _levelSliderImage)

static constexpr float PassTime = 0.3f; // in which the bar fills once

void ResultLevelUI::Initialize() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    _levelText->Initialize(player.PrevLevel);
    _levelSliderImage->SetFillAmount(LevelUtility::GetExpRatio(player.PrevLevel, player.PrevLevelExp));
    _levelSliderPercentText->Initialize(LevelUtility::GetExpPercent(player.PrevLevel, player.PrevLevelExp));
}

Task<> ResultLevelUI::Show(int addExp) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    float startRatio = LevelUtility::GetExpRatio(player.PrevLevel, player.PrevLevelExp);
    int levelUpCount = LevelUtility::CalcLevelAddExp(player.PrevLevel, player.PrevLevelExp, addExp).LevelUpCount;
    for (int i = 0; i < levelUpCount; ++i) {
        _levelText->Initialize(player.PrevLevel + i);
        FillTo(startRatio, 1);
        startRatio = 0;
        co_await Wait::Seconds(PassTime);
    }
    if (levelUpCount > 0) _levelText->SetCount(player.Level);
    FillTo(startRatio, LevelUtility::GetExpRatio(player.Level, player.LevelExp));
    co_await Wait::Seconds(PassTime);
}

void ResultLevelUI::FillTo(float startRatio, float endRatio) {
    auto percent = [](float ratio) { return static_cast<int64_t>(ratio * 100); };
    _levelSliderPercentText->Initialize(percent(startRatio));
    _levelSliderPercentText->SetCount(percent(endRatio), PassTime);
    _fillTween.Cancel();
    _fillTween = Tween::Value(this, {startRatio, endRatio}, PassTime,
                              [this](float ratio) { _levelSliderImage->SetFillAmount(ratio); });
}
