/*
 * Opens the magazine as a signed-in player and turns to each page that the servers have sent,
 * looking for its title and for the name of the first player on it.
 */
#include "client/community/magazine/PopMagazine.h"

#include "client/community/magazine/MagazineNetData.h"
#include "client/net/NetDataManager.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

TEST(PopMagazine, HasTenPagesWithSomebodyOnEach) {
    Player player;
    player.Do("signed in");
    Ref<PopMagazine> popup = PopMagazine::CreatePopup();
    popup->Open(MagazineType::UseRuby, PopMagazine::OpenType::Button);
    player.Do("see $magazine_title_UseRuby");
    // A copy, so that the loop keeps its pages even if choosing a tab loads the list again.
    const std::vector<Messages::MagazineInfo> pages = NetDataManager::MagazineNetData().MagazineInfoList;
    EXPECT_EQ(pages.size(), 10);
    for (const Messages::MagazineInfo& page : pages) {
        const MagazineType type = page.MagazineType;
        popup->OnSelectTab(type);
        player.Do("see $magazine_title_" + EnumName(type));
        EXPECT_TRUE(player.Sees("Plates/\"" + page.AvatarInfos.at(0).UserInfo.UserNick + "\"")) << EnumName(type);
    }
}
