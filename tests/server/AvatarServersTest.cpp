/*
 * Tests how a player gets an avatar and later changes its name and skin. Each test signs somebody
 * in, sends requests in his name and compares the result numbers, where 0 is success. The order of
 * the requests counts, since an avatar can be made once and each change uses up a ticket.
 */
#include "protocol/Avatar.h"
#include "server/Bag.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;

class AvatarServers : public ServersFixture {
protected:
    int Create(int64_t user, const std::string& nick, GenderType gender = GenderType::M,
               const std::string& skin = "F3CFB3") {
        return Send(user, AvatarCreateReq{.Nick = nick, .Gender = gender, .SkinColor = skin});
    }
};

TEST_F(AvatarServers, ANewPlayerMakesHisAvatarOnce) {
    const int64_t user = SignIn("somebody");
    const AvatarCurrentEqipsReq whoAmI{.UserSeq = user};
    EXPECT_EQ(Send(user, whoAmI), ResultNumber(CurrentAvatarResult::NoAvatar));
    EXPECT_EQ(Send(user, AvatarCheckNickReq{.Nick = "Mina"}), ResultNumber(CheckNickResult::Taken));
    EXPECT_EQ(Create(user, "Mina"), ResultNumber(CreateAvatarResult::NickTaken));
    // Refused are an empty nick, one with a space, one with a punctuation mark and one of 11
    // letters.
    for (const char* bad : {"", "two words", "wow!", "elevenchars"})
        EXPECT_EQ(Create(user, bad), ResultNumber(CreateAvatarResult::BadNick)) << bad;
    EXPECT_EQ(Create(user, "Nova", GenderType::P), ResultNumber(ResultCode::InvalidParameter));
    EXPECT_EQ(Create(user, "Nova", GenderType::M, "'; --"), ResultNumber(ResultCode::InvalidParameter));
    // Succeeds only because none of the refused tries left an avatar behind; otherwise this would
    // already answer HasAvatar, as the next line does.
    EXPECT_EQ(Create(user, "Nova"), 0);
    EXPECT_EQ(Create(user, "Nova2"), ResultNumber(CreateAvatarResult::HasAvatar));
    const auto avatar = Ask<AvatarCurrentEqipsRes>(user, whoAmI);
    EXPECT_EQ(avatar.Gender, GenderType::M);
    EXPECT_EQ(avatar.Avatar.AvatarEquips.Parts.size(), 4u) << "he is dressed";
}

TEST_F(AvatarServers, ANewNameAndANewSkinTakeATicketEach) {
    const int64_t user = SignIn("Newcomer");
    // Whatever a new account is given, he must own no ticket here.
    Act(user, [](Caller& caller) { caller.Account().Player.OwnedItems.clear(); });
    EXPECT_EQ(Send(user, AvatarChangeNickReq{.New = "Nova"}), ResultNumber(ChangeNickResult::NoTicket));
    EXPECT_EQ(Send(user, AvatarChangeSkinColorReq{.SkinColor = "112233"}),
              ResultNumber(ChangeSkinColorResult::NoTicket));
    const int64_t veteran = SignIn("Veteran");
    EXPECT_EQ(Send(veteran, AvatarChangeNickReq{.New = "Mina"}), ResultNumber(ChangeNickResult::NickTaken));
    const auto answer = Ask<AvatarChangeNickRes>(veteran, AvatarChangeNickReq{.New = "Nova"});
    EXPECT_EQ(answer.Nick, "Nova");
    // Comparing two answers shows that one change costs one ticket, without knowing how many the
    // veteran had at first.
    const auto next = Ask<AvatarChangeNickRes>(veteran, AvatarChangeNickReq{.New = "Nova2"});
    EXPECT_EQ(next.ItemInfo.ItemQty, answer.ItemInfo.ItemQty - 1);
    EXPECT_EQ(Ask<AvatarChangeSkinColorRes>(veteran, AvatarChangeSkinColorReq{.SkinColor = "112233"}).SkinColor,
              "112233");
}
