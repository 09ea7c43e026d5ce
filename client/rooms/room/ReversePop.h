#pragma once

#include "client/ui/PopUpBase.h"
#include "protocol/Enums.h"

class ReverseSlotItem;
class TextLabel;

// How many of his arrows a dancer wants turned around.
class ReversePop : public PopUpBase {
    COMPONENT(ReversePop, PopUpBase)
public:
    void OpenPop();
    void OnRoomChanged(); // it may be danced otherwise from now on

private:
    void ShowLevels();
    void UpdateInfoText();
    void OnClickLevel(int level);
    void OnClickApply();
    void OnClickGuide();
    Task<> Apply(int level);

    Ref<TextLabel> _infoText;
    std::vector<Ref<ReverseSlotItem>> _itemSlots; // by their level
    int _selectLevel = 0;
    TaskHandle _applying;
};

class ReverseSlotItem : public CommonBehaviour {
    COMPONENT(ReverseSlotItem, CommonBehaviour)
public:
    void Initialized(bool isSelect);
    void UpdateUI(bool isSelect) { _selectImageObject->SetActive(isSelect); }

private:
    Ref<SceneObject> _selectImageObject;
    Ref<TextLabel> _infoText, _valueText; // the latter isn't on every one
    ReverseNoteLevel _currentItemLevel{};
};
