/*
 * Downloads tables of switches from a local HTTP server and checks which switches hold afterwards.
 * Load sets up the answer, points AssetBundleManager to it and passes frames until the task has
 * ended, with a failure's text left in error. The switches are reached through static functions
 * and outlast a load, so each step of the test builds on the ones before it.
 */
#include "client/data/PreferenceDataUtility.h"

#include "client/storage/packages/AssetBundleManager.h"
#include "engine/task/TaskRunner.h"
#include "server/common/LocalServer.h"
#include "tests/engine/NetSupport.h"

#include <gtest/gtest.h>

namespace {

class PreferenceData : public testing::Test {
protected:
    // The switches that the servers send; none: they don't answer well.
    void Load(std::optional<std::string> table) {
        // The table is captured by value because the server answers while frames pass, outside
        // this call.
        int port = server.ListenHttp([=](const LocalServer::Request& request) {
            bool isThere = table && request.path == "/content/PreferenceData.csv";
            return LocalServer::Answer{.status = isThere ? 200 : 404, .body = table.value_or("")};
        });
        AssetBundleManager::Instance().SetSourceAssetBundleURL("http://127.0.0.1:" + std::to_string(port) +
                                                               "/content/");
        // Otherwise the failure of an earlier load would be taken for one of this load.
        error.clear();
        auto fail = Action<void(std::string)>::WithoutOwner([this](std::string text) { error = text; });
        TaskHandle load = StartGlobalTask(PreferenceDataUtility::PreferenceDataLoad(fail));
        EXPECT_TRUE(PassFramesUntil([&] { return !load.IsRunning(); }, /*frameTime=*/0.01));
    }

    LocalServer server;
    std::string error;
};

TEST_F(PreferenceData, KeepsTheLastSwitchesThatCouldBeRead) {
    Load("Key,Value\n,\nVoiceChat,true");
    EXPECT_FALSE(PreferenceDataUtility::IsContainKey(ContentsKey::Coupon));
    Load("Key,Value\nstring,string\nCoupon,True\nVoiceChat,1");
    EXPECT_EQ(error, "");
    EXPECT_TRUE(PreferenceDataUtility::IsGetValue(ContentsKey::Coupon));
    // The cell "1" is no "true": the switch is known but off, whereas "True" with a capital turns
    // Coupon on.
    EXPECT_TRUE(PreferenceDataUtility::IsContainKey(ContentsKey::VoiceChat));
    EXPECT_FALSE(PreferenceDataUtility::IsGetValue(ContentsKey::VoiceChat));

    // No table means a 404, and the last one names Coupon twice. Each must report an error and
    // leave Coupon on, as the good table before had it.
    for (std::optional<std::string> bad :
         {std::optional<std::string>(), {""}, {"Key,Value\n,\nCoupon,false\nCoupon,true"}}) {
        Load(bad);
        EXPECT_NE(error, "");
        EXPECT_TRUE(PreferenceDataUtility::IsGetValue(ContentsKey::Coupon));
    }
    // A good table replaces the whole set, so Coupon is gone rather than kept from before.
    Load("Key,Value\n,\nVoiceChat,true");
    EXPECT_FALSE(PreferenceDataUtility::IsContainKey(ContentsKey::Coupon));
}

} // namespace
