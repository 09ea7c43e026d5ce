#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/avatar/wardrobe/OwnCostumeList.h"

class InputField;
class TextLabel;

// The costumes of one tab, which can be searched by name. A search goes on in the next tab, until the player ends it.
class DressroomScene_CostumePanel : public CommonBehaviour {
    COMPONENT(DressroomScene_CostumePanel, CommonBehaviour)
public:
    using OnCostume = Action<void(const Shared<OwnCostumeInfo>&)>;
    void Initialize(OnCostume onSelect, OnCostume onDecoChange);
    void SetCostumePanel(CostumeSlotType tab, const EquipAvatarInfo& outfit, bool resetScrollPosition,
                         bool appearAction);

private:
    enum class ViewModeType { Empty, ScrollView, NotFound };
    static void DefaultSortList(std::vector<OwnCostumeEntry>& costumes);
    void UpdateScrollItem(bool resetScrollPosition, bool appearAction);
    void SetViewMode(ViewModeType mode);
    std::vector<OwnCostumeEntry> FindItemList() const;
    void OnInputField_Find(const std::string& msg);
    void OnClickFindModeOff() { OnInputField_Find(""); }

    Ref<InputField> _findInputField;
    Ref<SceneObject> _findOnObject, _findOffObject; // while not searching, and while searching
    Ref<SceneObject> _scrollTopObject;              // the bar with the search
    Ref<SceneObject> _emptyItemObject, _notFoundObject;
    Ref<OwnCostumeList> _scrollController;
    std::string _findMsg; // without spaces; none while not searching
    std::vector<OwnCostumeEntry> _costumeList;
};
