/*
 * Finds the table row of an emoticon, loads its art and lists what the player owns. Art is found
 * through the costume that the row points to, whose IsDefaultResource decides between built-in
 * resources and a package. The favourites are the owned list, filtered and sorted anew, while the
 * dance list follows the stored places and keeps their order.
 */
#include "client/social/emoticons/EmoticonUtility.h"

#include "client/avatar/OwnCostumeInfo.h"
#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/emoticons/IngameEmoticonData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/animation/AnimationClip.h"
#include "engine/render/Sprite.h"

// The speech bubble folder has no slash at its end because it is also used as a package name as it
// stands.
static const std::string ThumbnailFolder = "Thumbnail/Avatar/Emoticon/", EmoticonFolder = "Avatar/Emoticon/",
                         SpeechBubbleFolder = "Avatar/Emoticon/SpeechBubble";

// Built in, or in the package that is the costume's folder.
template <class T>
static Shared<T> LoadOf(const EmoticonCSVData& emoticon, const std::string& folder, const char* extension) {
    if (!emoticon.CostumeTableData) return nullptr;
    const CostumeCSVData& costume = *emoticon.CostumeTableData;
    // With the folder "Avatar/Emoticon/Action/", a FileFolder "a" and a file name "b", the package
    // is "Avatar/Emoticon/Action/a" and the path "Avatar/Emoticon/Action/a/b". The extension is
    // added only for a package; built-in art is loaded without one.
    const std::string package = folder + costume.FileFolder, path = package + "/" + costume.CostumeFileName();
    return costume.IsDefaultResource ? ResourceLoad::Load<T>(path) : ResourceLoad::Load<T>(package, path + extension);
}

TableRow<EmoticonCSVData> EmoticonUtility::GetEmoticonTableData(int64_t costumeIndex) {
    return CSVDataManager::EMOTICON.First([=](const EmoticonCSVData& emoticon) {
        // Rows without a costume are passed over, so they can't be found by any number.
        return emoticon.CostumeTableData && emoticon.CostumeIndex() == costumeIndex;
    });
}

Shared<Sprite> EmoticonUtility::GetEmoticonThumb(int64_t costumeIndex) {
    TableRow<EmoticonCSVData> emoticon = GetEmoticonTableData(costumeIndex);
    return emoticon ? GetEmoticonThumb(*emoticon) : nullptr;
}

Shared<Sprite> EmoticonUtility::GetEmoticonThumb(const EmoticonCSVData& emoticon) {
    return LoadOf<Sprite>(emoticon, ThumbnailFolder, ".png");
}

Shared<Sprite> EmoticonUtility::GetNormalEmoticonSprite(const EmoticonCSVData& emoticon) {
    if (emoticon.EmoticonType != EmoticonActionType::Normal) return nullptr;
    return LoadOf<Sprite>(emoticon, EmoticonFolder + "Normal/", ".png");
}

Shared<AnimationClip> EmoticonUtility::GetActionEmoticonAnimationClip(const EmoticonCSVData& emoticon) {
    if (emoticon.EmoticonType != EmoticonActionType::Action) return nullptr;
    return LoadOf<AnimationClip>(emoticon, EmoticonFolder + "Action/", ".anim");
}

Shared<Sprite> EmoticonUtility::GetSpeechBubbleSprite(const EmoticonCSVData& emoticon) {
    if (!emoticon.IsSpeechBubble || !emoticon.CostumeTableData) return nullptr;
    // All bubbles share one folder, so unlike LoadOf this doesn't use the costume's FileFolder;
    // the costume is needed only for its IsDefaultResource.
    const std::string path = SpeechBubbleFolder + "/" + emoticon.SpeechBubbleFileName;
    return emoticon.CostumeTableData->IsDefaultResource ? ResourceLoad::Load<Sprite>(path)
                                                        : ResourceLoad::Load<Sprite>(SpeechBubbleFolder, path + ".png");
}

using OwnEmoticon = Shared<OwnCostumeInfo>;

// For good before for a while, then what lasts longer, then the newer one.
static bool LastsLonger(const OwnCostumeInfo& a, const OwnCostumeInfo& b) {
    // Times are compared only between two that both run out, so the expireTime of a permanent one
    // has no effect. Of two that end at 500 and 900 the second comes first; at equal times the
    // higher itemId decides, which keeps the order the same from one call to the next.
    if (a.isInfinity != b.isInfinity) return a.isInfinity;
    if (!a.isInfinity && a.expireTime != b.expireTime) return a.expireTime > b.expireTime;
    return a.itemId > b.itemId;
}

std::vector<OwnEmoticon> EmoticonUtility::GetHaveEmoticonList() {
    using CostumeUtility::CostumeType;
    // This is a copy of the list, so sorting it doesn't reorder the inventory.
    auto emoticons = InventoryUtility::MyInventory().CostumeInfo.GetCostumeList(CostumeType::Emoticon);
    std::ranges::sort(emoticons, [](const OwnEmoticon& a, const OwnEmoticon& b) {
        CostumeShopType gradeA = a->TableData()->CostumeGrade, gradeB = b->TableData()->CostumeGrade;
        // The higher grade wins even over one that lasts longer; LastsLonger only decides within a
        // grade.
        return gradeA != gradeB ? gradeA > gradeB : LastsLonger(*a, *b);
    });
    return emoticons;
}

std::vector<OwnEmoticon> EmoticonUtility::GetFavoriteEmoticonList() {
    const ChatNetData& chat = NetDataManager::ChatNetData();
    std::vector<OwnEmoticon> emoticons = GetHaveEmoticonList();
    // A favourite that the player doesn't own can't appear here, since only owned ones are looked
    // through.
    std::erase_if(emoticons, [&](const OwnEmoticon& emoticon) { return !chat.IsFavoriteEmoticon(emoticon->itemId); });
    std::ranges::sort(emoticons, [&](const OwnEmoticon& a, const OwnEmoticon& b) {
        int64_t timeA = chat.GetEmoticonFavoriteTime(a->itemId), timeB = chat.GetEmoticonFavoriteTime(b->itemId);
        // Marked at 200 comes before marked at 100; equal times fall back to LastsLonger.
        return timeA != timeB ? timeA > timeB : LastsLonger(*a, *b);
    });
    return emoticons;
}

std::vector<OwnEmoticon> EmoticonUtility::GetIngameEmoticonList() {
    std::vector<OwnEmoticon> emoticons;
    // Adds exactly one entry for each place, null included, so that an index in the result is also
    // the number of the place. Callers that want no gaps must close them themselves.
    for (int64_t costumeIndex : OffLineDataManager::IngameEmoticonData.IngameEmoticonArr())
        emoticons.push_back(GetEmoticonTableData(costumeIndex)
                                ? InventoryUtility::MyInventory().CostumeInfo.GetCostumeInfo(costumeIndex)
                                : nullptr);
    return emoticons;
}
