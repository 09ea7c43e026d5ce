#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/ui/PopUpBase.h"

class AvatarWindow;
class BaseItemSlotUI;
class CostumeDecoList;
class TextLabel;

// How any costume looks with each of its decorations, whether the player owns them or not.
class PopCostumeDecoPreview : public PopUpBase {
    COMPONENT(PopCostumeDecoPreview, PopUpBase)
public:
    static Ref<PopCostumeDecoPreview> CreatePopup() {
        return CreateFrom<PopCostumeDecoPreview>("Popup/CostumeDeco/PopCostumeDecoPreview");
    }
    void Open(int64_t costumeIndex); // stays empty when it can't be decorated

private:
    using Deco = TableRow<ItemCostumeDecoCSVData>;
    void ShowAvatar();
    void SelectItem(const Deco& deco);

    Ref<AvatarWindow> _avatarWindow;
    Ref<BaseItemSlotUI> _titleSlot;
    Ref<TextLabel> _titleText;
    Ref<CostumeDecoList> _decoList;

    TableRow<CostumeCSVData> _curCostumeTableData;
    std::vector<Deco> _costumeDecoList;
    Deco _selected;
};
