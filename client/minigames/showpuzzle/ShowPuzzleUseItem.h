#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/ItemTables.h"

class Image;
class Sprite;
class TextLabel;

// A button for an item that helps, with how many the player has.
class ShowPuzzleUseItem : public CommonBehaviour {
    COMPONENT(ShowPuzzleUseItem, CommonBehaviour)
public:
    void SetItem(Action<void(int64_t itemIdx, bool isEnough)> onUseItem, bool isChosen);
    int64_t ItemIndex() const { return _itemIndex; }

private:
    void OnClickUseItem() { _onUseItem(_itemIndex, _isEnough); }

    int64_t _itemIndex = 0;
    ItemShowPuzzleFuncType _itemType{};
    Ref<Image> _itemImg;
    Ref<TextLabel> _itmeCountText;
    Ref<Image> _itemCheckImg;
    std::vector<Shared<Sprite>> _itemCheckSprites; // none owned, owned, chosen

    bool _isEnough = false;
    Action<void(int64_t, bool)> _onUseItem;
};
