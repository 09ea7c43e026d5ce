/*
 * Sells a restart of the current stage. The price row is looked up from the stage and the number
 * of resets already made, and the popup shows it together with the resets that remain. A click
 * starts a task that asks for confirmation, checks the player's means, sends the reset and then
 * the entry request, and at last runs the caller's action and closes the popup.
 */
#include "client/stages/story/academy/map/StarAcademy_ResetPopUp.h"

#include "client/items/MonetaryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/StoreProductUtility.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(StarAcademy_ResetPopUp, _msgText, _resetButton, _resetMonetaryTypeImage, _resetValueText, _resetCountText,
         _resetValueUIGroup, OnClickReset)

using namespace StarAcademyUtility;

static const StarAcademy_StageInfo& StageInfo() { return NetDataManager::StarAcademyNetData().StageInfo; }
// Gives an empty row when the table has no price for the next reset; callers test it before
// reading the price.
static TableRow<StarAcademyResetPriceCSVData> NextPrice() {
    return GetStageResetPriceTable(StageInfo().CurrStageIndex(), StageInfo().ResetStageRetry());
}

Ref<StarAcademy_ResetPopUp> StarAcademy_ResetPopUp::CreatePopup() {
    return CreateFrom<StarAcademy_ResetPopUp>("Popup/StarAcademy/StarAcademyResetPopUp");
}

void StarAcademy_ResetPopUp::Show(Action<void()> resetAction) {
    _resetAction = std::move(resetAction);
    OpenPop();
    _msgText->SetText(LanguageUtility::GetDescription("staracademy_des_stage_reset_0"));
    ShowPrice();
}

void StarAcademy_ResetPopUp::ShowPrice() {
    const auto price = NextPrice();
    // Without a price row the button is dead and the price group hidden, so the icon and text may
    // keep old values.
    _resetButton->SetInteractable(bool(price));
    _resetValueUIGroup->SetActive(bool(price));
    if (price) {
        _resetMonetaryTypeImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(price->MonetaryType));
        _resetValueText->SetText(FormatValue(price->Value).ToString("n0"));
    }
    StageRow stage = GetStageTable(StageInfo().CurrStageIndex());
    const int count = stage ? static_cast<int>(stage->StageResetPriceIndexArray.size()) : 0;
    // One price entry stands for one reset: with 3 entries and 1 reset made, 2 are left. The floor
    // of 0 covers a missing stage row or more resets than entries.
    _resetCountText->SetText(LanguageUtility::GetDescriptionFormat("staracaedmy_reset_count_des",
                                                                   std::max(count - StageInfo().ResetStageRetry(), 0)));
}

void StarAcademy_ResetPopUp::OnClickReset() {
    // The task runs on while the question is open, so further clicks cannot start a second
    // purchase.
    if (!_resetting.IsRunning()) _resetting = StartTask(ResetStarAcademy());
}

Task<> StarAcademy_ResetPopUp::ResetStarAcademy() {
    const auto price = NextPrice();
    if (!price) co_return;
    std::string question = LanguageUtility::GetDescriptionFormat("staracademy_des_stage_reset_1", price->Value);
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return;
    if (!StoreProductUtility::CheckBuyPrice(price->MonetaryType, price->Value)) co_return;
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    if (!co_await waiting.RequestResetStarAcademyStage(StageInfo().CurrStageIndex()).Succeeds()) co_return;
    // The reset has already gone through, so a failure here is not allowed to stop the action that
    // redraws the stage.
    co_await waiting.RequestEnterStarAcademy().Succeeds(); // what the stars have brought is taken now
    _resetAction();
    ClosePop();
}
