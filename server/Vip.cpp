/*
 * Turns collected points into VIP grades and grades into percentages. AddVipPoints raises the
 * grade stored with the account, and GetVipPercent looks up that grade's benefit list and matches
 * its text keys with the percentages kept here.
 */
#include "server/Vip.h"

#include "client/data/tables/PlayerTables.h"
#include "server/Condition.h"

using namespace Messages;

DESCRIBE(VipPoints, Points)

namespace {

// The tables know of the benefits only the texts.
struct Benefit {
    std::string_view LanguageKey;
    ItemGlobalBuffType Earned;
    int Percent;
};
using enum ItemGlobalBuffType;
// A key missing here adds nothing, even if a grade lists it. Matching lines add up: a list with
// vip_benefit_exp and vip_benefit_exp2 gives 15 for Exp_Add.
constexpr Benefit Benefits[] = {{"vip_benefit_exp", Exp_Add, 5},
                                {"vip_benefit_exp2", Exp_Add, 10},
                                {"vip_benefit_exp3", Exp_Add, 15},
                                {"vip_benefit_exp4", Exp_Add, 20},
                                {"vip_benefit_den", Den_Add, 10},
                                {"vip_benefit_den2", Den_Add, 20},
                                {"vip_benefit_condition", Condition_Free, 20}};

} // namespace

int GetVipPercent(Caller& caller, ItemGlobalBuffType earned) {
    auto grade = caller.Tables.Rows<VIPMasterCSVData>().First(
        [vip = caller.Account().Player.userInfo.Vip](const auto& row) { return row.Vip == vip; });
    if (!grade) return 0;
    int percent = 0;
    for (TableRow<VIPListCSVData> line : caller.Tables.Rows<VIPListCSVData>())
        for (const Benefit& benefit : Benefits)
            if (line->Vip_ListGroupId == grade->Vip_ListGroupId && line->LanguageKey == benefit.LanguageKey &&
                benefit.Earned == earned)
                percent += benefit.Percent;
    return percent;
}

void AddVipPoints(Caller& caller, int64_t points) {
    int64_t total = caller.Own<VipPoints>().Points += points;
    GetPlayerDataRes& player = caller.Account().Player;
    VipUpNtf news;
    // One pass can climb several grades, because the raised grade is compared with the next row;
    // this needs rows in ascending order. From grade 1 with 300 points and requirements of 100,
    // 250 and 600, he reaches 3 and the news lists 2 and 3.
    for (TableRow<VIPMasterCSVData> grade : caller.Tables.Rows<VIPMasterCSVData>())
        if (grade->Vip == player.userInfo.Vip && grade->Require > 0 && total >= grade->Require)
            news.AddRewardVips.push_back(++player.userInfo.Vip);
    if (news.AddRewardVips.empty()) return;
    news.Vip = player.userInfo.Vip;
    for (int vip : news.AddRewardVips) player.RewardPossibleVips.push_back(vip);
    caller.Notify(caller.UserSeq, news);
    Condition(caller).FollowVip();
}
