/*
 * Checks the text that is made from a mission's form and values, and the list of event items with
 * its order and changes of state. Values that cannot be converted lead to a message in the text
 * and not to an exception, so a faulty table can be read off the screen.
 */
#include "client/events/missions/EventMissionUtility.h"
#include "client/events/EventNetData.h"
#include "tests/app/FrameFixture.h"

namespace {

using EventMissionUtility::GetLanguage_Description;

class EventMissions : public FrameFixture {};

// Without texts a key is its own text, so what a mission says is seen by its form.
TEST_F(EventMissions, TellWhoeverWritesATableWhatIsWrong) {
    const std::string form = "{0}|{1}|{2}";
    EXPECT_EQ(GetLanguage_Description(MissionType::UseDen, "den {0}", {"5"}), "den 5");
    // The values change places for this type: {0} takes the second one.
    EXPECT_EQ(GetLanguage_Description(MissionType::ClearDailyMission, "{0} of {1}", {"3", "5"}), "5 of 3");
    // Again the second value comes first. Only the start is compared, which leaves open how the
    // costume part is worded.
    EXPECT_EQ(GetLanguage_Description(MissionType::RentCostume, "{0} {1}", {"Hair", "2"}).substr(0, 2), "2 ");
    EXPECT_EQ(GetLanguage_Description(MissionType::ChargeGold, form, {"5"}),
              "ChargeGold : 해당 타입의 컨버팅 코드가 작업되지 않았습니다.");
    const std::string wrong = " : 미션 컨버팅 실패함 테이블의 LanguageValueArray 확인해주세요";
    EXPECT_EQ(GetLanguage_Description(MissionType::PlayRidUvev, form, {"DanceBattle", "None"}), "PlayRidUvev" + wrong);
    const std::string misspelt = GetLanguage_Description(MissionType::ClearMission, form, {"Dayly", "3"});
    // Something more follows the message here, so only its beginning is compared.
    EXPECT_TRUE(misspelt.starts_with("ClearMission" + wrong + " ")) << misspelt;
}

TEST(EventItemsOrder, PutsWaitingRewardsFirst) {
    EventItems<Messages::EventMissionItem> items;
    using enum EventItemState;
    auto item = [](int index, EventItemState state) {
        Messages::EventMissionItem item;
        item.Index = index;
        item.State = state;
        return item;
    };
    // Cleared comes first, then NotCleared, then RewardReceived. The 9 is put in before the 2,
    // both Cleared, to show that equal states are ordered by index.
    items.Set(1, {item(4, RewardReceived), item(9, Cleared), item(1, NotCleared), item(2, Cleared)});
    std::vector<int> order;
    for (const auto& sorted : items.GetSortingList(1)) order.push_back(sorted.Index);
    EXPECT_EQ(order, (std::vector{2, 9, 1, 4}));
    // A set that was never given is an empty list and no error.
    EXPECT_TRUE(items.GetSortingList(2).empty());
    items.ChangeState(1, 7, Cleared); // nothing to change
    items.ChangeState(1, 9, RewardReceived);
    EXPECT_EQ(items.GetItem(1, 9)->State, RewardReceived);
}

} // namespace
