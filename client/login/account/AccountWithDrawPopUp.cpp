#include "client/login/account/AccountWithDrawPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"
#include "client/storage/local/OffLineDataManager.h"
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
    OffLineDataManager::Instance().Clear();
    SceneLoader::SceneLoad(SceneType::Title);
    ClosePop();
}

void AccountWithDrawPopUp::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
}
