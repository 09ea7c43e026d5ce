/*
 * Tests that the variable KIVENDO_GATE replaces the LIVE gate and the address of the pages, and
 * leaves the other gates alone.
 */
#include "client/base/DeploymentSettings.h"

#include <gtest/gtest.h>

namespace {

TEST(DeploymentSettings, GiveWayToTheGateOfThisRun) {
    DeploymentSettings settings;
    settings.Gates = {{.Environment = "QA", .Address = "https://qa.example/"},
                      {.Environment = "LIVE", .Address = "https://gate.example/"}};
    settings.WebSite = "https://example";
    // A value from the surrounding shell would change the first half of the test.
    unsetenv("KIVENDO_GATE");
    EXPECT_EQ(settings.GateOf("LIVE"), "https://gate.example/");
    // An unknown environment gives an empty address.
    EXPECT_EQ(settings.GateOf("TEST"), "");
    EXPECT_EQ(settings.PagesAddress(), "https://example");

    setenv("KIVENDO_GATE", "http://127.0.0.1:8000/", 1);
    EXPECT_EQ(settings.GateOf("LIVE"), "http://127.0.0.1:8000/");
    EXPECT_EQ(settings.GateOf("QA"), "https://qa.example/") << "can still be chosen";
    EXPECT_EQ(settings.PagesAddress(), "http://127.0.0.1:8000/");
}

} // namespace
