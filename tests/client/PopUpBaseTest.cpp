/*
 * Tests that a popup gets the back key and server messages while it is open, and no messages
 * before or after.
 */
#include "client/ui/PopUpBase.h"
#include "client/net/PacketManager.h"
#include "tests/client/FrameFixture.h"

namespace {

// Writes down the errors it is told of, so the test can see when it was listening.
class NewsPopUp : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(NewsPopUp, PopUpBase)
    PACKET_CALLBACK(CHAT_MINOR::Connect)
public:
    using PopUpBase::CreateFrom;
    using PopUpBase::OpenPop;
    void PacketResultCallback(PacketHeader, int) override {}
    void PacketErrorCallback(PacketHeader, const std::string& errorMsg) override { heard += errorMsg; }
    // Static, because it is read after the popup has been destroyed.
    static inline std::string heard;
};
DESCRIBE(NewsPopUp)

TEST_F(FrameFixture, PopupsHearOfTheBackKeyAndTheServersWhileTheyAreOpen) {
    // A missing template gives an empty reference.
    EXPECT_FALSE(NewsPopUp::CreateFrom<NewsPopUp>("Popup/Nowhere"));
    Ref<NewsPopUp> popup = SceneObject::Create("News").AddComponent<NewsPopUp>();
    auto tell = [](const char* news) { PacketManager::Instance().OnError(CHAT_MINOR::Connect, news); };
    tell("before ");
    popup->OpenPop();
    tell("open ");
    PressBack();
    // The back key destroys the popup, which empties the reference.
    EXPECT_FALSE(popup);
    tell("after ");
    EXPECT_EQ(NewsPopUp::heard, "open ");
}

} // namespace
