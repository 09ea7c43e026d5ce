/*
 * Spreads the servers' answer about the player over PlayerInfo and the stores of the other
 * features. Read() clears the player first and then fills him in an order that matters: the gender
 * is read before the avatar that takes it over, and couple and fam before the chats that depend on
 * them. ReadOptions() can also be called alone, when only the options are at hand.
 */
#include "client/player/PlayerDataReader.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/wardrobe/MyCoordiNetData.h"
#include "client/community/mail/MailBoxNetData.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CostumeTables.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamNoticeNetData.h"
#include "client/items/UserInventory.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/mall/CartNetData.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/tutorial/TutorialNetData.h"

using namespace Messages;

static void ReadPublicFace(PlayerInfo& player, const GetPlayerDataRes& data) {
    player.UserSeq = data.userInfo.UserSeq;
    player.NickName = data.userInfo.Nick;
    player.Comment = data.userInfo.Comment;
    player.Gender = AvatarUtility::ConvertGenderToSharedGender(data.avatarGender);
    // What the servers report here is the present state and not a gain, so IsLevelUp is left
    // alone.
    player.SetLevel(data.userInfo.Level, data.userInfo.LevelExp, /*checkLevelUp=*/false);
    const bool isFirstRead = player.DancerGrade == 0; // a later one may find a rise whose answer got lost
    player.UpdateMyDancerGrade(data.userInfo.DancerGrade, /*checkPreDancerGrade=*/!isFirstRead);
    player.ProfileInfo = data.userInfo.ProfileInfo;
    player.Vip = data.userInfo.Vip;
    player.RewardPossibleVips = data.RewardPossibleVips;
    player.TrainingInfoList = data.TrainingInfo;
}

static void ReadCouple(PlayerInfo& player, const GetPlayerDataRes& data) {
    if (data.HasCoupleData) {
        // SetCoupleInfo takes the man first and the woman second. The partner fills the place of
        // his or her gender, and the other is passed without a value.
        std::optional<UserCoupleInfo> partner = data.OtherUserInfo, unknown;
        bool isMale = partner->UserInfo.AvatarGender == GenderType::M;
        player.Couple.SetCoupleInfo(data.CoupleInfo, isMale ? partner : unknown, isMale ? unknown : partner);
    }
    for (int64_t costume : data.CoupleInfo.Equips) player.EquipCoupleAvatar.EquipCostume(costume);
}

static void ReadBag(PlayerInfo& player, const GetPlayerDataRes& data) {
    player.SetDen(data.den);
    player.SetRuby(data.ruby);
    player.ItemInventoryInfo().SetValue(MonetaryPointType::CostumeGacha_Point, data.GachaPoint);
    player.ItemInventoryInfo().SetValue(MonetaryPointType::StarCoin, data.StarCoin);
    player.UpdateCostumeInventory(data.OwnedCostumes);
    player.UpdateItemInventoryInfo(data.OwnedItems);
}

static void ReadCampaigns(PlayerInfo& player, const GetPlayerDataRes& data) {
    player.ShowDancerStageId = data.StageIndex;
    player.LordOfStarData = data.LordOfStarData;
    NetDataManager::StarAcademyNetData().StageInfo.UpdateStageInfo(data.StarAcademyData);
    NetDataManager::DancerGradePromotionNetData().SetPromotionData(data.PromotionInfo);
    NetDataManager::Tutorial().SetData(data.TutorialInfo);
}

static void ReadWardrobe(PlayerInfo& player, const GetPlayerDataRes& data) {
    // Replaces the whole avatar, so Gender and HasPlayersSkin have to be set after it. The gender
    // was stored by ReadPublicFace(), which must therefore run earlier.
    player.EquipAvatar = EquipAvatarInfo(AvatarInfo{data.skinColor, data.CurrentEquips});
    player.EquipAvatar.Gender = player.Gender;
    player.EquipAvatar.HasPlayersSkin = true;
    std::vector<MyCoordiInfo>& outfits = NetDataManager::MyCoordiNetData().myCoordiInfoList;
    // The outfits are appended below, so without this a second reading would list them twice.
    outfits.clear();
    for (const AvatarCodyInfo& outfit : data.AvatarCodyInfos)
        outfits.push_back({outfit.Slot, outfit.Title, outfit.Memo, outfit.parts});
    // A reference to the store's own list, so the erasing below works on the store and not on a
    // copy.
    std::vector<int64_t>& cart = NetDataManager::CartNetData().costumeList = data.CostumeCarts;
    // Costumes that this client's table doesn't have are dropped from the cart.
    std::erase_if(cart, [](int64_t costume) { return !CSVDataManager::COSTUME.Find(costume); });
    NetDataManager::ShoppingMallInfoNetData().SetGradeInfo(data.ShoppingMallGradeInfo);
    NetDataManager::CostumeGachaNetData().SetData(data.CostumeGachaInfo);
}

static void ReadFamAndMail(PlayerInfo& player, const GetPlayerDataRes& data) {
    NetDataManager::FamJoinNetData().SetFamInfo(data.FamInfo);
    NetDataManager::FamNoticeNetData().UpdateNotice(data.FamNotice);
    // Touches just the categories that the answer names; the others keep their red dot as it was.
    for (const MailCategoryUnreadInfo& info : data.MailUnreadInfos)
        NetDataManager::MailNetData().SetNotice_MoreUnread(info.Category, info.HasUnread);
}

// Of a couple or a fam whose end he hasn't heard of, since the answer got lost.
static void CloseOldChats(const PlayerInfo& player) {
    // Asks the Couple and Fam of the player, so it has to run after both were read. Called
    // earlier, it would go by the state that Clear() left and could remove rooms that are still in
    // use.
    ChatNetData& chats = NetDataManager::ChatNetData();
    if (!player.Couple.IsCouple()) chats.RemoveChatRoom(chats.CoupleChatRoomSeq(), /*isSendRemoveEvent=*/true);
    if (!player.Fam.IsJoined) chats.RemoveChatRoom(chats.FamChatRoomSeq(), /*isSendRemoveEvent=*/true);
}

void PlayerDataReader::Read(const GetPlayerDataRes& data) {
    PlayerInfo& player = NetDataManager::PlayerData();
    // Taken before Clear() and put back after it, so that ReadPublicFace() can tell a rise. If the
    // same player was known with grade 3 and the answer says 4, the rise is announced. For another
    // player it is 0, which counts as a first reading, and nothing is announced.
    const int knownGrade = player.UserSeq == data.userInfo.UserSeq ? player.DancerGrade : 0;
    player.Clear();
    player.DancerGrade = knownGrade;
    ReadPublicFace(player, data);
    for (const UserBlock& block : data.UserBlocks) player.AddBlockUser(block);
    // Clear() has set this to 0, and the time at which the condition is full is reckoned with it.
    player.ApUpdateFrequencySec = data.ApUpdateFrequencySec;
    PlayerConditionUtility::SetCondition(data.ap, data.ApRemainSec);
    ReadBag(player, data);
    ReadWardrobe(player, data);
    ReadFamAndMail(player, data);
    ReadCouple(player, data);
    CloseOldChats(player);
    ReadOptions(data.Option);
    ReadCampaigns(player, data);
}

void PlayerDataReader::ReadOptions(const PlayerOptions& options) {
    using enum SharedDefine_Option::GameReceiveOptionType;
    // The options are copied into the store and own refers to that copy, so the corrections below
    // reach the store while the answer stays as it came.
    PlayerOptions& own = NetDataManager::PlayerOption() = options;
    for (auto* from : {&own.ChatInvite, &own.Mail})
        if (*from == None) *from = All; // who never chose gets everything
    // A language without support leaves the game's present one in use, though the stored options
    // keep the value that was sent.
    LanguageType language = options.Language;
    if (LanguageUtility::IsSupportLanguageType(language)) // in any other the game would have no texts
        OptionDataManager::Instance().SetLanguageType(language);
}
