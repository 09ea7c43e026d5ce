/*
 * Declares a popup that switches between two panels: one for the saved outfits, the other for the
 * costumes of one costume slot. It gets its starting avatar in Open. From then on, rows report
 * choices through the public On... methods, answers to five kinds of avatar packet arrive in
 * PacketResultCallback, and changed player data arrives in OnPlayerChanged. The selected outfit
 * slot, the current panel and the costume slot are the state that these paths share.
 */
#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/avatar/wardrobe/MyCoordiNetData.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class Button;
class MyCoordiCostumeScrollController;
class MyCoordiScrollController;
class OutfitAvatarUI;
class TextLabel;

// The outfits that the player has saved. He sees each on his avatar, changes and renames it, and puts it on.
class PopMyCoordi : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(PopMyCoordi, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(AVATAR_MINOR::CostumeWear, AVATAR_MINOR::MyCodyAdd, AVATAR_MINOR::MyCodyModify,
                    AVATAR_MINOR::MyCodyRemove, AVATAR_MINOR::MyCodyChangeCostume)
public:
    // Makes the popup without any avatar; that comes with Open.
    static Ref<PopMyCoordi> CreatePopup() { return CreateFrom<PopMyCoordi>("Popup/Store/PopMyCoordi"); }
    void Open(const EquipAvatarInfo& equipAvatarInfo); // what the avatar shows, and can be saved
    void PacketResultCallback(PacketHeader header, int result) override;

    static MyCoordiInfo DefaultOutfit(int slotIndex); // how a free slot is called
    bool IsDressed() const;                           // there is something to save

    // From the rows
    void OnSelectCoordiSlot(int slotIndex);
    void OnRegistCoordiSlot(int slotIndex);
    void OnDeleteCoordiSlot(int slotIndex);
    void OnSelectCostumeItem(int64_t costumeIndex);
    void OnCostumeDecoChange(const TableRow<CostumeCSVData>& costume);

protected:
    // The two tests are independent, so news of both kinds refreshes first and selects afterwards.
    // A full update selects the same slot again if it still has an outfit. With slot 3 selected
    // and its outfit gone, SelectedOutfit gives null and the call becomes SetSelectCoordi(0),
    // which is no selection.
    void OnPlayerChanged(const PlayerChanges& news) override {
        if (news.Costumes) RefreshPopup();
        if (news.Everything) SetSelectCoordi(SelectedOutfit() ? _selectedSlot : 0);
    }
    void ClosePop() override;

private:
    enum class PanelType { MyCoordi, CostumeInv };
    void SetPanel(PanelType panel, CostumeSlotType slotType, bool resetScrollPosition);
    void ShowCandidates(bool resetScrollPosition);
    void OnSlot(CostumeSlotType slotType);
    void SetSelectCoordi(int slotIndex); // 0: none
    void RefreshPopup();
    void UpdateButtons();
    // Null when there is no such outfit, so test it before use.
    const MyCoordiInfo* SelectedOutfit() const;
    bool IsValidCoordiChange(bool useErrorMsg) const;
    void Wear();

    void OnClickNameChange();
    void OnClickCoordiPanelConfirm();
    void OnClickCostumePanelConfirm();
    void OnClickCostumePanelCancel();

    Ref<SceneObject> _myCoordiPanelObject, _costumePanelObject, _emptyCostumeObject;
    Ref<SceneObject> _emptyTitleGroup, _selectTitleGroup;
    Ref<MyCoordiScrollController> _myCoordiScrollController;
    Ref<MyCoordiCostumeScrollController> _costumeScrollController;
    Ref<OutfitAvatarUI> _avatarUI;
    Ref<Button> _myCoordiConfrimBtn, _costumeChangeBtn;
    Ref<TextLabel> _titleText, _slotNameText;

    EquipAvatarInfo _openPreEquipAvatarInfo;
    // Starts without a selection, as 0 stands for none in SetSelectCoordi.
    int _selectedSlot = 0;
    PanelType _curPanelType = PanelType::MyCoordi;
    CostumeSlotType _selectCostumeSlotType = CostumeSlotType::None;
};
