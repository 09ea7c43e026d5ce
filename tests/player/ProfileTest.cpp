/*
 * Guards an open profile against changes that belong to another one. The look of the lower popup
 * is recorded once; then the script follows, adds and blocks with a second profile open, and after
 * each step the lower one must still look the same. At the end the player's own picture and
 * profile get the same check.
 */
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/device/local/Aim.h"
#include "engine/ui/TextLabel.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// Everything that it shows, but for the avatar, who moves.
static std::string LookOf(const SceneObject& object) {
    // An inactive object hides its children too, so the whole branch is left out. Names count as
    // well as texts, so a child that appears or goes is a difference.
    if (!object.IsActiveSelf() || object.Name() == "Dancer") return "";
    std::string look = object.Name() + " ";
    if (Ref<TextLabel> label = object.GetComponent<TextLabel>()) look += label->Text();
    look += "\n";
    for (const SceneObject* child : object.Children()) look += LookOf(*child);
    return look;
}

// One profile leads to another. Whatever is done there is about that user alone.
TEST(PopCharacterInfo, ChangesWithItsOwnAnswersOnly) {
    Player player;
    player.Do("given Veteran\nopen PopCharacterInfo 1001\nsee \"Mina\"\nwait 1");
    // Taken while just one profile has been opened, before a second makes the choice unclear.
    const Ref<SceneObject> lower = Aim::FindActive("PopCharacterInfo").front();
    player.Do("open PopCharacterInfo 1025\nwait 1");
    ASSERT_EQ(Aim::FindActive("PopCharacterInfo").size(), 2);
    const std::string before = LookOf(*lower);
    // The order matters, since the steps share one open profile and later ones start from what
    // earlier ones have left.
    for (const char* lines : {
             "tap Follow", "tap Follow", "tap Fold\ntap Buttons/AddFriend",
             "tap Buttons/Block\ntap MessageBox/$msg_btn_confirm\nsee Unblock",
             "tap Buttons/AddFriend\ntap MessageBox/$msg_btn_cancel\nnot see MessageBox/Box", // he asks once
         }) {
        player.Do(lines);
        player.Wait(0.5f);
        EXPECT_EQ(LookOf(*lower), before) << lines;
    }
    NetDataManager::PlayerData().ProfileInfo.ImageIndex = 3;
    player.Do("open PopCharacterInfo 0\nwait 1");
    EXPECT_EQ(LookOf(*lower), before);
}
