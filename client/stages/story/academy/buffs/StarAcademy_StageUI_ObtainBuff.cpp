/*
 * Runs the choice of a buff: it shows the offer, lets the player pay for another one and sends
 * what he selected. The offer is read from StageInfo each time it is shown, while the count of
 * refreshes is kept here and picks the price. Refreshing and choosing share _request, so neither
 * can start while the other waits for its answer.
 */
#include "client/stages/story/academy/buffs/StarAcademy_StageUI_ObtainBuff.h"

#include "client/items/MonetaryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/StoreProductUtility.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/academy/buffs/StarAcademy_StageUI_BuffItem.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "engine/ui/Button.h"

DESCRIBE(StarAcademy_StageUI_ObtainBuff, _instantiateObtainBuffItem, _buffDescText, _refreshButton,
         _refreshMonetaryTypeImage, _refreshValueText, _refreshValueUIGroup, OnClickRefresh, OnClickSelectComplete)

using namespace StarAcademyUtility;

static const StarAcademy_StageInfo& StageInfo() { return NetDataManager::StarAcademyNetData().StageInfo; }
static PveWaitingPacket& Waiting() { return PacketManager::GetPacketProc<PveWaitingPacket>(); }

void StarAcademy_StageUI_ObtainBuff::Open(int currSelectStageIndex, int refreshCount) {
    _currSelectStageIndex = currSelectStageIndex;
    _refreshCount = refreshCount;
    // Shows or hides the whole object, depending on whether there is an offer.
    ShowOffer();
    ShowRefreshPrice();
}

void StarAcademy_StageUI_ObtainBuff::Close() { GetObject().SetActive(false); }

// The servers may offer what the table doesn't have; without anything else there is no choice.
void StarAcademy_StageUI_ObtainBuff::ShowOffer() {
    const std::vector<BuffRows> offered = GetBuffList(StageInfo().RandomBuffIndexList());
    GetObject().SetActive(!offered.empty());
    if (offered.empty()) return;
    auto items = _obtainBuffItemList.Take(_instantiateObtainBuffItem, offered.size());
    for (size_t i = 0; i < offered.size(); ++i)
        items[i]->SetData(offered[i], {this, &StarAcademy_StageUI_ObtainBuff::OnSelectBuff});
    // Selects the first buff at once, so the player can confirm without touching an item and no
    // selection from an earlier offer remains.
    OnSelectBuff(*items.front());
}

void StarAcademy_StageUI_ObtainBuff::OnSelectBuff(const StarAcademy_StageUI_BuffItem& selected) {
    _currSelectBuffIndex = selected.BuffIndex();
    for (const auto& item : _obtainBuffItemList.Taken()) item->SetSelectUI(&*item == &selected);
    _buffDescText->SetText(GetBuffDescription(GetBuff(_currSelectBuffIndex)));
}

void StarAcademy_StageUI_ObtainBuff::ShowRefreshPrice() {
    auto price = GetBuffResetPriceTable(_currSelectStageIndex, _refreshCount);
    // No row for this count means that no further refresh is to be had: the button is blocked and
    // the price hidden.
    _refreshButton->SetInteractable(bool(price));
    _refreshValueUIGroup->SetActive(bool(price));
    if (!price) return;
    _refreshMonetaryTypeImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(price->MonetaryType));
    _refreshValueText->SetText(FormatValue(price->Value).ToString("n0"));
}

void StarAcademy_StageUI_ObtainBuff::OnClickRefresh() {
    auto price = GetBuffResetPriceTable(_currSelectStageIndex, _refreshCount);
    // The price is looked up again for the current count, and a touch during a request is dropped
    // rather than queued.
    if (_request.IsRunning() || !price) return;
    if (StoreProductUtility::CheckBuyPrice(price->MonetaryType, price->Value)) _request = StartTask(Refresh());
}

Task<> StarAcademy_StageUI_ObtainBuff::Refresh() {
    // On failure the offer, the count and the price stay as they are. The event-adjusted id is
    // sent, not the stored one.
    if (!co_await Waiting().RequestRefreshStarAcademyStageRandomBuff(StageInfo().LastRoundIndex()).Succeeds())
        co_return;
    // Has to come before ShowRefreshPrice: after the first refresh the count goes from 0 to 1, and
    // the price shown is that of the second.
    ++_refreshCount;
    ShowOffer();
    ShowRefreshPrice();
}

void StarAcademy_StageUI_ObtainBuff::OnClickSelectComplete() {
    if (!_request.IsRunning()) _request = StartTask(SelectComplete());
}

Task<> StarAcademy_StageUI_ObtainBuff::SelectComplete() {
    // Stays open when the request fails, so the player can confirm again.
    if (co_await Waiting().RequestChooseStarAcademyStageRandomBuff(_currSelectBuffIndex).Succeeds()) Close();
}
