/*
 * Plays the player's level bar from where it stood before a dance to where it stands after it.
 * Initialize shows the old level, and Show then runs one Fill after another. PlayerInfo has to
 * hold both the previous and the new level by the time Show runs.
 */
#include "client/rooms/modes/result/ResultLevelUI.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/LevelUtility.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(ResultLevelUI, _levelText, _levelSliderPercentText, _levelSliderImage)

static constexpr float PassTime = 0.3f; // in which the bar fills once

// How much of a level is reached.
struct ResultLevelUI::Level {
    float ratio;
    int percent;
    static Level Of(int level, int exp) {
        return {LevelUtility::GetExpRatio(level, exp), LevelUtility::GetExpPercent(level, exp)};
    }
};

void ResultLevelUI::Initialize() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const Level level = Level::Of(player.PrevLevel, player.PrevLevelExp);
    _levelText->Initialize(player.PrevLevel);
    _levelSliderImage->SetFillAmount(level.ratio);
    _levelSliderPercentText->Initialize(level.percent);
}

Task<> ResultLevelUI::Show(int addExp) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    Level start = Level::Of(player.PrevLevel, player.PrevLevelExp);
    int levelUpCount = LevelUtility::CalcLevelAddExp(player.PrevLevel, player.PrevLevelExp, addExp).LevelUpCount;
    for (int i = 0; i < levelUpCount; ++i) {
        _levelText->Initialize(player.PrevLevel + i);
        // Each level gained fills the bar to its end, and the next one starts empty. From 40
        // percent with two levels gained, it runs 40 to 100, 0 to 100, and then 0 to the new
        // share, in three passes of 0.3 seconds.
        Fill(start, {1, 100});
        start = {0, 0};
        co_await Wait::Seconds(PassTime);
    }
    if (levelUpCount > 0) _levelText->SetCount(player.Level);
    Fill(start, Level::Of(player.Level, player.LevelExp));
    co_await Wait::Seconds(PassTime);
}

void ResultLevelUI::Fill(const Level& start, const Level& end) {
    _levelSliderPercentText->Initialize(start.percent);
    _levelSliderPercentText->SetCount(end.percent, PassTime);
    // An earlier tween that still runs would write to the same image as the new one.
    _fillTween.Cancel();
    _fillTween = Tween::Value(this, {start.ratio, end.ratio}, PassTime,
                              [this](float ratio) { _levelSliderImage->SetFillAmount(ratio); });
}
