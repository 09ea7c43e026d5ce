#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/ItemCopies.h"

class StarAcademy_StageUI_DressCodeScrollItem;
class TextLabel;

// What a stage of the academy wants the player to wear, which of that he wears, and what it brings him.
class StarAcademy_DressCodePopUp : public PopUpBase {
    COMPONENT(StarAcademy_DressCodePopUp, PopUpBase)
public:
    static Ref<StarAcademy_DressCodePopUp> CreatePopup();
    void OpenPopup(const StarAcademyUtility::StageRow& stageTableData);
    void OnSelectDressCode(int64_t costumeIndex);

private:
    Ref<StarAcademy_StageUI_DressCodeScrollItem> _instantiateObject;
    Ref<TextLabel> _selectItemNameText, _dressCodeBuffDescText, _equipCountText;

    ItemCopies<StarAcademy_StageUI_DressCodeScrollItem> _scrollItemList;
};
