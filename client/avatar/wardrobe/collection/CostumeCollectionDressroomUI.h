/*
 * Declares the decorating screen, which keeps a slot filter, a chosen costume and a chosen
 * decoration, and draws everything else from these and the player's data. Clicks change the
 * choice, while server answers and news of costumes or items refresh it.
 */
#pragma once

#include "client/avatar/wardrobe/WardrobeScreen.h"
#include "client/data/tables/CostumeTables.h"

class AvatarWindow;
class BaseItemSlotUI;
class Button;
class CostumeDecoList;
class Dropdown;
class OwnCostumeInfo;
class OwnCostumeList;
class SearchField;
class TextLabel;

// The player's costumes that can be decorated, and the decorations of the chosen one, to be tried, put on and taken
// off.
class CostumeCollectionDressroomUI : public WardrobeScreen {
    COMPONENT(CostumeCollectionDressroomUI, WardrobeScreen)
    PACKET_CALLBACK(AVATAR_MINOR::EquipCostumeDeco, AVATAR_MINOR::RemoveCostumeDeco)
public:
    void Open() override;
    void Close() override;
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnCostumesChanged() override;
    // The number in the bag decides whether a decoration can be put on, so news of items needs the
    // same refresh.
    void OnItemsChanged() override { OnCostumesChanged(); } // decorations
    EquipAvatarInfo ShownOutfit() const override;
    void SceneMove(SceneType target) override;

private:
    using Costume = Shared<OwnCostumeInfo>;
    using Deco = TableRow<ItemCostumeDecoCSVData>;
    void ShowSlotNames();
    void UpdateCostumeScrollUI(bool resetScrollPosition, bool appearAction);
    bool IsListed(const OwnCostumeInfo& costume) const;
    void UpdateDecoScrollUI(bool resetScrollPosition);
    void UpdateBtnUI();

    // The two OnSelect methods answer clicks and treat a repeated one as letting go. The two
    // Select methods set exactly what they are given.
    void OnSelectCostume(const Costume& costume);
    void SelectCostume(const Costume& costume); // or none
    void OnSelectCostumeDeco(const Deco& deco);
    void SelectCostumeDeco(const Deco& deco); // or none

    void OnDropdownChangedCostumeSlot(int dropdownIndex);
    // A search begins at the top, but without the appearing effect that opening and the dropdown
    // use.
    void OnSearch() { UpdateCostumeScrollUI(/*resetScrollPosition=*/true, /*appearAction=*/false); }
    void OnClickEquipDeco();
    void OnClickRemoveDeco();

    Ref<AvatarWindow> _avatarWindow;
    Ref<BaseItemSlotUI> _selectCostumeSlot, _selectCostumeDecoSlot;
    Ref<OwnCostumeList> _costumeScrollController;
    Ref<CostumeDecoList> _decoScrollController;
    Ref<SceneObject> _costumeScrollEmptyObject, _decoScrollEmptyObject;
    Ref<SearchField> _search;
    Ref<Dropdown> _slotDropdown;
    Ref<Button> _equipDecoBtn, _removeDecoBtn;
    Ref<TextLabel> _equipDecoPriceText;

    CostumeSlotType _selectSlotDropdownType = CostumeSlotType::None; // all
    // Null while none is chosen; SelectCostume replaces it with the inventory's present entry.
    Costume _selectCostumeInfo;
    // What is tried on, which may differ from the DecoIndex that the costume really wears.
    Deco _selectCostumeDecoInfo;
};
