#pragma once

#include "client/avatar/wardrobe/WardrobeScreen.h"
#include "client/data/tables/CostumeTables.h"

class DressroomScene_CostumePanel;
class OutfitAvatarUI;
class OwnCostumeInfo;

// The dressroom: the player tries on what he owns, on a copy of what he wears, and keeps it when he leaves.
class DressroomSceneUI : public WardrobeScreen {
    COMPONENT(DressroomSceneUI, WardrobeScreen)
    PACKET_CALLBACK(AVATAR_MINOR::CostumeWear)
public:
    void Open() override;
    void Close() override;
    void PacketResultCallback(PacketHeader header, int result) override;

    void FoldoutGroup_OpenMyCoordiPop();
    void FoldoutGroup_ResetParts();

protected:
    void OnCostumesChanged() override;
    EquipAvatarInfo ShownOutfit() const override;
    SceneType WayBack() const override;

private:
    void OnSelectCostumeTab(CostumeSlotType tab);
    void UpdateScrollList(bool resetScrollPosition, bool appearAction);
    void OnSelectCostumeItem(const Shared<OwnCostumeInfo>& costume);
    void OnCostumeDecoChange(int64_t costumeIndex);
    void ToggleCostume(const TableRow<CostumeCSVData>& costume);
    void ShowDressCode();
    void OnClickDressCode();

    Ref<OutfitAvatarUI> _avatarUI;
    Ref<DressroomScene_CostumePanel> _costumePanel;
    Ref<SceneObject> _dressCodeButtonObject; // only on the way from the academy
    CostumeSlotType _curCostumeTab = CostumeSlotType::Hair;
    static inline bool FirstSceneEnter = true; // in this run
};
