/*
 * Tests the score board of a running dance, for single dancers and for teams. Begin builds a board
 * from the dancers that MakeDancers invents, and the tests then feed it scores. Two things are
 * checked: who leads, which the call returns at once, and the order of the rows on the screen,
 * which is read from their positions after some time has passed.
 */
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/modes/score/PlayerScoreUI.h"
#include "client/rooms/modes/score/RidUvevScoreUI.h"
#include "client/rooms/modes/score/TeamScoreUI.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/RectTransform.h"
#include "tests/app/FrameFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

using Dancers = RidUvevScoreUI::PlayerData;

class ScoreBoard : public FrameFixture {
protected:
    // One in each slot, the player first; users have the numbers 11, 12 …
    static Dancers MakeDancers(std::initializer_list<TeamColor> teams) {
        Dancers dancers;
        for (TeamColor team : teams) {
            Messages::RoomUserDancer dancer;
            // Count is taken before the dancer is put in, so the first one gets slot 1 and the
            // number 11.
            dancer.SlotIndex = static_cast<uint8_t>(dancers.Count() + 1);
            dancer.HasUserValue = true;
            dancer.UserInfo.UserSeq = 10 + dancer.SlotIndex;
            dancer.UserInfo.UserNick = "Dancer" + std::to_string(dancer.SlotIndex);
            dancer.UserSlotData.TeamColor = team;
            dancers[dancer.SlotIndex] = dancer;
        }
        return dancers;
    }
    void Begin(TeamFormationType formation, TeamSetting setting, const Dancers& dancers) {
        // The dancer in slot 1 becomes the player. This is set before the board is made, so that
        // the board finds it from the start.
        NetDataManager::PlayerData().UserSeq = 11;
        board = Instantiate(*ObjectTemplate::Load("InGame/ScoreBoard")).GetComponent<RidUvevScoreUI>();
        board->Initialize(formation, setting, dancers);
        board->EnableUI(true);
        Frames(1);
    }
    // Who stands where, from above.
    template <class Row> static std::vector<int64_t> Order(std::string_view group, int64_t (*nameOf)(const Row&)) {
        // Heights are sorted from the greatest down, which gives the rows from above. Two rows at
        // the very same height would become one entry, so read the order when the rows have come
        // to rest.
        std::map<float, int64_t, std::greater<>> rows;
        for (const auto& child : Scenes::Find(std::string("Scores/Group/") + std::string(group))->Children())
            if (Ref<Row> row = child->template GetComponent<Row>(); row->CurrentRank() > 0)
                rows[row->GetRect().AnchoredPosition().y] = nameOf(*row);
        std::vector<int64_t> order;
        for (auto [y, name] : rows) order.push_back(name);
        return order;
    }
    static std::vector<int64_t> Players() {
        return Order<PlayerScoreUI>("Players", [](const PlayerScoreUI& row) { return row.UserSeq(); });
    }
    static std::vector<int64_t> Teams() {
        // The colour is turned into a number so that Order can serve both kinds of rows. BLUE
        // comes out as 1 and RED as 2.
        return Order<TeamScoreUI>("Teams",
                                  [](const TeamScoreUI& row) { return static_cast<int64_t>(row.TeamColor()); });
    }

    Ref<RidUvevScoreUI> board;
};

// SetPrivateScore returns the slot of the leader, not the number of the user: 13 stands in slot 3.
// An unknown user gives -1. When slot 2 is removed, its 500 points no longer count, and slot 3
// leads with 500 against 100.
TEST_F(ScoreBoard, MovesWhoOvertakesAnotherOne) {
    Begin(TeamFormationType::NONE, TeamSetting::Private,
          MakeDancers({TeamColor::None, TeamColor::None, TeamColor::None}));
    EXPECT_THAT(Players(), ElementsAre(11, 12, 13));
    EXPECT_EQ(board->SetPrivateScore(13, 500), 3) << "he leads, in slot 3";
    // The rows are compared only after this pause, since they move to their new places.
    Pass(1);
    EXPECT_THAT(Players(), ElementsAre(13, 11, 12));
    EXPECT_EQ(board->SetPrivateScore(12, 500), 2) << "drawn level, the earlier slot comes first";
    Pass(1);
    EXPECT_THAT(Players(), ElementsAre(12, 13, 11));
    EXPECT_EQ(board->SetPrivateScore(99, 900), -1) << "nobody has that number";
    board->RemoveScoreUI(2);
    EXPECT_EQ(board->SetPrivateScore(11, 100), 3) << "who has gone doesn't lead any more";
    Pass(1);
    EXPECT_THAT(Players(), ElementsAre(13, 11));
}

// A team has the sum of its dancers. RED leads with 300 against 200 until the second blue dancer
// brings BLUE to 200 + 200 = 400. A colour that isn't in the dance gives None, even with the
// number of a real dancer.
TEST_F(ScoreBoard, RanksTeamsByWhatAllOfThemHave) {
    using enum TeamColor;
    Begin(TeamFormationType::TWO_TWO, TeamSetting::Team, MakeDancers({RED, BLUE, RED, BLUE}));
    EXPECT_THAT(Teams(), ElementsAre(2, 1)) << "in the order of their first dancers";
    EXPECT_EQ(board->SetTeamScore(RED, 11, 300), RED);
    EXPECT_EQ(board->SetTeamScore(BLUE, 12, 200), RED);
    EXPECT_EQ(board->SetTeamScore(BLUE, 14, 200), BLUE);
    Pass(1);
    EXPECT_THAT(Teams(), ElementsAre(1, 2));
    EXPECT_EQ(board->SetTeamScore(GREEN, 11, 900), None) << "there is no such team";
}

} // namespace
