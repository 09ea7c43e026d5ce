/*
 * Edits the two texts of one saved outfit and sends them to the server. Open takes a copy of the
 * stored outfit, the input handlers change only the working texts, and the confirm button is
 * enabled while those differ from the copy. Closing waits for a successful answer, or for a full
 * player update that already holds the new texts.
 */
#include "client/avatar/wardrobe/outfits/PopMyCoordiSetting.h"

#include "client/avatar/AvatarPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(PopMyCoordiSetting, _titleInputField, _contentsInputField, _titlePlaceholderText, _contentsPlaceholderText,
         _confirmBtn, OnInputField_Title, OnInputField_Contents, OnClickConfirm)

void PopMyCoordiSetting::Open(int slotIdx) {
    OpenPop();
    const MyCoordiInfo* saved = NetDataManager::MyCoordiNetData().GetMyCoordiInfo(slotIdx);
    // The slot may hold no outfit; then there is nothing to edit and the popup, already opened
    // above, closes again.
    if (!saved) return ClosePop();
    _myCoordiInfo = *saved;
    _title = saved->titleMsg;
    _contentsMsg = saved->contentsMsg;
    _titleInputField->SetCharacterLimit(Limits::OutfitTitle);
    _contentsInputField->SetCharacterLimit(Limits::OutfitMemo);
    _titlePlaceholderText->SetText(_title);
    _contentsPlaceholderText->SetText(_contentsMsg);
    UpdateUI();
}

void PopMyCoordiSetting::UpdateUI() {
    // Without notification, because the input handlers call this method themselves.
    _titleInputField->SetTextWithoutNotify(_title);
    _contentsInputField->SetTextWithoutNotify(_contentsMsg);
    _confirmBtn->SetInteractable(IsValidConfrim());
}

bool PopMyCoordiSetting::IsValidConfrim() const {
    return _title != _myCoordiInfo.titleMsg || _contentsMsg != _myCoordiInfo.contentsMsg;
}

// A field that is left empty keeps what is stored.
void PopMyCoordiSetting::OnInputField_Title(const std::string& text) {
    _title = text.empty() ? _myCoordiInfo.titleMsg : text;
    UpdateUI();
}

void PopMyCoordiSetting::OnInputField_Contents(const std::string& text) {
    _contentsMsg = text.empty() ? _myCoordiInfo.contentsMsg : text;
    UpdateUI();
}

void PopMyCoordiSetting::OnClickConfirm() {
    if (IsValidConfrim())
        PacketManager::GetPacketProc<AvatarPacket>().RequestMyCodyModify(_myCoordiInfo.slotIndex, _title, _contentsMsg);
}

// They are stored, though the answer was lost.
void PopMyCoordiSetting::OnPlayerChanged(const PlayerChanges& news) {
    const MyCoordiInfo* saved = NetDataManager::MyCoordiNetData().GetMyCoordiInfo(_myCoordiInfo.slotIndex);
    const bool isStored = saved && saved->titleMsg == _title && saved->contentsMsg == _contentsMsg;
    // IsValidConfrim compares with the copy from Open, not with the store. If "A" was changed to
    // "B", the popup closes once the store says "B" while the copy still says "A"; without an edit
    // it stays open.
    if (news.Everything && isStored && IsValidConfrim()) ClosePop();
}

// A failure leaves the popup open with the typed texts.
void PopMyCoordiSetting::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) ClosePop();
}
