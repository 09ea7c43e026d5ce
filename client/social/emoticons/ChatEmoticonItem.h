#pragma once

#include "client/avatar/OwnCostumeInfo.h"
#include "client/ui/lists/TableViewGrid.h"

class Image;

// The pages of the picker. The last two change what is within reach during a dance: one of the four places, and then
// what shall be there.
enum class ChatEmoticonTapType : int { Favorite, Have, InGameEmotionList, InGameEmotionSelect };
DESCRIBED_ENUM(ChatEmoticonTapType)

struct EmoticonEntry {
    Shared<OwnCostumeInfo> Info; // none: an empty place
    int ArrayIndex = 0;          // its place on the page
    ChatEmoticonTapType Tap{};

    int64_t CostumeIndex() const { return Info ? Info->itemId : 0; }
    friend bool operator==(const EmoticonEntry&, const EmoticonEntry&) = default;
};

class ChatEmoticonItem : public TableViewCell<EmoticonEntry> {
    COMPONENT(ChatEmoticonItem, TableViewCell<EmoticonEntry>)
public:
    void UpdateContent(const EmoticonEntry& entry) override;
    void RefreshContent() override;
    void SelectContent(const EmoticonEntry& selected) override;

private:
    void OnClickEmoticon();
    void OnChangeIngameEmoticon(); // another one for this place
    void OnIgnoreIngameEmoticon(); // none for it

    Ref<SceneObject> _selectBgObject, _emptyImgObj, _expirationObject;
    Ref<Image> _emoticonImage, _favoriteImage;
    Ref<SceneObject> _ingameEmoticonMark;           // it is within reach during a dance
    Ref<SceneObject> _selectGroupObj, _closeBtnObj; // change it, take it away
    EmoticonEntry _entry;
};

class ChatEmoticonRow : public TableViewRow<EmoticonEntry> {
    COMPONENT(ChatEmoticonRow, TableViewRow<EmoticonEntry>)
};

class ChatEmoticonList : public TableViewGrid<EmoticonEntry> {
    COMPONENT(ChatEmoticonList, TableViewGrid<EmoticonEntry>)
};
