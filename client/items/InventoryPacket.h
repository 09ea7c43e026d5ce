#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Inventory.h"

class OwnObtainItemInfo;

// Using what the player owns. What a use brings is in the inventories, and shown, when the screens hear of it.
class InventoryPacket : public BasePacket {
public:
    InventoryPacket();

    // An item's record has the count that shall be used: item->ServerItemInfo() all of the stack.
    PendingRequest RequestUseBuffItem(const Messages::ItemInfo& itemInfo);
    PendingRequest RequestUseApRecoveryItem(const Messages::ItemInfo& itemInfo, RequestOptions options = {});
    PendingRequest RequestUseLevelResetItem(const Messages::ItemInfo& itemInfo);
    PendingRequest RequestUseVipPointItem(const Messages::ItemInfo& itemInfo);
    // A box to choose from needs the rewards' indices, and more than there are can't be opened: then nothing is sent.
    PendingRequest RequestUseEventBox(const OwnObtainItemInfo& box, int useCount,
                                      std::vector<int64_t> selectRewardIndexList = {});
    PendingRequest RequestCostumeDecoPieceCombine(const OwnObtainItemInfo& piece, int count); // decorations to make
    PendingRequest RequestMaterialCombine(const OwnObtainItemInfo& material, int combineQty);
    PendingRequest RequestUsePromotionTicketItem(int stageIndex); // nothing is sent when he has none that holds

private:
    void RecvUseBuffItem(const Messages::UseBuffItemRes& data);
    void RecvUseEventBox(Messages::UseEventBoxResult result, const Messages::UseEventBoxRes& data);
    void RecvUseApRecoveryItem(Messages::UseApRecoveryItemResult result, const Messages::UseApRecoveryItemRes& data);
    void RecvNTFChangedItemInfo(const Messages::ChangedItemInfoNtf& data);
    void RecvUseLevelResetItem(const Messages::UseLevelResetItemRes& data);
    void RecvCostumeDecoPieceCombine(const Messages::CostumeDecoPieceCombineRes& data);
    void RecvMaterialCombine(Messages::MaterialCombineResult result, const Messages::MaterialCombineRes& data);
    void RecvUsePromotionTicketItem(Messages::UsePromotionTicketResult result,
                                    const Messages::UsePromotionTicketRes& data);
    void RecvUseVipPointItem(Messages::UseVipPointItemResult result, const Messages::UseVipPointItemRes& data);
};
