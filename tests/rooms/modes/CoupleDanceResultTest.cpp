/*
 * Checks what the result panel of a couple dance says and offers, depending on both dancers'
 * couples, the partner's gender and how often they were in step. A table lists the cases. For each
 * one the shared player and room data are written anew, the same panel is filled again, and its
 * text, button and visible parts are compared.
 */
#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/couple/CoupleDanceResultUI.h"
#include "client/rooms/modes/result/RidUvevResultUI.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// After a couple dance only a man and a woman who are free, and were in step often enough, can become a couple.
TEST(CoupleDanceResult, OffersAProposalToWhomItCanBeMade) {
    Player player;
    player.Do("signed in");
    constexpr int Slot = 2, Partner = 1002;
    // The panel is looked for among inactive objects too, as it may be switched off in a fresh
    // popup.
    auto panel = RidUvevResultUI::CreatePopup()->GetComponentInChildren<CoupleDanceResultUI>(/*withInactive=*/true);
    const Ref<SceneObject> words = panel->GetObject().Find("Partners/Over");
    // Asks for the part's own switch, whatever its parents are. The hearts can so be checked even
    // where the whole proposal is hidden.
    auto isShown = [&](std::string_view part) { return words->Find(part)->IsActiveSelf(); };

    // One row of the table: first the state of the two dancers, then what the panel must show for
    // it.
    struct Case {
        bool isPartnerThere;
        int64_t myCouple, partnersCouple; // 0: none
        int synchroPerfectCount;
        std::string text; // its key
        bool canAsk, showsRequest, showsCount;
        GenderType partnersGender = GenderType::M;
    };
    // The pairs with 4 and 5 mark the limit. Two free dancers can become a couple from 5 times on,
    // and for those who are a couple already the text disappears at 5. The last row differs from
    // the others by the partner's gender, and there even 9 times aren't enough.
    for (const Case& c : {
             Case{false, 7, 0, 9, "couple_request_des2", false, true, false},
             Case{false, 0, 0, 9, "couple_request_des4", false, true, false},
             Case{true, 7, 7, 4, "couple_request_des3", false, false, false},
             Case{true, 7, 7, 5, "", false, false, false},
             Case{true, 7, 8, 9, "couple_request_des2", false, true, true},
             Case{true, 7, 0, 9, "couple_request_des2", false, true, true},
             Case{true, 0, 8, 9, "couple_request_des2", false, true, true},
             Case{true, 0, 0, 4, "couple_request_des1", false, true, true},
             Case{true, 0, 0, 5, "couple_request_des1", true, true, true},
             Case{true, 0, 0, 9, "couple_request_des5", false, true, true, GenderType::F},
         }) {
        SCOPED_TRACE(testing::Message() << c.text << ", " << c.myCouple << " and " << c.partnersCouple << ", "
                                        << c.synchroPerfectCount << " times");
        // The player data outlives a case, so the couple of the row before must go first.
        CoupleInfo& couple = NetDataManager::PlayerData().Couple;
        couple.Clear();
        Messages::CoupleInfo mine;
        mine.CoupleSeq = c.myCouple;
        Messages::UserCoupleInfo mate;
        // Equal couple numbers make the dance partner, 1002, the player's mate; otherwise it is
        // somebody else, 1003. Two zeros are equal as well, but then the next line sets no couple.
        mate.UserInfo.UserSeq = c.myCouple == c.partnersCouple ? Partner : Partner + 1;
        if (c.myCouple) couple.SetCoupleInfo(mine, mate, mate);
        Messages::RoomUserDancer dancer{.SlotIndex = Slot, .HasUserValue = c.isPartnerThere};
        dancer.UserInfo.UserSeq = Partner;
        dancer.UserInfo.UserNick = "Jun";
        dancer.UserInfo.AvatarGender = c.partnersGender;
        dancer.CoupleInfo.CoupleSeq = c.partnersCouple;
        // The panel is given only slot and number, so the partner's data must lie in this slot
        // before it is filled.
        NetDataManager::GameRoomNetData().PlaySlotData[Slot] = dancer;

        panel->SetCoupleDanceResultUI(Slot, Partner, c.synchroPerfectCount, /*teamRank=*/1);
        EXPECT_EQ(words->Find("Words/Text")->GetComponent<TextLabel>()->Text(),
                  c.text.empty() ? "" : LanguageUtility::GetDescriptionFormat(c.text, dancer.UserInfo.UserNick));
        // An empty key in the table means that the text is empty and its box hidden.
        EXPECT_EQ(isShown("Words"), !c.text.empty());
        EXPECT_EQ(words->Find("Proposal/Propose")->GetComponent<Button>()->IsInteractable(), c.canAsk);
        EXPECT_EQ(isShown("Proposal/Hearts"), c.canAsk);
        EXPECT_EQ(isShown("Proposal"), c.showsRequest);
        EXPECT_EQ(isShown("Synchro"), c.showsCount);
    }
}
