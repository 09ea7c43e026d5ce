/*
 * Checks popups made for one showing and popups that belong to a scene. NewsPopUp notes the errors
 * it gets for a packet, so heard tells when it was listening. Opening starts that and the back key
 * ends it; then the first kind is destroyed, while the second is only switched off and can be
 * opened again.
 */
#include "client/ui/PopUpBase.h"
#include "client/net/PacketManager.h"
#include "engine/ui/Canvas.h"
#include "tests/MakeObject.h"
#include "tests/app/FrameFixture.h"

namespace {

class NewsPopUp : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(NewsPopUp, PopUpBase)
    PACKET_CALLBACK(CHAT_MINOR::Connect)
public:
    using PopUpBase::CreateFrom;
    using PopUpBase::OpenPop;
    void PacketResultCallback(PacketHeader, int) override {}
    void PacketErrorCallback(PacketHeader, const std::string& errorMsg) override { heard += errorMsg; }
    // Static, so that it can still be read when the popup is destroyed.
    static inline std::string heard;
};
DESCRIBE(NewsPopUp)

TEST_F(FrameFixture, PopupsHearOfTheBackKeyAndTheServersWhileTheyAreOpen) {
    // A path without a template gives an empty reference.
    EXPECT_FALSE(NewsPopUp::CreateFrom<NewsPopUp>("Popup/Nowhere"));
    Ref<NewsPopUp> popup = SceneObject::Create("News").AddComponent<NewsPopUp>();
    auto tell = [](const char* news) { PacketManager::Instance().OnError(CHAT_MINOR::Connect, news); };
    tell("before ");
    popup->OpenPop();
    tell("open ");
    PressBack();
    // The back key has destroyed the popup, so the news sent after this must not reach it.
    EXPECT_FALSE(popup);
    tell("after ");
    EXPECT_EQ(NewsPopUp::heard, "open ");
}

TEST_F(FrameFixture, PopupsOfASceneComeAndGoAboveAllElse) {
    const char* text =
        R"(<Rect active="false"><Canvas/><SortingLayerController _canvas="."/><NewsPopUp _staysInScene="true"/></Rect>)";
    SceneObject& object = MakeObject(text);
    Ref<NewsPopUp> popup = object.GetComponent<NewsPopUp>();
    int order = 0;
    for (int time = 0; time < 2; ++time) {
        popup->OpenPop();
        Frames(1);
        EXPECT_TRUE(object.IsActive());
        // Each opening must lie at least 100 above the one before: if the first got 100, the
        // second needs 200 or more.
        EXPECT_GE(object.GetComponent<Canvas>()->SortingOrder(), order + 100);
        order = object.GetComponent<Canvas>()->SortingOrder();
        PressBack();
        // The next round opens the same popup, so the test cannot go on without it.
        ASSERT_TRUE(popup);
        EXPECT_FALSE(object.IsActive());
    }
}

} // namespace
