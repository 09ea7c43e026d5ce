/*
 * Decides whether an item can be used now, and carries out its use. Use branches by the kind of
 * item, and functional items branch once more by what their row says they do. A branch ends in a
 * request to the servers, in a popup that takes over, in a short message or in nothing. Use
 * doesn't ask IsUsable itself, so that is up to whoever calls it. The count of the stack isn't
 * lowered here.
 */
#include "client/items/bag/ItemUseUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/wardrobe/PopChangeAvatarSkin.h"
#include "client/avatar/wardrobe/decorations/PopCostumeDecoPiece.h"
#include "client/fam/FamUtility.h"
#include "client/items/InventoryPacket.h"
#include "client/items/InventoryUtility.h"
#include "client/items/bag/PopChangeNickName.h"
#include "client/items/boxes/PopEventBoxSelect.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/combine/PopCombineGlobalMaterial.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using MessageBoxUtility::AskConfirmCancel;
using SnackMessageUtility::SetSnackMessage;

using Item = Shared<OwnObtainItemInfo>;

static InventoryPacket& Service() { return PacketManager::GetPacketProc<InventoryPacket>(); }

// Changes a copy: the record names the stack by kind, id and key, but its quantity is how many to
// use, not how many are owned.
static Messages::ItemInfo RecordOf(const Item& item, int count) {
    Messages::ItemInfo record = item->ServerItemInfo();
    record.ItemQty = count;
    return record;
}

// The stack is taken by value because the coroutine may wait for an answer; its own copy of the
// pointer keeps the stack alive until then.
static Task<> AddCondition(Item item, int points, int count) {
    const int condition = NetDataManager::PlayerData().Ap, full = PlayerConditionUtility::MAX_CONDITION_VALUE;
    if (condition >= full) co_return SetSnackMessage(GetDescription("pop_item_condition_max"));
    // Asks only if some of the points would be lost. If the full value were 100, then 70 and one
    // item of 30 points would fit exactly, while 80 and the same item would make 110 and bring up
    // the question. The product is computed in 64 bits, since a large count could overflow an int.
    bool isWasted = condition + int64_t{points} * count > full;
    if (isWasted && co_await AskConfirmCancel(GetDescription("pop_item_condition_excess")) != MessageBoxAnswer::Confirm)
        co_return;
    // The answer isn't awaited, so the task ends once the request is made.
    Service().RequestUseApRecoveryItem(RecordOf(item, count));
}

// At level 1 there is nothing to reset, so the player is told so before being asked and no item is
// spent.
static Task<> ResetLevel(Item item, int count) {
    if (NetDataManager::PlayerData().Level <= 1)
        co_return SetSnackMessage(GetDescription("item_pop_Level_Initialization_needless"));
    std::string question = GetDescription("item_pop_Level_Initialization_notice");
    if (co_await AskConfirmCancel(question, BtnStringType::Change_Cancel) == MessageBoxAnswer::Confirm)
        Service().RequestUseLevelResetItem(RecordOf(item, count));
}

// The only use here that waits for the servers, because its message must appear only after
// success. Three items of 50 points report 150.
static Task<> AddVipPoints(Item item, int points, int count) {
    if (co_await Service().RequestUseVipPointItem(RecordOf(item, count)).Succeeds())
        SetSnackMessage(GetDescriptionFormat("msg_snack_item_use_success_Item_VIP_Point", int64_t{points} * count));
}

// The item must have its row, which is read at once; IsUsable is false for an item without one.
// Types not listed do nothing.
static Task<> UseFunctional(Item item, int count) {
    const auto row = item->GetTableData<ItemGlobalFunctionalCSVData>();
    switch (row->ItemGlobalFuncType) {
        using enum ItemGlobalFuncType;
    case Condition_Add: co_return co_await AddCondition(item, row->Value, count);
    case Item_Level_Initialization: co_return co_await ResetLevel(item, count);
    case Item_VIP_Point: co_return co_await AddVipPoints(item, row->Value, count);
    case Item_Self_Nickname:
        if (Ref<PopChangeNickName> popup = PopChangeNickName::CreatePop()) popup->OpenPop();
        co_return;
    case Item_Self_Skin:
        if (Ref<PopChangeAvatarSkin> popup = PopChangeAvatarSkin::CreatePop()) popup->Open();
        co_return;
    default: co_return;
    }
}

// The running buffs are compared by BuffId, not by item, so the question also comes up if another
// item gave the same buff.
static Task<> UseBuff(Item item) {
    const int64_t buffId = item->GetTableData<ItemGlobalBuffCSVData>()->BuffId;
    const std::vector<BuffInfoData> active = NetDataManager::BuffNetData().ActiveBuffInfoList();
    bool isActive =
        std::ranges::any_of(active, [buffId](const BuffInfoData& buff) { return buff.TableData->BuffId == buffId; });
    if (isActive && co_await AskConfirmCancel(GetDescription("pop_item_buff_use_notice")) != MessageBoxAnswer::Confirm)
        co_return;
    Service().RequestUseBuffItem(item->ServerItemInfo());
}

// A Select box can't be requested straight away, as the player has to choose first; its popup gets
// the stack without the count. Other boxes are requested with the count.
static void UseBox(const Item& item, int count) {
    if (item->GetTableData<ItemEventBoxCSVData>()->EventBoxType != ItemEventBoxType::Select)
        Service().RequestUseEventBox(*item, count);
    else if (Ref<PopEventBoxSelect> popup = PopEventBoxSelect::CreatePopup())
        popup->Open(item);
}

// Everything must hold at once: the row allows immediate use, the stack hasn't expired and, for an
// item of the fam's storage, the player has the permission to use it. An item without a row counts
// as None and is refused.
bool ItemUseUtility::IsUsable(const OwnObtainItemInfo& item) {
    bool isOfFam = InventoryUtility::GetItemInventoryType(item.obtainType, item.itemId) == ItemInventoryType::Fam;
    const ItemUseType useType = item.BaseTableData ? item.BaseTableData->UseType : ItemUseType::None;
    return (useType == ItemUseType::Immediately || useType == ItemUseType::Immediately_One) && item.CheckExpireTime() &&
           (!isOfFam || FamUtility::CheckPermission(FamUtility::ManagementType::FamStorageUseItem));
}

// Lists each kind instead of using a default, so that a compiler's check of enum switches can
// point out a new one. Branches that may ask the player are awaited, so Use isn't finished before
// they are; those that open a popup finish at once.
Task<> ItemUseUtility::Use(Item item, int count) {
    switch (item->obtainType) {
        using enum ObtainType;
    case Item_Global_Functional: co_return co_await UseFunctional(item, count);
    case Item_Global_Buff: co_return co_await UseBuff(item);
    case Item_ShoppingMall_Functional:
        PacketManager::GetPacketProc<ShoppingMallPacket>().RequestUseMembership(*item);
        co_return;
    case Item_Event_Box:
    case Item_Fam_Event_Box: co_return UseBox(item, count);
    case Item_Costume_DecoPiece:
        if (Ref<PopCostumeDecoPiece> popup = PopCostumeDecoPiece::CreatePopup()) popup->Open(item);
        co_return;
    case Item_Global_Material:
        if (Ref<PopCombineGlobalMaterial> popup = PopCombineGlobalMaterial::CreatePopup()) popup->Open(item);
        co_return;
    case None: // what is used elsewhere, or by being owned
    case Monetary_Money:
    case Monetary_Point:
    case Costume:
    case Item_ShoppingMall_Coupon:
    case Item_Couple_Functional:
    case Item_Costume_Deco:
    case Item_ShowPuzzle_Functional:
    case Item_ShoppingMall_Ticket:
    case Item_UserProfileFrame:
    case Item_Collection_Material:
    case Couple_Costume:
    case Item_GameRoom_Skin:
    case Dummy_Point: co_return;
    }
}
