/*
 * Taps both buttons that lead to the terms and fetches the address the device was asked to open,
 * so it passes only if a page with the expected words is really served there.
 */
#include "engine/device/local/LocalDevice.h"
#include "engine/net/Http.h"
#include "tests/Player.h"

#include <gmock/gmock.h>

TEST(ProvisionPopup, ShowsTheTermsAlsoWithoutAWebSite) {
    Player player;
    player.Do("start Logo\ntap Guest/Button\ntap Confirm");
    for (auto [button, title] : {std::pair{"Service/Read", "Terms of service"}, {"Privacy/Read", "personal data"}}) {
        player.Tap(button);
        HttpCall page = HttpCall::Start({.url = LocalDevice::Instance().system.openedAddress});
        player.WaitUntil([&] { return page.IsDone(); }, "the page doesn't come");
        EXPECT_THAT(page.Body(), testing::HasSubstr(title));
    }
}
