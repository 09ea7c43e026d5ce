#include "client/login/account/AccountWithDrawPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/login/account/LoginUtility.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"

DESCRIBE(AccountWithDrawPopUp, _inputField, _confirmButton, OnValueChangedText, OnClickConfirm)

void AccountWithDrawPopUp::OpenPop() {
    PopUpBase::OpenPop();
    OnValueChangedText();
}

void AccountWithDrawPopUp::OnValueChangedText() {
    _confirmButton->SetInteractable(_inputField->Text() == LanguageUtility::GetDescription("msg_text_resignation_3"));
}

void AccountWithDrawPopUp::OnClickConfirm() {
    PacketManager::GetPacketProc<PlayerPacket>().RequestUnregisterUserReserve();
}

// A refusal leaves everything as it is; the player has been told.
void AccountWithDrawPopUp::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result)) return;
    LoginUtility::ForgetAccount();
    OffLineDataManager::Instance().Clear();
    SceneLoader::SceneLoad(SceneType::Title);
    ClosePop();
}

// The servers may have done it all the same. Signing in anew, he is asked whether he wants to keep his account.
void AccountWithDrawPopUp::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    if (SceneLoader::LeadAway(SceneType::Title))
        MessageBoxUtility::MessageBoxConfirm(NetworkUtility::DescribeLoss(header, errorMsg));
}
