/*
 * Turns a post from the server into the plain values that a list cell or a popup draws. The board
 * decides whose name is shown and who counts as the owner.
 */
#include "client/community/board/PromotionMacBoardScrollItemInfo.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/board/MacBoardTagUtility.h"
#include "client/fam/FamJoinNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

using MacBoardTagUtility::GetTag;

static std::string AuthorOf(const Messages::BbsDoc& document, BbsType board) {
    if (board == BbsType::Fam) return document.Author.Fam.FamInfo.FamName;
    // Only the shown name is replaced: UserInfo keeps the author, whom a secret message needs as
    // its addressee.
    if (board == BbsType::Secret) return LanguageUtility::GetDescription("character_nickname_secrect");
    return document.Author.User.UserNick;
}

static bool IsOwn(const Messages::BbsDoc& document, BbsType board) {
    const FamJoinNetData& own = NetDataManager::FamJoinNetData();
    if (board == BbsType::Fam) return own.IsMaster() && own.Fam.FamSeq == document.Author.Fam.FamInfo.FamSeq;
    return document.Author.User.UserSeq == NetDataManager::PlayerData().UserSeq;
}

// Members are set in the order of their declaration, so BbsType must stay declared before Name and
// IsMe, which read it. Inside the initializers BbsType is the member, while ::BbsType is the enum.
PromotionMacBoardScrollItemInfo::PromotionMacBoardScrollItemInfo(const Messages::BbsDoc& document)
    : BbsType(static_cast<::BbsType>(document.Type)),
      DocType(static_cast<DocumentType>(document.DocType)),
      DocSeq(document.Seq),
      LikeCount(document.Like),
      UserInfo(document.Author.User),
      Name(AuthorOf(document, BbsType)),
      FamLevel(document.Author.Fam.Lev),
      FamSeq(document.Author.Fam.FamInfo.FamSeq),
      IsMe(IsOwn(document, BbsType)),
      AgeTag(GetTag(MacBoardTagType::Age, document.Content.Value1)),
      HobbyTag(GetTag(MacBoardTagType::Hobby, document.Content.Value2)),
      InterestTag(GetTag(MacBoardTagType::Interest, document.Content.Value3)),
      Msg(document.Content.Msg) {}
