// How players look and what they are called. What they wear is in Wardrobe.cpp.
#include "protocol/Avatar.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/ItemTables.h"
#include "engine/core/Text.h"
#include "protocol/Limits.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Profile.h"

using namespace Messages;

namespace {

// Letters and digits of any script pass, and marks too, as some scripts write vowels or accents as
// code points of their own. Spaces and punctuation don't. The test for empty is needed because
// all_of is true for no characters.
bool IsGoodNick(const std::string& nick) {
    auto isAllowed = [](char32_t c) {
        using enum Text::CharacterClass;
        const Text::CharacterClass kind = Text::ClassOf(c);
        return kind == Letter || kind == Digit || kind == NonSpacingMark;
    };
    return !nick.empty() && Text::Length(nick) <= Limits::Nickname &&
           std::ranges::all_of(Text::ToCodePoints(nick), isAllowed);
}

// "FFE0BD" passes; "ffe0bd" and "#FFE0BD" don't.
bool IsColor(const std::string& text) {
    return text.size() == 6 && text.find_first_not_of("0123456789ABCDEF") == text.npos;
}

bool IsTaken(Caller& caller, const std::string& nick) {
    const UserAccount* other = caller.World.FindByNick(nick);
    // His own nick doesn't count as taken.
    return other && other->UserSeq() != caller.UserSeq;
}

// One of the tickets for that, whichever the player has.
ItemInfo TakeTicket(Caller& caller, ItemGlobalFuncType use, Refusal noTicket) {
    Bag bag(caller);
    // The order of the table decides which ticket goes when he has several kinds.
    for (TableRow<ItemGlobalFunctionalCSVData> ticket : caller.Tables.Rows<ItemGlobalFunctionalCSVData>())
        if (ticket->ItemGlobalFuncType == use && bag.Count(ticket->ObtainType, ticket->Index) > 0)
            return bag.TakeOne(ticket->ObtainType, ticket->Index, noTicket);
    throw noTicket;
}

// The best of what he has got with it: the creation has shown him so.
void WearFirstClothes(Caller& caller) {
    using enum CostumeSlotType;
    GetPlayerDataRes& player = caller.Account().Player;
    for (CostumeSlotType slot : {Hair, Jacket, Pants, Shoes}) {
        TableRow<CostumeCSVData> best;
        for (const CostumeInfo& owned : player.OwnedCostumes) {
            auto costume = caller.Tables.Find<CostumeCSVData>(owned.CostumeId());
            // The first found is taken whatever its price, then only a dearer one replaces it: of
            // 0, 500 and 500 the second is worn. Ids that the table doesn't know are passed over.
            if (costume && costume->CostumeSlot == slot && (!best || costume->Price > best->Price)) best = costume;
        }
        // Added without looking at what is worn, so this must run once, on a new avatar. A slot
        // for which he owns nothing stays empty.
        if (best) player.CurrentEquips.Parts.push_back({.CostumeId = best->Index});
    }
}

// Keeps nothing for him: the nick can be gone by the time he uses it, so Create and ChangeNick
// test it again.
void CheckNick(Caller& caller, const AvatarCheckNickReq& request, AvatarCheckNickRes&) {
    Require(IsGoodNick(request.Nick), ResultCode::InvalidParameter);
    Require(!IsTaken(caller, request.Nick), CheckNickResult::Taken);
}

void Create(Caller& caller, const AvatarCreateReq& request, AvatarCreateRes&) {
    const GenderType gender = request.Gender;
    Require(gender == GenderType::M || gender == GenderType::F, ResultCode::InvalidParameter);
    Require(IsColor(request.SkinColor), ResultCode::InvalidParameter);
    // The gender is None until the first avatar is made, so a second one is refused.
    Require(caller.Account().Gender() == GenderType::None, CreateAvatarResult::HasAvatar);
    Require(IsGoodNick(request.Nick), CreateAvatarResult::BadNick);
    Require(!IsTaken(caller, request.Nick), CreateAvatarResult::NickTaken);
    caller.Account().Player.userInfo.Nick = request.Nick;
    Accounts::MakeAvatar(caller, gender, request.SkinColor);
    // Chooses among the owned costumes, so it has to follow MakeAvatar.
    WearFirstClothes(caller);
}

void CurrentInfo(Caller& caller, const AvatarCurrentEqipsReq&, AvatarCurrentEqipsRes& answer) {
    Require(caller.Account().Gender() != GenderType::None, CurrentAvatarResult::NoAvatar);
    answer.Gender = caller.Account().Player.avatarGender;
    answer.Avatar = caller.Account().Avatar();
}

void ChangeNick(Caller& caller, const AvatarChangeNickReq& request, AvatarChangeNickRes& answer) {
    std::string& nick = caller.Account().Player.userInfo.Nick;
    Require(IsGoodNick(request.New), ResultCode::InvalidParameter);
    // IsTaken lets his own nick pass, so without this line a change to the same one would cost a
    // ticket.
    Require(request.New != nick, ChangeNickResult::SameNick);
    Require(!IsTaken(caller, request.New), ChangeNickResult::NickTaken);
    // Comes after the tests, so that a refused nick costs nothing.
    answer.ItemInfo = TakeTicket(caller, ItemGlobalFuncType::Item_Self_Nickname, ChangeNickResult::NoTicket);
    answer.Nick = nick = request.New;
    caller.Announce(FaceChanged());
}

void ChangeSkinColor(Caller& caller, const AvatarChangeSkinColorReq& request, AvatarChangeSkinColorRes& answer) {
    Require(IsColor(request.SkinColor), ResultCode::InvalidParameter);
    answer.ItemInfo = TakeTicket(caller, ItemGlobalFuncType::Item_Self_Skin, ChangeSkinColorResult::NoTicket);
    answer.SkinColor = caller.Account().Player.skinColor = request.SkinColor;
}

const Answers answers(&CheckNick, &Create, &CurrentInfo, &ChangeNick, &ChangeSkinColor);

} // namespace
