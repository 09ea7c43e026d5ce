/*
 * Shows a successful stage in two steps. Show stores the data, sets the counters to their starting
 * state and calls Begin; Reveal then plays the stage name, judgements, level, experience and gold
 * one after another.
 */
#include "client/stages/broadcast/show/ShowDancerSuccessResult.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/NumberExtensions.h"
#include "client/rooms/modes/result/ResultLevelUI.h"
#include "client/rooms/modes/result/ResultRewardUI.h"
#include "client/stages/JudgementCountsUI.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Ingame.h"

DESCRIBE(ShowDancerSuccessResult, _txtShowDancer, _judgements, _level, _exp, _gold, _scoreApearDelay, _myFanAniDuration)

Ref<ShowDancerSuccessResult> ShowDancerSuccessResult::CreatePopup() {
    return CreateFrom<ShowDancerSuccessResult>("Popup/InGameResult/Pop_ShowDancerResultUI");
}

void ShowDancerSuccessResult::Show(GameCategory gameCategory, const ShowDancerResultData& data) {
    // Kept as a copy, because Reveal needs the numbers after Show has returned.
    _data = data;
    _txtShowDancer->SetText("");
    _judgements->Initialize(gameCategory, {.XPerfectCount = data.Combo,
                                           .PerfectCount = data.Perfect,
                                           .GreatCount = data.Great,
                                           .CoolCount = data.Cool,
                                           .BadCount = data.Bad,
                                           .MissCount = data.Miss});
    _level->Initialize();
    _exp->Initialize(data.AddExpBonus);
    _gold->Initialize(data.AddBonusGold);
    Begin(/*isSuccess=*/true);
}

Task<> ShowDancerSuccessResult::Reveal() {
    _txtShowDancer->SetText(
        LanguageUtility::GetDescriptionFormat("result_showdancer_clear_stage", _data.ShowDancerNum));
    co_await Wait::Seconds(_scoreApearDelay);
    co_await _judgements->Count();
    // The level grows by the whole gain, while the experience line counts the plain part and was
    // given the bonus in Show: 100 with a bonus of 20 moves the level by 120 and counts to 100.
    co_await _level->Show(NumberExtensions::Sum(_data.AddExp, _data.AddExpBonus));
    _exp->Count(_data.AddExp);
    _exp->Flash();
    // Count and Flash aren't awaited, so this pause is what keeps the gold from starting at the
    // same moment.
    co_await Wait::Seconds(_myFanAniDuration);
    _gold->Count(_data.AddGold);
    _gold->Flash();
    co_await Wait::Seconds(_myFanAniDuration);
}
