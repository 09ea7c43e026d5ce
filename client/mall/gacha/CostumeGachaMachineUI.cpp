/*
 * Puts one machine on screen and reacts to its buttons. Show stores the machine and redraws art,
 * reward and progress from the table data and the player's state, so it has to run before any
 * click and again whenever that state changes. The click handlers use the stored machine to claim
 * the reward or to open one of the information popups.
 */
#include "client/mall/gacha/CostumeGachaMachineUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/CostumeGachaPacket.h"
#include "client/mall/gacha/CostumeGachaScriptableObject.h"
#include "client/mall/gacha/machine/PopCostumeGachaDetailInfo.h"
#include "client/mall/gacha/machine/PopCostumeGachaPreview.h"
#include "client/mall/gacha/machine/PopCostumeGachaProbability.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/ImageUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeGachaMachineUI, _stageImage, _costumeGachaBgImage, _costumeGachaTitleLogoImage, _titleText,
         _completeRewardItemSlot, _percentGaugeImage, _percentText, _completeIconObject, _completeHighlightObject,
         _completeRewardBtn, OnClickComplete, OnClickCostumeGachaInfo, OnClickCostumeGachaPreview,
         OnClickCostumeGachaProbability, OnClickProbInfo)

void CostumeGachaMachineUI::Show(const CostumeGachaUtility::MasterRow& machine) {
    _machine = machine;
    ShowArt();
    ShowCompleteReward();
    ShowProgress();
}

void CostumeGachaMachineUI::ShowArt() {
    const Shared<CostumeGachaScriptableObject> art = CostumeGachaUtility::GetResourceInfo(*_machine);
    // Art may be missing as a whole or only lack its logo. Either way each image still gets a
    // value, null if need be, so that nothing from the machine shown before is passed on again.
    const Shared<Sprite> logo = art ? art->GetSprite_Logo() : nullptr;
    ImageUtility::ShowSprite(_stageImage, art ? art->GetSprite_Stage() : nullptr);
    // The picture depends on the player's gender, as do the rewards below.
    ImageUtility::ShowSprite(_costumeGachaBgImage,
                             art ? art->GetSprite_Master(NetDataManager::PlayerData().Gender) : nullptr);
    ImageUtility::ShowSprite(_costumeGachaTitleLogoImage, logo);
    // Emptied when there is a logo, or the title of an earlier machine would remain beside it.
    _titleText->SetText(logo ? "" : _machine->Title());
}

// Of several it is the last one.
void CostumeGachaMachineUI::ShowCompleteReward() {
    // Cleared first, so that a machine without a usable reward shows an empty slot and not the
    // reward of the previous one.
    _completeRewardItemSlot->SetItemData_Empty();
    for (const auto& row : CostumeGachaUtility::GetCostumeGachaCompleteRewardList(
             _machine->MasterIndex, NetDataManager::PlayerData().Gender)) {
        const ObtainItemInfo reward(row->ObtainType, row->ObtainId, row->Qty, row->PeriodMin);
        // A row whose item is unknown is passed over, which leaves an earlier usable row in the
        // slot.
        if (reward.TableData()) _completeRewardItemSlot->SetItemData(reward, /*useOptionIconBtn=*/true);
    }
}

void CostumeGachaMachineUI::ShowProgress() {
    const CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
    const bool isComplete = store.IsCostumeGachaComplete(_machine->MasterIndex);
    const bool canComplete = store.CanCostumeGachaComplete(_machine);
    int own = 0, all = 0;
    // Fills own and all as well, but only the percentage is shown. The gauge takes a fraction, so
    // 45 becomes 0.45.
    const int percent = CostumeGachaUtility::GetCostumeGachaPercent(_machine->MasterIndex, own, all);
    _percentGaugeImage->SetValue(static_cast<float>(percent) * 0.01f);
    _percentText->SetText(Format("{0}%", percent));
    // Three states result: still collecting shows a disabled button, everything owned shows an
    // enabled and highlighted one, and a claimed reward shows the icon in place of the button. The
    // last two exclude each other, because canComplete is false once the reward is claimed.
    _completeIconObject->SetActive(isComplete);
    _completeRewardBtn->GetObject().SetActive(!isComplete);
    _completeRewardBtn->SetInteractable(canComplete);
    _completeHighlightObject->SetActive(canComplete);
}

// ---- What one can do with it, but for drawing

void CostumeGachaMachineUI::OnClickComplete() {
    // Asks the store again, since the button shows the state of the last Show. The request is only
    // sent here, and the view changes with the next Show.
    const CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
    // Tested before the opening time, so that closing doesn't cost the player a reward he has
    // earned. If there is nothing to claim, a closed machine is reported as closed, even when its
    // reward was claimed long ago.
    if (store.CanCostumeGachaComplete(_machine)) // also when the machine has closed
        PacketManager::GetPacketProc<CostumeGachaPacket>().RequestCompleteReward(_machine->MasterIndex);
    else if (!store.IsOpenCostumeGacha(_machine))
        MessageBoxUtility::MessageBoxConfirm(
            LanguageUtility::GetDescriptionFormat("costumegacha_trade_fail1_msg", _machine->Title()));
    else
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(
            store.IsCostumeGachaComplete(_machine->MasterIndex) ? "msg_snack_costumegacha_reward_fail2"
                                                                : "msg_snack_costumegacha_reward_fail1"));
}

// Works for any popup with a static CreatePopup and an Open that takes the master index. If the
// popup can't be created, the tap does nothing.
template <class Popup> static void OpenFor(const CostumeGachaUtility::MasterRow& machine) {
    if (Ref<Popup> popup = Popup::CreatePopup()) popup->Open(machine->MasterIndex);
}
void CostumeGachaMachineUI::OnClickCostumeGachaInfo() { OpenFor<PopCostumeGachaDetailInfo>(_machine); }
void CostumeGachaMachineUI::OnClickCostumeGachaPreview() { OpenFor<PopCostumeGachaPreview>(_machine); }
void CostumeGachaMachineUI::OnClickCostumeGachaProbability() { OpenFor<PopCostumeGachaProbability>(_machine); }
void CostumeGachaMachineUI::OnClickProbInfo() { ObtainProbUtility::OpenCostumeGacha(_machine->MasterIndex); }
