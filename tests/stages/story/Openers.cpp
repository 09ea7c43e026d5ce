#include "client/net/NetDataManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/episode/LordOfStarResult.h"
#include "tests/playing/Opener.h"

// With so many stars; none: a defeat. Both teams have as many dancers as fit.
static const Opener result("Pop_LordOfStarSuccessResultUI", [](Player&, Words& words) {
    const int stars = words.TakeNumber();
    std::vector<GameModeAvatarController::GameModeAvatarInfo> dancers;
    auto add = [&](TeamColor team, const UserInfo& user) {
        GameModeAvatarController::GameModeAvatarInfo& dancer = dancers.emplace_back();
        dancer.GamelobbyAvatarData.TeamColor = team;
        dancer.GamelobbyAvatarData.userData = user;
    };
    add(TeamColor::RED, NetDataManager::PlayerData());
    for (int npc : {3, 4, 9, 10, 11}) {
        UserInfo user;
        user.EquipAvatar = NpcUtility::GetAvatarInfo(*NpcUtility::GetNpcTableData(npc));
        add(npc < 5 ? TeamColor::RED : TeamColor::BLUE, user);
    }
    LordOfStarResult::CreatePopup()->Show(stars > 0, 21, 18, static_cast<uint8_t>((1 << stars) - 1), dancers);
});
