/*
 * Lets the player edit his ready-made chat lines on a working copy inside the shared
 * MacroChatData. OpenPopup renews that copy and then makes one ChatMacroEditItem for each macro.
 * The items write text into it directly, while motions go through the popup, which remembers the
 * line whose motion list is open. Only OnClickConfirm takes the copy over and saves it.
 */
#include "client/social/minichat/PopChatMacroEdit.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/MotionUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chat/MacroChatData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/CommonInputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

using LanguageUtility::GetDescription;

DESCRIBE(ChatMacroEditItem, _macroInputField, _placeHolderText, _itemSlotUI, _motionDescriptionText, OnEndEditMacroText,
         OnClickMotion)
DESCRIBE(ChatMacroHaveMotionItem, _itemSlotUI, _motionNameText, OnClickHaveMotion)
DESCRIBE(ChatMacroHaveMotionRow)
DESCRIBE(ChatMacroHaveMotionList)
DESCRIBE(PopChatMacroEdit, _macroEditItem, _macroEditItemParent, _haveMotionGroupObject, _haveMotionEmptyObject,
         _haveMotionList, OnClickConfirm, OnClickMotionClear)

static MacroChatData& Macros() { return OffLineDataManager::MacroChatData; }

// --- A line ---

void ChatMacroEditItem::SetMacroEditUI(int macroIndex) {
    _macroChatIndex = macroIndex;
    // The result is dereferenced unchecked, so macroIndex must be one that the macro list holds;
    // OpenPopup takes it from that very list.
    const MacroChatData::MacroData& macro = *Macros().GetMacroChatInfo(macroIndex);
    _macroInputField->SetCharacterLimit(Limits::ChatLine);
    // Filling the field by code must not count as an edit by the player, hence without
    // notification.
    _macroInputField->SetTextWithoutNotify(macro.TempMacroText);
    _placeHolderText->SetText(macro.DefaultMacroText);
    SetMotionUI();
}

// Reads the motion from the working copy, so it can be called again after each change. An index
// without a row in the motion table, or a motion without a costume, gives an empty slot and the
// text for no motion.
void ChatMacroEditItem::SetMotionUI() {
    TableRow<MotionCSVData> motion =
        MotionUtility::GetMotionTableData(Macros().GetMacroChatInfo(_macroChatIndex)->TempMotionIndex);
    _itemSlotUI->SetItemData(motion ? motion->CostumeTableData : TableRow<CostumeCSVData>());
    _motionDescriptionText->SetText(motion && motion->CostumeTableData ? motion->CostumeTableData->ItemName()
                                                                       : GetDescription("chat_macro_motion_none"));
}

// What others may not read gives way to the line that the game came with.
void ChatMacroEditItem::OnEndEditMacroText(const std::string& msg) {
    using Filter = StringFilterUtility::FilterType;
    std::string text;
    // The filter puts its result into text. On a refusal that is overwritten by the default line,
    // so the field and the working copy get the same text in either case.
    if (!StringFilterUtility::IsValidString(Filter::Chat, msg, text, {.useErrorMsg = true, .disableReplaceText = true}))
        text = Macros().GetMacroChatInfo(_macroChatIndex)->DefaultMacroText;
    _macroInputField->SetTextWithoutNotify(text);
    Macros().ChangeMacroChatData(_macroChatIndex, text);
}

// The index goes along because the motion list is shared by all lines, and the popup has to know
// which one asked.
void ChatMacroEditItem::OnClickMotion() { GetComponentInParent<PopChatMacroEdit>()->OpenHaveMotionUI(_macroChatIndex); }

// --- A motion ---

void ChatMacroHaveMotionItem::UpdateContent(const Shared<OwnCostumeInfo>& info) {
    // Kept for the click, which needs the expiry and the item id of the motion now shown in this
    // cell.
    _info = info;
    _itemSlotUI->SetItemData_Own(info, {.useQtyText = false});
    _motionNameText->SetText(info->TableData()->ItemName());
}

void ChatMacroHaveMotionItem::OnClickHaveMotion() {
    // The expiry is checked at the click, as a motion can run out while the list is open. The list
    // then stays open for another choice.
    if (!_info->CheckExpireTime())
        return SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_macro_edit_motion_expired"));
    GetComponentInParent<PopChatMacroEdit>()->ChangeMotion(_info->itemId);
}

// --- All of them ---

void PopChatMacroEdit::OpenPopup(Action<void()> onMacroEditConfirmEvent) {
    OpenPop();
    _onMacroEditConfirmEvent = std::move(onMacroEditConfirmEvent);
    // Has to come before the items are made, since SetMacroEditUI fills them from the temporary
    // values.
    Macros().MacroTempInit();
    _haveMotionGroupObject->SetActive(false);
    for (const MacroChatData::MacroData& macro : Macros().MacroChatList()) {
        _chatMacroItemList.push_back(Instantiate(_macroEditItem, _macroEditItemParent.Get()));
        _chatMacroItemList.back()->GetObject().SetActive(true);
        _chatMacroItemList.back()->SetMacroEditUI(macro.MacroIndex);
    }
}

void PopChatMacroEdit::OpenHaveMotionUI(int macroIndex) {
    // ChangeMotion relies on this index, also when the motion is cleared, so it must be set before
    // the list can be used.
    _currSelectMacroIndex = macroIndex;
    _haveMotionGroupObject->SetActive(true);
    auto motions = InventoryUtility::MyInventory().CostumeInfo.GetCostumeList(CostumeSlotType::Motion);
    _haveMotionEmptyObject->SetActive(motions.empty());
    _haveMotionList->LoadItems(motions);
}

// Closes the list and stores the motion in the working copy, for the line that OpenHaveMotionUI
// noted last.
void PopChatMacroEdit::ChangeMotion(int64_t motionIndex) {
    _haveMotionGroupObject->SetActive(false);
    Macros().ChangeMacroChatMotionData(_currSelectMacroIndex, motionIndex);
    // All lines are redrawn, which spares a search for the changed one; the others just show the
    // same motion again.
    for (const Ref<ChatMacroEditItem>& item : _chatMacroItemList) item->SetMotionUI();
}

void PopChatMacroEdit::OnClickConfirm() {
    // Confirming comes before saving, so that what is saved includes the edits.
    Macros().MacroConfirm();
    Macros().Save();
    // Copied before ClosePop, so that the call below doesn't depend on what closing does to this
    // popup and its members.
    Action<void()> onConfirm = _onMacroEditConfirmEvent;
    ClosePop();
    onConfirm();
}
