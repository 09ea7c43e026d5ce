#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/ui/lists/TableViewController.h"

class Button;
class ObtainItemListUI;
class TextLabel;

// A collection of a machine. What the player doesn't have for good is locked.
class CostumeGachaDetailInfo_ProbScrollItem : public TableViewCell<int> {
    COMPONENT(CostumeGachaDetailInfo_ProbScrollItem, TableViewCell<int>)
public:
    void UpdateContent(int collectionGroupId) override;
    void SelectContent(int selectedId) override;

private:
    void OnClickSelect();

    Ref<SceneObject> _selectObjectGroup;
    Ref<TextLabel> _collectionNameText;
    Ref<Button> _collectionSelectBtn;
    Ref<ObtainItemListUI> _rewardList;
    Color _selectCollectionNameTextColor{1, 1, 1, 1}, _nonSelectCollectionNameTextColor{1, 1, 1, 150 / 255.0f};
    int _collectionGroupId = 0;
};

// The collections of a machine, each as high as its costumes need it to be.
class CostumeGachaDetailInfo_ProbScrollController : public TableViewController<int> {
    COMPONENT(CostumeGachaDetailInfo_ProbScrollController, TableViewController<int>)
public:
    using Rows = std::vector<CostumeGachaUtility::RewardRow>;

    void LoadCollections(int64_t masterIndex, GenderType gender);
    const Rows& CostumesOf(int collectionGroupId) const { return _collections.at(collectionGroupId); }
    int64_t MasterIndex() const { return _masterIndex; }

protected:
    float CellHeightAtIndex(int index) override;

private:
    std::map<int, Rows> _collections;
    int64_t _masterIndex = 0;
    float _baseHeight = 127;                 // without costumes
    float _costumeHeight = 88, _spacing = 8; // of a line of them
    int _columnCount = 5;
};
