/*
 * Shows one chosen emoticon with its favourite mark, and asks the server to set or clear that
 * mark. A tap only sends a request; the mark is drawn again when OnSetFavoriteEmoticon arrives,
 * which is heard only while the object is enabled. OpenUI therefore reads the mark afresh each
 * time.
 */
#include "client/social/emoticons/ChatEmoticonPreview.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/social/chat/ChatEvents.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/emoticons/ChatEmoticon.h"
#include "client/social/emoticons/EmoticonUtility.h"
#include "client/social/emoticons/EmoticonView.h"
#include "client/ui/messages/SnackMessageUtility.h"

DESCRIBE(ChatEmoticonPreview, _emoticon, _favoriteOn, _favoriteOff, OnClickFavorite, OnClickClose)

static constexpr int FAVORITE_EMOTICON_MAX = 99;

void ChatEmoticonPreview::OpenUI(int64_t costumeIndex) {
    // Must come before ShowFavorite, which looks up this number.
    _currEmoticonIndex = costumeIndex;
    GetObject().SetActive(true);
    _emoticon->Show(costumeIndex);
    ShowFavorite();
}

void ChatEmoticonPreview::CloseUI() { GetObject().SetActive(false); }

void ChatEmoticonPreview::OnEnabled() {
    CommonBehaviour::OnEnabled();
    ChatEvents::OnSetFavoriteEmoticon.Add(this, &ChatEmoticonPreview::Event_SetFavoriteEmoticon);
}

void ChatEmoticonPreview::OnDisabled() {
    ChatEvents::OnSetFavoriteEmoticon.RemoveAll(this);
    CommonBehaviour::OnDisabled();
}

void ChatEmoticonPreview::ShowFavorite() {
    const bool isFavorite = NetDataManager::ChatNetData().IsFavoriteEmoticon(_currEmoticonIndex);
    _favoriteOn->SetActive(isFavorite);
    _favoriteOff->SetActive(!isFavorite);
}

// It changes when the server has agreed.
void ChatEmoticonPreview::OnClickFavorite() {
    const bool isFavorite = NetDataManager::ChatNetData().IsFavoriteEmoticon(_currEmoticonIndex);
    // The limit holds only for adding: with 98 favourites one more is requested, with 99 the
    // message appears, and taking a mark away is still possible. Only favourites that the player
    // owns are counted, as the list is filtered from those.
    if (!isFavorite && std::ssize(EmoticonUtility::GetFavoriteEmoticonList()) >= FAVORITE_EMOTICON_MAX) {
        SnackMessageUtility::SnackMessageClear();
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_chat_emot_favorite_full"));
        return;
    }
    // The request names the wanted state instead of a mere switch.
    if (ChatUtility::CheckConnection())
        PacketManager::GetPacketProc<ChatPacket>().RequestSetFavoriteChatEmoticon(_currEmoticonIndex, !isFavorite);
}

// Goes through the parent, so that its selection is cleared too, and not just this panel hidden.
void ChatEmoticonPreview::OnClickClose() { GetComponentInParent<ChatEmoticon>()->ClearSelection(); }
