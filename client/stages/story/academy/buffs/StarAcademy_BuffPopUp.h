#pragma once

#include "client/ui/PopUpBase.h"
#include "client/ui/lists/ItemCopies.h"

class StarAcademy_StageUI_BuffItem;

// The buffs that the player has won in this stage, and what each of them does.
class StarAcademy_BuffPopUp : public PopUpBase {
    COMPONENT(StarAcademy_BuffPopUp, PopUpBase)
public:
    static Ref<StarAcademy_BuffPopUp> CreatePopup();
    void OpenPopup();

private:
    void OnSelectBuffItem(const StarAcademy_StageUI_BuffItem& selected);

    Ref<StarAcademy_StageUI_BuffItem> _instantiateBuffItem;
    Ref<SceneObject> _selectedBuffUIGroup, _nonSelectedBuffUIGroup;
    Ref<TextLabel> _buffNameText, _buffDescText;

    ItemCopies<StarAcademy_StageUI_BuffItem> _scrollItemList;
};
