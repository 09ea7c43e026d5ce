/*
 * Raises dancers through the grades of the master table. Update is the centre: it rises as far as
 * level and promotions allow, and leaves a promotion open where stages are still to be cleared.
 * FindStage, InfoOf and ClearStage work on the stages of that open promotion, and what they record
 * counts at the next Update. At sign-in a listener runs Update, so that the player's data shows
 * the result.
 */
#include "server/DancerGrades.h"

#include "server/Listeners.h"
#include "server/Mail.h"

using namespace Messages;

namespace {

using Stage = DancerGradePromotionStageCSVData;

TableRow<DancerGradeMasterCSVData> GradeOf(Caller& caller) {
    const int grade = caller.Account().Player.userInfo.DancerGrade;
    return caller.Tables.Rows<DancerGradeMasterCSVData>().First([=](const auto& row) { return row.Grade == grade; });
}

// A stage without a record counts as not cleared, while a group without any stages counts as done.
bool IsEveryStageClear(Caller& caller, int promotionGroup) {
    const auto& infos = caller.Account().Player.PromotionInfo.PromotionInfo.PromotionStageInfos;
    auto stages =
        caller.Tables.Rows<Stage>().Where([=](const Stage& stage) { return stage.PromotionGroupId == promotionGroup; });
    return std::ranges::all_of(stages, [&](const TableRow<Stage>& stage) {
        auto info = std::ranges::find(infos, stage->Index, &DancePromotionStageInfo::StageIndex);
        return info != infos.end() && info->IsClear;
    });
}

// All gifts of one grade go in one mail; who rises by two grades gets a mail for each that has
// gifts.
void Rise(Caller& caller, int grade) {
    caller.Account().Player.userInfo.DancerGrade = grade;
    std::vector<GiftItemInfo> gifts;
    for (TableRow<DancerGradeRewardCSVData> row : caller.Tables.Rows<DancerGradeRewardCSVData>())
        if (row->Grade == grade) gifts.push_back({row->ObtainType, row->ObtainId, row->Qty, row->Period});
    if (!gifts.empty()) SendGifts(caller, "mail_grade_gift", std::move(gifts));
}

// His list of stages belongs to one grade only.
void Open(UserPromotion& promotion, int grade) {
    promotion.IsPromotionExecute = true;
    // Update comes by here again and again, so the stages are cleared only when the grade differs
    // from the one noted; otherwise progress would be lost each time.
    if (std::exchange(promotion.PromotionInfo.PromotionGrade, grade) != grade)
        promotion.PromotionInfo.PromotionStageInfos.clear();
}

void UpdateAtSignIn(Caller& caller, const PlayerDataAsked& news) {
    // Update has to run before the promotion is copied, since it may open or close it.
    news.Data.userInfo.DancerGrade = DancerGrades::Update(caller).DancerGrade;
    news.Data.PromotionInfo = caller.Account().Player.PromotionInfo;
}

const Listeners listeners(&UpdateAtSignIn);

} // namespace

UserDancerGrade DancerGrades::Update(Caller& caller) {
    const UserInfo& user = caller.Account().Player.userInfo;
    UserPromotion& promotion = caller.Account().Player.PromotionInfo;
    promotion.IsPromotionExecute = false;
    // Goes on grade by grade, and user refers to the account, so it shows what Rise has set. At
    // level 25, a grade that asks for 20 is passed, and the next one, asking for 30, ends the
    // loop. A next grade that isn't higher ends it too.
    for (auto row = GradeOf(caller); row && row->NextDancerGrade > user.DancerGrade; row = GradeOf(caller)) {
        if (user.Level < row->ConditionLevel) break;
        if (row->HasPromotion()) Open(promotion, user.DancerGrade);
        if (row->HasPromotion() && !IsEveryStageClear(caller, row->PromotionGroupId)) break;
        // Open has set this for the grade that he now leaves.
        promotion.IsPromotionExecute = false;
        Rise(caller, row->NextDancerGrade);
    }
    return {user.DancerGrade, promotion.IsPromotionExecute};
}

// Not a mere lookup: Update may raise him and send gifts first. A chance for promotion means that
// it has just found his grade's row, so GradeOf can be used here without a check.
TableRow<DancerGradePromotionStageCSVData> DancerGrades::FindStage(Caller& caller, int stageIndex) {
    if (!Update(caller).hasPromotionChance) return {};
    auto stage = caller.Tables.Find<Stage>(stageIndex);
    return stage && stage->PromotionGroupId == GradeOf(caller)->PromotionGroupId ? stage : nullptr;
}

// Makes the record when there is none yet. The reference points into the account's list, so it
// holds only until another stage is added or the list is cleared.
DancePromotionStageInfo& DancerGrades::InfoOf(Caller& caller, const DancerGradePromotionStageCSVData& stage) {
    auto& infos = caller.Account().Player.PromotionInfo.PromotionInfo.PromotionStageInfos;
    auto info = std::ranges::find(infos, stage.Index, &DancePromotionStageInfo::StageIndex);
    if (info != infos.end()) return *info;
    return infos.emplace_back(DancePromotionStageInfo{.DancerGrade = caller.Account().Player.userInfo.DancerGrade,
                                                      .StageIndex = stage.Index});
}

void DancerGrades::ClearStage(Caller& caller, const DancerGradePromotionStageCSVData& stage) {
    DancePromotionStageInfo& info = InfoOf(caller, stage);
    info.IsClear = true;
    info.StageExpireDtTicks = 0;
}
