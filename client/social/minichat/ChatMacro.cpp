/*
 * Lists the player's ready-made lines and sends one at a touch into the room given to OpenUI.
 * ChatMacro loads the numbers of the lines into the list, each item looks up its own line in the
 * local data, and a touch goes back to ChatMacro::Send, which sends and closes. After an edit
 * InitializeUI loads the numbers again.
 */
#include "client/social/minichat/ChatMacro.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/MotionUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatSender.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chat/MacroChatData.h"
#include "client/social/minichat/PopChatMacroEdit.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/TextLabel.h"

using Messages::SendChatMessageData;

DESCRIBE(ChatMacroItem, _macroMessageText, _motionSlot, OnClickMacro)
DESCRIBE(ChatMacroRow)
DESCRIBE(ChatMacroList)
DESCRIBE(ChatMacro, _uiGroup, _macroList, OnClickMacroEdit, OnClickClose)

void ChatMacroItem::UpdateContent(int macroIndex) {
    _macroIndex = macroIndex;
    const MacroChatData::MacroData* macro = OffLineDataManager::MacroChatData.GetMacroChatInfo(macroIndex);
    // A number without a line leaves the cell as it was.
    if (!macro) return;
    _macroMessageText->SetText(macro->MacroText);
    TableRow<MotionCSVData> motion = MotionUtility::GetMotionTableData(macro->MotionIndex);
    // Set without a motion too, since a cell used again would otherwise go on showing the former
    // one.
    _motionSlot->SetItemData(motion ? motion->CostumeTableData : TableRow<CostumeCSVData>());
}

void ChatMacroItem::OnClickMacro() { GetComponentInParent<ChatMacro>()->Send(_macroIndex); }

void ChatMacro::OpenUI(int64_t currChatRoomSeq) {
    _currChatRoomSeq = currChatRoomSeq;
    _uiGroup->SetActive(true);
    AddPopUpIInterface();
    InitializeUI();
}

void ChatMacro::CloseUI() {
    // OnDisabled and the mini chat call this even when nothing is open; the test keeps the removal
    // paired with the adding in OpenUI.
    if (!_uiGroup->IsActiveSelf()) return;
    RemovePopUpIInterface();
    _uiGroup->SetActive(false);
}

// The room around it has been closed.
void ChatMacro::OnDisabled() {
    CloseUI();
    CommonBehaviour::OnDisabled();
}

void ChatMacro::InitializeUI() {
    std::vector<int> macros;
    for (const MacroChatData::MacroData& macro : OffLineDataManager::MacroChatData.MacroChatList())
        macros.push_back(macro.MacroIndex);
    _macroList->LoadItems(macros);
}

void ChatMacro::OnClickMacroEdit() {
    ChatManager::Instance()->SetScreenOrientation(/*isForceLandscape=*/true);
    if (Ref<PopChatMacroEdit> popup = PopChatMacroEdit::CreatePopup())
        popup->OpenPopup({this, &ChatMacro::InitializeUI});
}

// Only who dances with the others can show them a motion.
static SendChatMessageData MessageOf(const MacroChatData::MacroData& macro, int64_t chatRoomSeq) {
    // A MotionIndex of -1 stands for a line without a motion. Outside the game's room the motion
    // is dropped and the text goes alone.
    if (chatRoomSeq != ChatUtility::GAME_CHAT_ROOM_SEQ || macro.MotionIndex == -1)
        return SendChatMessageData::CreateTextData(macro.MacroText);
    return SendChatMessageData::CreateMotionTextData(macro.MotionIndex, macro.MacroText);
}

static bool HasExpired(int64_t motionIndex) {
    Shared<OwnCostumeInfo> motion = InventoryUtility::MyInventory().CostumeInfo.GetCostumeInfo(motionIndex);
    // A motion that isn't in the inventory doesn't count as expired, so it brings no message.
    return motion && !motion->CheckExpireTime();
}

void ChatMacro::Send(int macroIndex) {
    const MacroChatData::MacroData* macro = OffLineDataManager::MacroChatData.GetMacroChatInfo(macroIndex);
    // If the line can't be sent, the list stays open and no event is raised.
    if (!macro || !ChatSender::Send(_currChatRoomSeq, MessageOf(*macro, _currChatRoomSeq))) return;
    // Comes after the sending, so an expired motion doesn't hold the line back. Other rooms got
    // the text alone and need no message.
    if (_currChatRoomSeq == ChatUtility::GAME_CHAT_ROOM_SEQ && HasExpired(macro->MotionIndex)) {
        SnackMessageUtility::SnackMessageClear();
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_macro_chat_motion_expired"));
    }
    CloseUI();
    ChatEvents::OnSendMacro(_currChatRoomSeq);
}
