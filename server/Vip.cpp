#include "server/Vip.h"

#include "client/data/tables/PlayerTables.h"

using namespace Messages;

DESCRIBE(VipPoints, Points)

void AddVipPoints(Caller& caller, int64_t points) {
    int64_t total = caller.Own<VipPoints>().Points += points;
    GetPlayerDataRes& player = caller.Account().Player;
    VipUpNtf news;
    for (TableRow<VIPMasterCSVData> grade : caller.Tables.Rows<VIPMasterCSVData>())
        if (grade->Vip == player.userInfo.Vip && grade->Require > 0 && total >= grade->Require)
            news.AddRewardVips.push_back(++player.userInfo.Vip);
    if (news.AddRewardVips.empty()) return;
    news.Vip = player.userInfo.Vip;
    for (int vip : news.AddRewardVips) player.RewardPossibleVips.push_back(vip);
    caller.Notify(caller.UserSeq, news);
}
