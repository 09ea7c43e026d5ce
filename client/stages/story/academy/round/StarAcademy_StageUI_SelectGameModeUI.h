#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/ItemCopies.h"

class StarAcademy_StageUI_SelectGameModeUIItem;

// For an event the player chooses what he dances. It lies in its scene.
class StarAcademy_StageUI_SelectGameModeUI : public PopUpBase {
    COMPONENT(StarAcademy_StageUI_SelectGameModeUI, PopUpBase)
public:
    void OpenPop(const StarAcademyUtility::RoundRows& eventTableList);
    void OnSelectGameMode(const StarAcademyUtility::RoundRow& round);

private:
    void OnClickSelectComplete();

    Ref<StarAcademy_StageUI_SelectGameModeUIItem> _instantiateObject;

    ItemCopies<StarAcademy_StageUI_SelectGameModeUIItem> _ItemList;
    StarAcademyUtility::RoundRow _currSelectRound;
};
