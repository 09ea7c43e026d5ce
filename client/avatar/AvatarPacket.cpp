/*
 * Sends the player's requests about the avatar, its clothes, decorations and saved outfits, and
 * carries the answers into the data that NetDataManager shares with the screens. A request only
 * builds its message and returns a PendingRequest; the player's data changes in the matching
 * handler, so a refused change leaves it as it was. Handlers with a result parameter sort out the
 * refusals themselves, while those with only data apply it at once. What is stored comes from the
 * answer, not from what was asked for.
 */
#include "client/avatar/AvatarPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarCreateNetData.h"
#include "client/avatar/CostumeDecoUtility.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/EquipAvatarInfo.h"
#include "client/avatar/wardrobe/MyCoordiNetData.h"
#include "client/base/CommonUtility.h"
#include "client/community/CoupleCostumeInventoryInfo.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using CostumeUtility::CostumeType;
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

static PlayerInfo& Player() { return NetDataManager::PlayerData(); }

// No message number is given with a handler, so Receive() has to tell them apart by their
// parameter types. A new handler must be added to this list to be registered.
AvatarPacket::AvatarPacket() : BasePacket(MAJOR::Avatar) {
    Receive(&AvatarPacket::RecvAvatarCheckNick, &AvatarPacket::RecvAvatarCreate, &AvatarPacket::RecvGetCurretAvatar,
            &AvatarPacket::RecvChangeNick, &AvatarPacket::RecvChangeSkinColor, &AvatarPacket::RecvCostumeWear,
            &AvatarPacket::RecvEquipCoupleCostume, &AvatarPacket::RecvEquipCostumeDeco,
            &AvatarPacket::RecvRemoveCostumeDeco, &AvatarPacket::RecvMyCodyAdd, &AvatarPacket::RecvMyCodyModify,
            &AvatarPacket::RecvMyCodyRemove, &AvatarPacket::RecvMyCodyWear, &AvatarPacket::RecvMyCodyChangeCostume);
}

// ---- A new avatar

PendingRequest AvatarPacket::RequestAvatarCheckNick(const std::string& nickname) {
    // A free name is no promise: the creation can still be answered with NickTaken, which
    // RecvAvatarCreate() handles.
    return RequestPacket(AvatarCheckNickReq{.Nick = nickname}, WhileTyping);
}

// The screen says when the name is taken: meanwhile the player may have typed another one.
void AvatarPacket::RecvAvatarCheckNick(CheckNickResult result, const AvatarCheckNickRes&) {
    // Free and Taken are both ordinary answers. Any other result is reported and leaves
    // overlapResult alone, so that it may still hold the answer for an earlier name.
    if (result != CheckNickResult::Free && result != CheckNickResult::Taken)
        return NetworkUtility::RecvPacketResultError(AVATAR_MINOR::CheckNick, result);
    NetDataManager::AvatarCreateNetData().overlapResult = static_cast<uint8_t>(result);
}

PendingRequest AvatarPacket::RequestAvatarCreate(const std::string& nickname, GenderType genderType,
                                                 const std::string& skinColor) {
    return RequestPacket(AvatarCreateReq{.Nick = nickname, .Gender = genderType, .SkinColor = skinColor});
}

// The creation goes on by itself: with another name, or with the avatar that there is already.
void AvatarPacket::RecvAvatarCreate(CreateAvatarResult result, const AvatarCreateRes&) {
    using enum CreateAvatarResult;
    // Stored before the result is examined, so that failures can be read from createResult too.
    NetDataManager::AvatarCreateNetData().createResult = static_cast<uint8_t>(result);
    // The two faults of a name are told in a snack message, Success and HasAvatar pass in silence,
    // and the rest is reported as an error.
    if (result == NickTaken)
        SnackMessageUtility::SetSnackMessage(GetDescription("character_creation_creation_pop_name_guide_03"));
    else if (result == BadNick)
        SnackMessageUtility::SetSnackMessage(GetDescription("inputfield_error_name"));
    else if (result != Success && result != HasAvatar)
        NetworkUtility::RecvPacketResultError(AVATAR_MINOR::Create, result);
}

PendingRequest AvatarPacket::RequestGetCurretAvatar(int64_t seq) {
    return RequestPacket(AvatarCurrentEqipsReq{.UserSeq = seq}, {.useLoading = false});
}

void AvatarPacket::RecvGetCurretAvatar(CurrentAvatarResult result, const AvatarCurrentEqipsRes&) {
    using enum CurrentAvatarResult; // the login asks whether there is one
    // NoAvatar is therefore no error. Nothing is stored here, even on success.
    if (result != Success && result != NoAvatar)
        NetworkUtility::RecvPacketResultError(AVATAR_MINOR::CurrentInfo, result);
}

// ---- With a ticket

PendingRequest AvatarPacket::RequestChangeNick(const std::string& nickName) {
    // Like RequestMyCodyModify() this asks for keepsScreens; both change only texts, not what the
    // avatar wears.
    return RequestChange(AvatarChangeNickReq{.New = nickName}, {.keepsScreens = true});
}

void AvatarPacket::RecvChangeNick(ChangeNickResult result, const AvatarChangeNickRes& data) {
    switch (result) {
    case ChangeNickResult::Success:
        Player().NickName = data.Nick;
        // A change of name uses up a ticket, so the answer brings the item record along with the
        // name.
        Player().UpdateItemInventoryInfo(data.ItemInfo);
        SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_item_use_success_Item_Self_Nickname"));
        break;
    // The player's present name and one that is taken get the same text.
    case ChangeNickResult::SameNick:
    case ChangeNickResult::NickTaken:
        MessageBoxUtility::MessageBoxConfirm(GetDescription("pop_nick_change_error_overlap"));
        break;
    case ChangeNickResult::NoTicket: MessageBoxUtility::MessageBoxConfirm(GetDescription("item_need_ticket")); break;
    default: NetworkUtility::RecvPacketResultError(AVATAR_MINOR::ChangeNick, result);
    }
}

PendingRequest AvatarPacket::RequestChangeSkinColor(const std::string& skinColor) {
    return RequestChange(AvatarChangeSkinColorReq{.SkinColor = skinColor});
}

void AvatarPacket::RecvChangeSkinColor(ChangeSkinColorResult result, const AvatarChangeSkinColorRes& data) {
    switch (result) {
    case ChangeSkinColorResult::Success:
        // The colour travels as text in both directions and becomes a Color only here.
        Player().EquipAvatar.SkinColor = CommonUtility::StringToColor(data.SkinColor);
        Player().UpdateItemInventoryInfo(data.ItemInfo);
        SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_item_use_success_Item_Self_Skin"));
        break;
    case ChangeSkinColorResult::NoTicket: MessageBoxUtility::MessageBoxConfirm("스킨 변경권 없음"); break;
    default: NetworkUtility::RecvPacketResultError(AVATAR_MINOR::ChangeSkinColor, result);
    }
}

// ---- Clothes

PendingRequest AvatarPacket::RequestCostumeWear(const EquipAvatarInfo& equipAvatarInfo) {
    AvatarCostumeWearReq request;
    for (const CostumeTypeIndexPair& worn : equipAvatarInfo.GetEquipAllCostumeList()) {
        // What the player does not own is left out without a message. If parts 10 and 11 and
        // motion 20 are worn and 11 is not in the inventory, the request carries part 10 and
        // motion 20.
        if (!Player().CostumeInventoryInfo().Contains(worn.typeIndex())) continue;
        // The message has a single field for the motion, while parts are gathered in a list. With
        // no owned motion the field keeps its initial value.
        if (worn.costumeType == CostumeType::Motion)
            request.EquipInfo.Motion = worn.typeIndex();
        else
            request.EquipInfo.Parts.push_back({.CostumeId = worn.typeIndex()});
    }
    return RequestChange(request);
}

// Only adds to what is worn, so callers first take off what has to go.
static void Wear(const std::vector<CostumeSimple>& parts) {
    for (const CostumeSimple& costume : parts) Player().EquipAvatar.EquipCostume(costume);
}

void AvatarPacket::RecvCostumeWear(const AvatarCostumeWearRes& data) {
    // The answer is the whole outfit. Without this, a part that it no longer lists could stay on.
    Player().EquipAvatar.RemoveAllCostume();
    Wear(data.EquipInfo.Parts);
    Player().EquipAvatar.EquipCostume(data.EquipInfo.Motion);
}

PendingRequest AvatarPacket::RequestEquipCoupleCostume(const EquipCoupleAvatarInfo& equipAvatarInfo) {
    CoupleEquipCostumeReq request{.Hash = NetDataManager::CoupleStoreHash()};
    // As with the player's own clothes, costumes that are missing from the inventory drop out. If
    // none is left, the request still goes out, with an empty list.
    for (int64_t costume : equipAvatarInfo.EquipParts())
        if (Player().CoupleCostumeInventoryInfo().Contains(costume))
            request.EquipInfo.Parts.push_back({.CostumeId = costume});
    return RequestChange(request);
}

void AvatarPacket::RecvEquipCoupleCostume(CoupleCostumeResult result, const CoupleEquipCostumeRes& data) {
    // Any result but Success leaves the worn couple clothes as they are; CoupleParted shows its
    // notice as well.
    if (result == CoupleCostumeResult::CoupleParted) CoupleStoreUtility::ShowCoupleParted();
    if (result != CoupleCostumeResult::Success) return;
    // EquipCostume() is called once for each listed part, so the former set has to be cleared
    // before the loop.
    Player().EquipCoupleAvatar.Clear();
    for (const CostumeSimple& costume : data.EquipStatus.Parts)
        Player().EquipCoupleAvatar.EquipCostume(costume.CostumeId);
}

// ---- Decorations

PendingRequest AvatarPacket::RequestEquipCostumeDeco(int64_t ownCostumeIndex, int64_t ownCostumeDecoIndex) {
    // The empty braces leave the first element of the request at its defaults; the costume and its
    // decoration go into the second.
    return RequestChange(AvatarCostumeDecoEquipReq{{}, {.CostumeId = ownCostumeIndex, .DecoId = ownCostumeDecoIndex}});
}

void AvatarPacket::RecvEquipCostumeDeco(ResultCode result, const AvatarCostumeDecoEquipRes& data) {
    // Listed refusals have a text of their own, and the two kinds of expiry share one. A result
    // outside the list is left to ShowRefusal(). Nothing of the player's data is touched in either
    // case.
    if (result != ResultCode::Success)
        return NetworkUtility::ShowRefusal(
            AVATAR_MINOR::EquipCostumeDeco, result,
            {{ResultCode::CostumeDecoCostumeNotExistDecoSlot, "costumegacha_error_deco_equip_msg_1"},
             {ResultCode::CostumeDecoDiffDecoType, "costumegacha_error_deco_equip_msg_2"},
             {ResultCode::CostumeNotFound, "costumegacha_error_deco_equip_msg_3"},
             {ResultCode::ExpiredCostume, "costumegacha_error_deco_equip_msg_4"},
             {ResultCode::InventoryItemExpired, "costumegacha_error_deco_equip_msg_4"},
             {ResultCode::CostumeDecoExistSameDecoEquipCostume, "costumegacha_error_deco_equip_msg_5"},
             {ResultCode::InventoryItemNotFound, "costumegacha_error_deco_equip_msg_6"},
             {ResultCode::CostumeDecoNotEnoughCost, "costumegacha_error_deco_equip_msg_7"}});
    // Fitting a decoration has a cost and uses an inventory item, so money, costume and items are
    // all refreshed.
    Player().UpdateMonetaryInfo(data.RefreshMonetaryInfo);
    Player().UpdateCostumeInventory(data.RefreshCostumeInfo);
    Player().UpdateItemInventoryInfo(data.RefreshItemInfo);
    // Called without arguments, it has to find the new decoration in the player's data, so it
    // comes after the inventory updates. RecvRemoveCostumeDeco() keeps the same order.
    Player().EquipAvatar.UpdateMyCostumeDeco();
    // A decoration without a table row has no name to show: the message is skipped, but the
    // fitting holds.
    if (auto deco = CostumeDecoUtility::GetItemCostumeDecoTableData(data.RefreshCostumeInfo.DecoId()))
        SnackMessageUtility::SetSnackMessage(GetDescriptionFormat("msg_snack_deco_equip_success", deco->ItemName()));
}

PendingRequest AvatarPacket::RequestRemoveCostumeDeco(int64_t ownCostumeIndex, int64_t ownCostumeDecoIndex) {
    return RequestChange(AvatarCostumeDecoRemoveReq{{}, {.CostumeId = ownCostumeIndex, .DecoId = ownCostumeDecoIndex}});
}

void AvatarPacket::RecvRemoveCostumeDeco(ResultCode result, const AvatarCostumeDecoRemoveRes& data) {
    if (result != ResultCode::Success)
        return NetworkUtility::ShowRefusal(AVATAR_MINOR::RemoveCostumeDeco, result,
                                           {{ResultCode::CostumeNotFound, "costumegacha_error_deco_delete_msg_1"},
                                            {ResultCode::ExpiredCostume, "costumegacha_error_deco_delete_msg_2"}});
    // Only the costume record is refreshed here; money and items stay as they are, unlike after
    // fitting.
    Player().UpdateCostumeInventory(data.RefreshCostumeInfo);
    Player().EquipAvatar.UpdateMyCostumeDeco();
    SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_deco_delete_success"));
}

// ---- Saved outfits

static std::vector<int64_t> CostumesOf(const AvatarPacket::PartsList& parts) {
    std::vector<int64_t> costumes;
    // Entries are dereferenced as they come, so the list must hold no null. Order and duplicates
    // are kept, and an empty list gives an empty result.
    for (const Shared<EquipCostumeInfo>& worn : parts) costumes.push_back(worn->costumeIndex);
    return costumes;
}

PendingRequest AvatarPacket::RequestMyCodyAdd(int slotIndex, const std::string& title, const std::string& msg,
                                              const PartsList& partsList) {
    // The parts go out as given, with no look into the inventory, unlike in RequestCostumeWear().
    return RequestChange(
        MyCodyAddReq{.CodyCostumes = CostumesOf(partsList), .Slot = slotIndex, .Title = title, .Memo = msg});
}

void AvatarPacket::RecvMyCodyAdd(const MyCodyAddRes& data) {
    // Slot, texts and costumes are those of the answer, so the local list matches what was saved.
    NetDataManager::MyCoordiNetData().AddMyCoordiInfo({data.Slot, data.Title, data.Memo, data.CodyCostumes});
}

PendingRequest AvatarPacket::RequestMyCodyModify(int slotIndex, const std::string& title, const std::string& contents) {
    return RequestChange(MyCodyModifyReq{.Slot = slotIndex, .Title = title, .Memo = contents}, {.keepsScreens = true});
}

void AvatarPacket::RecvMyCodyModify(const MyCodyModifyRes& data) {
    MyCoordiInfo* outfit = NetDataManager::MyCoordiNetData().GetMyCoordiInfo(data.Slot);
    // An answer for a slot that has no outfit here is dropped. Otherwise only the two texts
    // change; the clothes have a request of their own, RequestMyCodyChangeCostume().
    if (!outfit) return;
    outfit->titleMsg = data.Title;
    outfit->contentsMsg = data.Memo;
}

PendingRequest AvatarPacket::RequestMyCodyRemove(int slotIndex) {
    return RequestChange(MyCodyRemoveReq{.Slot = slotIndex});
}

void AvatarPacket::RecvMyCodyRemove(const MyCodyRemoveRes& data) {
    // The outfit stays in the local list until this answer, which also names the slot to remove.
    NetDataManager::MyCoordiNetData().RemoveMyCoordiInfo(data.Slot);
}

PendingRequest AvatarPacket::RequestMyCodyWear(int slotIndex) {
    // The slot is enough, since the clothes to put on come back in the answer.
    return RequestChange(MyCodyWearReq{.Slot = slotIndex});
}

void AvatarPacket::RecvMyCodyWear(const MyCodyWearRes& data) { // outfits have no motion: the worn one stays
    // Wear() does not take anything off by itself, so the parts of the former outfit go first.
    // RecvCostumeWear() can clear everything instead, because its answer brings a motion too.
    Player().EquipAvatar.RemoveCostumeType(CostumeType::Parts);
    Wear(data.WearInfo.Parts);
}

PendingRequest AvatarPacket::RequestMyCodyChangeCostume(int slotIndex, const PartsList& partsList) {
    // Sends the full new list of parts, not the differences. Title and memo are not part of the
    // message.
    return RequestChange(MyCodyChangeCostumeReq{.CodyCostumes = CostumesOf(partsList), .Slot = slotIndex});
}

void AvatarPacket::RecvMyCodyChangeCostume(const MyCodyChangeCostumeRes& data) {
    // Replaces the parts of the saved outfit as a whole and keeps its texts; an unknown slot is
    // passed over. What the player wears at the moment does not change.
    if (MyCoordiInfo* outfit = NetDataManager::MyCoordiNetData().GetMyCoordiInfo(data.Slot))
        outfit->registPartsList = data.CodyCostumes;
}
