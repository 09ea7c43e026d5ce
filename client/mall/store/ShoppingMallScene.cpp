/*
 * Prepares the costume mall and greets the player with pop-ups about his grade. Prepare sends the
 * mall's enter request first and then lets the wardrobe scene prepare; Greet fills the queue of
 * pop-ups and plays it. RecvSavePointGet stands apart and shows the points that a purchase has
 * brought.
 */
#include "client/mall/store/ShoppingMallScene.h"

#include "client/items/ObtainTableUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/grade/PopShoppingMallGradeChange.h"
#include "client/mall/grade/PopShoppingMallNextGrade.h"
#include "client/mall/store/PopCostumeBuyResult.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/tutorial/TutorialNetData.h"

DESCRIBE(ShoppingMallScene)

Task<> ShoppingMallScene::Prepare() {
    co_await PacketManager::GetPacketProc<ShoppingMallPacket>()
        .RequestEnterCostumeShop(); // without it he sees the rest
    co_await WardrobeScene::Prepare();
}

Task<> ShoppingMallScene::Greet() {
    // A newcomer who is still in his first tutorial gets no pop-ups.
    if (!NetDataManager::Tutorial().IsComplete_NewPlayer()) co_return;
    CheckAddSequencePopUpGroup();
    co_await StartSequencePopUp();
}

template <class T> static Ref<IPopUp> OpenNew() {
    Ref<T> popup = T::CreatePopup();
    if (popup) popup->Open();
    return popup;
}

void ShoppingMallScene::CheckAddSequencePopUpGroup() {
    // Emptied first, so that a second greeting doesn't queue the same pop-ups twice.
    RemoveAllSequencePopUp();
    const ShoppingMallInfoNetData& mall = NetDataManager::ShoppingMallInfoNetData();
    if (mall.CheckChangedGradePop()) AddSequencePopUp({this, &OpenNew<PopShoppingMallGradeChange>});
    if (mall.CheckGradeExpireTimeNextGradePop()) AddSequencePopUp({this, &OpenNew<PopShoppingMallNextGrade>});
}

void ShoppingMallScene::RecvSavePointGet(const std::vector<Messages::GiftItemInfo>& savePointList) {
    int point = 0;
    bool hasPoints = false;
    for (const Messages::GiftItemInfo& gift : savePointList) {
        auto row = ObtainTableUtility::GetObtainItemTableData(gift.ObtainType, gift.ItemId).As<MonetaryPointCSVData>();
        if (!row || gift.ItemQty < 1) continue;
        // Set for points of any type: 50 of another type still open the pop-up, with 0 shopping
        // points, while a list without point rows opens nothing.
        hasPoints = true;
        if (row->PointType == MonetaryPointType::ShoppingPoint) point = gift.ItemQty;
    }
    if (!hasPoints) return;
    if (Ref<PopCostumeBuyResult> popup = PopCostumeBuyResult::CreatePopup()) popup->Open(/*fashionPoint=*/0, point);
}
