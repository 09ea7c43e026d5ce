/*
 * Static Opener objects tie a popup's name to a function that creates the popup and shows it with
 * sample values. The two that concern a grade read it, and one of them a stage too, from the words
 * of the command, while the results bring fixed numbers of their own. Both promotion results start
 * from the same PromotionResult(), and the failure then lowers the score of its copy.
 */
#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/promotion/DancerPromotionResultFail.h"
#include "client/stages/broadcast/promotion/DancerPromotionResultSuccess.h"
#include "client/stages/broadcast/promotion/PopDancerGradePromotionNotification.h"
#include "client/stages/broadcast/promotion/PopDancerGradePromotionStage.h"
#include "client/stages/broadcast/show/ShowDancerFailResult.h"
#include "client/stages/broadcast/show/ShowDancerSuccessResult.h"
#include "protocol/PveIngame.h"
#include "tests/playing/Opener.h"

static const Opener notice("PopDancerGradePromotionNotification", [](Player&, Words& words) { // open … GRADE
    PopDancerGradePromotionNotification::CreatePopup()->Open(static_cast<int>(words.TakeNumber()));
});

static const Opener success("Pop_ShowDancerResultUI", [] {
    int levelUpCount = 0;
    // The 240 is the AddExp of 200 plus the AddExpBonus of 40 given to the popup below, so the
    // player's data has already gained what the popup reports. Change the three numbers together.
    NetDataManager::PlayerData().AddLevelExp(240, levelUpCount);
    ShowDancerSuccessResult::CreatePopup()->Show(GameCategory::DanceBattle, {.ShowDancerNum = 12,
                                                                             .Combo = 9,
                                                                             .Perfect = 21,
                                                                             .Great = 10,
                                                                             .Cool = 3,
                                                                             .Bad = 1,
                                                                             .AddExp = 200,
                                                                             .AddExpBonus = 40,
                                                                             .AddGold = 1380,
                                                                             .AddBonusGold = 276});
});
static const Opener failure("Pop_ShowDancerFailResultUI", [] { ShowDancerFailResult::CreatePopup()->Show(); });

// Builds a new answer on each call, so a caller may alter what it gets without changing what the
// other popup shows.
static Messages::PveIngameDancerPromotionResultRes PromotionResult() {
    Messages::PveIngameDancerPromotionResultRes result;
    result.ResultData.StageId = 4;
    result.ResultData.TotalScore = 71'350;
    result.ResultData.ObtainList = {{ObtainType::Monetary_Money, 2, 1000}};
    result.JudgementData = {.XPerfectCount = 4, .PerfectCount = 12, .GreatCount = 9, .CoolCount = 3};
    return result;
}
static const Opener promoted("Pop_DancerGradePromotionResultSuccessUI", [] {
    DancerPromotionResultSuccess::CreatePopup()->Show(GameCategory::DanceBattle, PromotionResult());
});
static const Opener notPromoted("Pop_DancerGradePromotionResultFailUI", [] {
    Messages::PveIngameDancerPromotionResultRes result = PromotionResult();
    // Down by 40'000 from 71'350. Stage, rewards and judgement counts stay as they are in the
    // success, so the two popups can be compared.
    result.ResultData.TotalScore = 31'350;
    DancerPromotionResultFail::CreatePopup()->Show(GameCategory::DanceBattle, result);
});
static const Opener stage("PopDancerGradePromotionStage", [](Player&, Words& words) { // open … GRADE STAGE
    // Taken in a statement of its own because C++ doesn't fix the order in which the arguments of
    // a call are evaluated. With both TakeNumber() calls in the call to Open(), grade and stage
    // could change places.
    const int grade = static_cast<int>(words.TakeNumber());
    PopDancerGradePromotionStage::CreatePopup()->Open(grade, static_cast<int>(words.TakeNumber()));
});
