#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/ui/lists/TableViewCell.h"

class CostumeGachaBuyButton;
class CostumeGachaMachineUI;
class SkeletonGraphic;
class TextLabel;

// An open machine: what it has, how long it stays, and the buttons that draw from it.
class CostumeGachaSeason_ScrollItem : public TableViewCell<CostumeGachaUtility::MasterRow> {
    COMPONENT(CostumeGachaSeason_ScrollItem, TableViewCell<CostumeGachaUtility::MasterRow>)
public:
    void UpdateContent(const CostumeGachaUtility::MasterRow& machine) override;
    void RefreshContent() override { UpdateContent(CostumeGachaUtility::MasterRow(_machine)); }

private:
    void UpdateUI_Carnival();
    void UpdateUI_CostumeGachaPeriod();
    void OnClickCarnivalItemUse();
    void UseCarnivalItem(int64_t masterIndex);
    void OnClickCostumeGachaGuide();

    Ref<CostumeGachaMachineUI> _machineUI;
    std::vector<Ref<CostumeGachaBuyButton>> _buyButtons;
    Ref<TextLabel> _costumeGachaPeriodText, _gachaPoint;
    Ref<SceneObject> _carnivalObjectGroup;
    Ref<SkeletonGraphic> _carnivalIdle, _carnivalActive; // without and with such an item in the player's bag
    CostumeGachaUtility::MasterRow _machine;
};
