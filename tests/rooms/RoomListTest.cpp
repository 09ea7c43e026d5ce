/*
 * Tests how the list of rooms in the hall follows the room data. Each test first changes the
 * shared RoomListNetData and then loads the list, or hands it the notice that a server would send.
 * What the list shows is read back from TableData, as room ids from the top.
 */
#include "client/net/NetDataManager.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/hall/RoomListScrollController.h"
#include "engine/ui/ScrollView.h"
#include "tests/engine/WidgetTest.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

class RoomListTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        // Add gives its rooms this same category, so the filter fits all of them.
        Rooms().FilterGameCategoryList = {GameCategory::DanceBattle};
        Make("<Include template='Hall/RoomList' name='RoomList'/>");
        list = Get<RoomListScrollController>("RoomList/List");
    }
    static RoomListNetData& Rooms() { return NetDataManager::RoomListNetData(); }
    static void Add(int id, ChannelRoomState state = ChannelRoomState::Waiting) {
        Messages::RoomSimpleInfo room{.RoomId = id, .ChannelRoomState = state};
        room.SettingsInfo.Category = GameCategory::DanceBattle;
        Rooms().AddRoomInfo(room);
    }
    // The notice carries no room, only its header and the result 0. The room data must therefore
    // be changed before this is called.
    void Hear(PacketHeader notice) { list->PacketResultCallback(notice, 0); }

    Ref<RoomListScrollController> list;
};

// Loading puts the waiting rooms first, by id, and the full room 3 last. Room 5 is then added at
// the end, though sorting would put it before 7, and a removal leaves the rest in place.
TEST_F(RoomListTest, KeepsTheOrderOfWhatIsSeenWhileRoomsComeAndGo) {
    Add(12);
    Add(3, ChannelRoomState::Full);
    Add(7);
    list->LoadData(/*isSorting=*/true, /*scrollInit=*/true);
    EXPECT_THAT(list->TableData(), ElementsAre(7, 12, 3));
    Add(5);
    Hear(CHANNEL_MINOR::NTFCreateGameRoom);
    EXPECT_THAT(list->TableData(), ElementsAre(7, 12, 3, 5));
    Rooms().RemoveRoomInfo(12);
    Hear(CHANNEL_MINOR::NTFGameRoomRemoved);
    EXPECT_THAT(list->TableData(), ElementsAre(7, 3, 5));
}

// The notice comes while the finger is down, so the removed room 1 stays in the table through five
// frames. It goes within two frames after the finger is lifted.
TEST_F(RoomListTest, RestsWhileAFingerIsDown) {
    Add(1);
    Add(2);
    list->LoadData(/*isSorting=*/true, /*scrollInit=*/true);
    Touch(Kind::TouchDown, {640, 360});
    Rooms().RemoveRoomInfo(1);
    Hear(CHANNEL_MINOR::NTFGameRoomRemoved);
    Frames(5);
    EXPECT_THAT(list->TableData(), ElementsAre(1, 2));
    Touch(Kind::TouchUp, {640, 360});
    Frames(2);
    EXPECT_THAT(list->TableData(), ElementsAre(2));
}

// A long list would otherwise be sorted anew by every move near its ends.
TEST_F(RoomListTest, IsReadAnewOnlyWhenItIsPulledOverAnEnd) {
    // Being full, room 1 is sorted behind the 299 waiting ones. Its place tells whether the list
    // was read anew: it is still last after the short drag near the lower end, and first after the
    // pull over the upper one.
    Add(1, ChannelRoomState::Full);
    for (int id = 2; id <= 300; ++id) Add(id);
    list->LoadData(/*isSorting=*/true, /*scrollInit=*/true);
    ScrollView& view = Get<ScrollView>("RoomList/List");
    view.SetVerticalNormalizedPosition(0.0008f);
    Frames(1);
    Drag({640, 360}, {0, -40});
    EXPECT_EQ(list->TableData().back(), 1);
    view.SetVerticalNormalizedPosition(1);
    Frames(1);
    Drag({640, 360}, {0, -200});
    EXPECT_EQ(list->TableData().front(), 1);
}

TEST_F(RoomListTest, UnfoldsARoomIntoSight) {
    for (int id = 1; id <= 20; ++id) Add(id);
    list->LoadData(/*isSorting=*/true, /*scrollInit=*/true);
    Frames(1);
    list->UnfoldRoom(7); // its row is the last one that is seen
    Frames(30);
    const RectTransform& row = At("RoomList/List").GetRect();
    const float height = row.Size().y;
    // Six rows lie above room 7, which makes 4 + 624 + 312 = 940. The list has to be scrolled just
    // so far that this edge meets the lower edge of the view.
    const float bottom = 4 + 6 * 104 + 312; // of the row, from the top of the list on
    EXPECT_NEAR(-At("RoomList/List/Content").GetRect().AnchoredPosition().y, height - bottom, 0.5f);
    list->SelectRoomInfo(-1);
    EXPECT_EQ(list->SelectRoomID(), -1);
}

} // namespace
