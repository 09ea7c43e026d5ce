/*
 * Lets the player pick an emoticon from his favorites, from those he owns or from the quick places
 * used in a dance. A click opens the preview and stores the entry; a chat room then reads it
 * through CurrentEmoticonIndex, while outside a room it is sent to the dance at once. Lists are
 * rebuilt by ShowTap and SetEmoticonList from the current tap. Quick places are chosen with
 * ChangeIngameEmoticon and written by the confirm button.
 */
#include "client/social/emoticons/ChatEmoticon.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/social/chat/ChatEvents.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatSender.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/emoticons/ChatEmoticonPreview.h"
#include "client/social/emoticons/EmoticonUtility.h"
#include "client/social/emoticons/IngameEmoticonData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/Toggle.h"

using enum ChatEmoticonTapType;

DESCRIBE(ChatEmoticon, _uiGroup, _emoticonPreview, _favoriteTap, _haveTap, _detailGroups, _emoticonList, _emptyObject,
         _emptyEmoticonText, _confirmButton, OnClickFavoriteEmoticonTap, OnClickHaveEmoticonTap,
         OnClickInGameEmoticonSetting, OnClickIngameEmoticonConfirm, OnClickIngameEmoticonSelectCancel, OnClickClose)

void ChatEmoticon::OpenUI(bool isInGameMiniPop) {
    // Set first, because ClearSelection reaches Select, which uses it to decide whether the chat
    // room is told.
    _isInGameMiniPop = isInGameMiniPop;
    _uiGroup->SetActive(true);
    AddPopUpIInterface();
    ClearSelection();
    ShowTap(EmoticonUtility::GetFavoriteEmoticonList().empty() ? Have : Favorite);
    // Removed before it is added, so opening twice without closing leaves a single subscription.
    ChatEvents::OnSetFavoriteEmoticon.RemoveAll(this);
    ChatEvents::OnSetFavoriteEmoticon.Add(this, &ChatEmoticon::Event_SetFavoriteEmoticon);
}

void ChatEmoticon::CloseUI() {
    // Makes repeated closing harmless: the chat room closes its panels without asking whether they
    // are open, and OnDisabled closes once more.
    if (!_uiGroup->IsActiveSelf()) return;
    RemovePopUpIInterface();
    ClearSelection();
    _uiGroup->SetActive(false);
    ChatEvents::OnSetFavoriteEmoticon.RemoveAll(this);
}

void ChatEmoticon::OnDisabled() {
    CloseUI();
    CommonBehaviour::OnDisabled();
}

bool ChatEmoticon::IsOpen() const { return _uiGroup->IsActive(); }

// An entry counts only while its preview is open; 0 means that none is chosen.
int64_t ChatEmoticon::CurrentEmoticonIndex() const {
    return _emoticonPreview->IsOpen() ? _currEmoticonItem.CostumeIndex() : 0;
}

void ChatEmoticon::ShowTap(ChatEmoticonTapType tap) {
    _currEmoticonTapType = tap;
    (tap == Favorite ? _favoriteTap : _haveTap)->SetOnWithoutNotify(true);
    // The groups are in the order of the enum's values, so a new tap needs its group at the
    // matching place.
    for (size_t i = 0; i < _detailGroups.size(); ++i) _detailGroups[i]->SetActive(i == static_cast<size_t>(tap));
    SetEmoticonList();
}

static std::vector<Shared<OwnCostumeInfo>> EmoticonsOf(ChatEmoticonTapType tap) {
    switch (tap) {
    case Favorite: return EmoticonUtility::GetFavoriteEmoticonList();
    case InGameEmotionList: return EmoticonUtility::GetIngameEmoticonList();
    // Have and InGameEmotionSelect both offer all that the player owns.
    default: return EmoticonUtility::GetHaveEmoticonList();
    }
}

void ChatEmoticon::SetEmoticonList() {
    std::vector<EmoticonEntry> entries;
    for (Shared<OwnCostumeInfo>& emoticon : EmoticonsOf(_currEmoticonTapType))
        entries.push_back({std::move(emoticon), static_cast<int>(entries.size()), _currEmoticonTapType});
    _emptyObject->SetActive(entries.empty());
    _emptyEmoticonText->SetText(LanguageUtility::GetDescription(
        _currEmoticonTapType == Favorite ? "chat_emot_favorite_none" : "chat_emot_own_none"));
    _emoticonList->LoadItems(entries);
    // Loading builds the list anew, so the chosen entry has to be marked again.
    _emoticonList->SelectContent({_currEmoticonItem});
}

void ChatEmoticon::Select(const EmoticonEntry& entry) {
    _currEmoticonItem = entry;
    _emoticonList->SelectContent({entry});
    _confirmButton->SetInteractable(entry.CostumeIndex() != 0);
    // The room's send button depends on CurrentEmoticonIndex and must be asked again after each
    // change.
    if (_isInGameMiniPop && ChatManager::Instance())
        ChatManager::Instance()->PopChatRoom()->ChatRoomWindow().RefreshSendButton();
}

void ChatEmoticon::ClearSelection() {
    _emoticonPreview->CloseUI();
    Select({});
}

void ChatEmoticon::ClickEmoticon(const EmoticonEntry& entry) {
    // The preview opens before Select: the send button is refreshed there and would still find 0
    // with the preview closed.
    _emoticonPreview->OpenUI(entry.CostumeIndex());
    Select(entry);
    if (!_isInGameMiniPop) SendToDance(entry.CostumeIndex());
}

void ChatEmoticon::SendToDance(int64_t costumeIndex) {
    const SceneType scene = GameManager::SceneCtr().CurrentScene();
    // Outside these two scenes a click shows only the preview.
    if (scene != SceneType::ZivOzozEzudUvud && scene != SceneType::InGame) return;
    auto message = Messages::SendChatMessageData::CreateEmoticonData(static_cast<int>(costumeIndex));
    // The panel stays open if the message was refused.
    if (ChatSender::Send(ChatUtility::GAME_CHAT_ROOM_SEQ, message)) CloseUI();
}

void ChatEmoticon::ChangeIngameEmoticon(int place) {
    _selectIngameEmoticonIndex = place;
    ClearSelection();
    ShowTap(InGameEmotionSelect);
}

void ChatEmoticon::OnClickIngameEmoticonConfirm() {
    if (!_currEmoticonItem.CostumeIndex()) return;
    IngameEmoticonData& places = OffLineDataManager::IngameEmoticonData;
    // Stored before ClearSelection, which empties the entry that is read here.
    places.SetIngameEmoticonList(_selectIngameEmoticonIndex, _currEmoticonItem.CostumeIndex());
    places.Save();
    ClearSelection();
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_chat_emot_quick2"));
    ShowTap(InGameEmotionList);
}

void ChatEmoticon::OnClickIngameEmoticonSelectCancel() {
    // The first press drops the chosen emoticon, the next one, with nothing chosen, goes back to
    // the places.
    if (!_currEmoticonItem.CostumeIndex()) return ShowTap(InGameEmotionList);
    ClearSelection();
}

void ChatEmoticon::IgnoreIngameEmoticon(const EmoticonEntry& entry) {
    IngameEmoticonData& places = OffLineDataManager::IngameEmoticonData;
    for (int i = 0; i < std::ssize(places.IngameEmoticonArr()); ++i) {
        const bool isHeldThere = places.IngameEmoticonArr()[i] == entry.CostumeIndex();
        // From the list of places only the clicked place is emptied, even if another holds the
        // same emoticon. From the other taps it is taken out wherever it is: with 501 in places 0
        // and 2, both are emptied.
        if (entry.Tap == InGameEmotionList ? i == entry.ArrayIndex : isHeldThere) places.RemoveIngameEmoticonList(i);
    }
    places.Save();
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("chat_pop_emot_quick_des3"));
    SetEmoticonList();
}

void ChatEmoticon::Event_SetFavoriteEmoticon() { SetEmoticonList(); }
