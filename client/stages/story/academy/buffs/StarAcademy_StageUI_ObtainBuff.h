#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/ui/lists/ItemCopies.h"

class Button;
class Image;
class StarAcademy_StageUI_BuffItem;
class TextLabel;

// After a win the player chooses one of some buffs. He may pay to be offered others, each time more.
class StarAcademy_StageUI_ObtainBuff : public CommonBehaviour {
    COMPONENT(StarAcademy_StageUI_ObtainBuff, CommonBehaviour)
public:
    void Open(int currSelectStageIndex, int refreshCount); // when something is offered
    void Close();

private:
    void ShowOffer();
    void ShowRefreshPrice();
    void OnSelectBuff(const StarAcademy_StageUI_BuffItem& selected);
    void OnClickRefresh();
    void OnClickSelectComplete();
    Task<> Refresh();
    Task<> SelectComplete();

    Ref<StarAcademy_StageUI_BuffItem> _instantiateObtainBuffItem;
    Ref<TextLabel> _buffDescText;
    Ref<Button> _refreshButton;
    Ref<Image> _refreshMonetaryTypeImage;
    Ref<TextLabel> _refreshValueText;
    Ref<SceneObject> _refreshValueUIGroup;

    ItemCopies<StarAcademy_StageUI_BuffItem> _obtainBuffItemList;
    int _currSelectBuffIndex = 0;
    int _currSelectStageIndex = 0;
    int _refreshCount = 0; // so far; each has its own price
    TaskHandle _request;
};
