#pragma once

#include "client/lobby/MainPanelBase.h"

class CostumeGachaBookUI;
class CostumeGachaSeasonUI;
class PresentGachaUI;

// From here one goes to the machines that hand out costumes, to the book of all collections, to the room where
// costumes are decorated, and to the box of presents.
class MainCostumeGacha : public MainPanelBase {
    COMPONENT(MainCostumeGacha, MainPanelBase)
public:
    void Open();

private:
    void UpdateUI_SeasonCollection();
    void UpdateUI_CollectionBook();

    void OnClickSeason();
    void OnClickBook();
    void OnClickCollectionDressroom();
    void OnClickPresent();
    void OnClickSeasonGuide();
    void OnClickBookGuide();
    void OnClickCollectionDressroomGuide();
    void OnClickPresentGuide();

    Ref<CostumeGachaSeasonUI> _costumeGachaSeasonUI;
    Ref<CostumeGachaBookUI> _costumeGachaBookUI;
    Ref<PresentGachaUI> _presentGachaUI;
    Ref<SceneObject> _seasonCostumeGacha_NewBadgeObject, _costumeGachaBook_NoticeIconObject;
};
