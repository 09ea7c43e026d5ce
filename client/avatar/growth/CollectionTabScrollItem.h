#pragma once

#include "client/avatar/growth/CollectionListUtility.h"
#include "client/base/ObjectPool.h"
#include "client/ui/lists/TableViewCell.h"

class Button;
class CollectionPoolItem;
class TextLabel;
namespace Messages {
struct CollectionInfo;
}

// A collection in the book: its materials, what it gives, and the button that registers it.
class CollectionTabScrollItem : public TableViewCell<CollectionListUtility::CollectionScrollInfo> {
    COMPONENT(CollectionTabScrollItem, TableViewCell<CollectionListUtility::CollectionScrollInfo>)
public:
    void UpdateContent(const CollectionListUtility::CollectionScrollInfo& itemData) override;
    void RefreshContent() override;
    void DisableContent() override;

protected:
    void Wake() override;

private:
    Ref<CollectionPoolItem> MakeSlot();
    void ShowMaterials(bool isComplete, const Messages::CollectionInfo& progress);
    void ShowTexts(bool isComplete, const Messages::CollectionInfo& progress);
    void OnClickRegistCollection();
    void OnClickChangedFavoriteCollection();

    static constexpr int _itemSlotCount = 4; // made at once
    Ref<CollectionPoolItem> _baseslot;
    ObjectPool<CollectionPoolItem> objectPool;
    Ref<SceneObject> _slotItemRootObjeect, _useSlotRootObject; // of the idle slots, and of those that are shown
    std::vector<ObjectPoolWrapper<CollectionPoolItem>> _poolObjectList;

    Ref<TextLabel> _titleText, _skillText;
    Ref<Button> _addButton;
    Ref<SceneObject> _redDot, _completeObj, _onStarImage;
    CollectionListUtility::CollectionScrollInfo _currentData;
    bool _isCoupleCollection = false;
};
