/*
 * Plays through the app with a spoilt event package: the player is told, confirms, downloads it
 * again, and in the end gets the event pop-up open. The file is spoilt only after signing in, so
 * it is the opening of the events that meets the damage.
 */
#include "engine/content/Files.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// What phones do to files.
TEST(EventPopUp, SendsForItsPackageWhenThatIsDamaged) {
    Player player;
    player.Do("given Veteran\nsigned in");
    const std::string file = Files::DataFolder() + "/Bundle/event.ad";
    Files::Delete(file);
    Files::Write(file, "damaged");
    player.Do(R"(
        tap OpenMenuGroup
        tap Entries/Event
        see $notice_data_damaged
        picture EventsDamaged
        tap $msg_btn_confirm
        tap Download
        tap $tutorial_btn_return
        tap TouchToScreen
        tap OpenMenuGroup
        tap Entries/Event
        see EventPopUp/Close)");
}
