/*
 * Draws one cell of the emoticon grid and hands its taps to the ChatEmoticon above it.
 * UpdateContent takes in an entry, and RefreshContent derives the picture and the marks from it,
 * asking the chat data for favourites and the local data for the dance places. The cell changes
 * none of that data itself.
 */
#include "client/social/emoticons/ChatEmoticonItem.h"

#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/emoticons/ChatEmoticon.h"
#include "client/social/emoticons/EmoticonUtility.h"
#include "client/social/emoticons/IngameEmoticonData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/ui/Image.h"

DESCRIBE_ENUM(ChatEmoticonTapType, Favorite, Have, InGameEmotionList, InGameEmotionSelect)
DESCRIBE(ChatEmoticonItem, _selectBgObject, _emptyImgObj, _expirationObject, _emoticonImage, _favoriteImage,
         _ingameEmoticonMark, _selectGroupObj, _closeBtnObj, OnClickEmoticon, OnChangeIngameEmoticon,
         OnIgnoreIngameEmoticon)
DESCRIBE(ChatEmoticonRow)
DESCRIBE(ChatEmoticonList)

static bool IsWithinReach(int64_t costumeIndex) {
    const auto& places = OffLineDataManager::IngameEmoticonData.IngameEmoticonArr();
    return std::ranges::find(places, costumeIndex) != places.end();
}

void ChatEmoticonItem::UpdateContent(const EmoticonEntry& entry) {
    _entry = entry;
    // RefreshContent leaves the highlight alone, so that of the former entry has to go here.
    _selectBgObject->SetActive(false);
    RefreshContent();
}

void ChatEmoticonItem::RefreshContent() {
    const int64_t costumeIndex = _entry.CostumeIndex();
    const bool isPlace = _entry.Tap == ChatEmoticonTapType::InGameEmotionList;
    _emoticonImage->SetSprite(costumeIndex ? EmoticonUtility::GetEmoticonThumb(costumeIndex) : nullptr);
    _emoticonImage->GetObject().SetActive(costumeIndex != 0);
    _emptyImgObj->SetActive(costumeIndex == 0);
    // A number other than 0 means that Info is there and can be asked.
    _expirationObject->SetActive(costumeIndex != 0 && !_entry.Info->CheckExpireTime());
    _favoriteImage->GetObject().SetActive(!isPlace && NetDataManager::ChatNetData().IsFavoriteEmoticon(costumeIndex));
    _ingameEmoticonMark->SetActive(!isPlace && IsWithinReach(costumeIndex));
    _selectGroupObj->SetActive(isPlace);
    // An empty place is stored as 0, so IsWithinReach(0) is true while one is empty; without the
    // first test an empty cell would offer to be emptied.
    _closeBtnObj->SetActive(costumeIndex != 0 && IsWithinReach(costumeIndex));
}

void ChatEmoticonItem::SelectContent(const EmoticonEntry& selected) {
    // Compares costumes, not whole entries; without the test for 0, empty cells would match an
    // empty selection.
    _selectBgObject->SetActive(selected.CostumeIndex() != 0 && selected.CostumeIndex() == _entry.CostumeIndex());
}

void ChatEmoticonItem::OnClickEmoticon() {
    // Here even an empty cell reacts, since a tap is how it gets filled; on the other pages a cell
    // without Info ignores it.
    if (_entry.Tap == ChatEmoticonTapType::InGameEmotionList) return OnChangeIngameEmoticon();
    if (_entry.Info) GetComponentInParent<ChatEmoticon>()->ClickEmoticon(_entry);
}

void ChatEmoticonItem::OnChangeIngameEmoticon() {
    GetComponentInParent<ChatEmoticon>()->ChangeIngameEmoticon(_entry.ArrayIndex);
}

void ChatEmoticonItem::OnIgnoreIngameEmoticon() { GetComponentInParent<ChatEmoticon>()->IgnoreIngameEmoticon(_entry); }
