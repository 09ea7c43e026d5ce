#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"

class Image;
class TextLabel;

// A buff of the academy as a card or, without a name, as a badge. Who shows it hears of a touch.
class StarAcademy_StageUI_BuffItem : public CommonBehaviour {
    COMPONENT(StarAcademy_StageUI_BuffItem, CommonBehaviour)
public:
    using OnSelect = Action<void(const StarAcademy_StageUI_BuffItem&)>;
    void SetData(const StarAcademyUtility::BuffRows& buff, OnSelect onSelect);
    void SetSelectUI(bool isSelection);
    int BuffIndex() const { return _buffIndex; }

private:
    void OnClickSelect() { _onSelect(*this); }

    Ref<Image> _itemBgImage, _itemIconImage;
    Ref<TextLabel> _buffNameText; // only on a card, which also has the large background
    Ref<SceneObject> _itemSelectionObject;

    int _buffIndex = 0;
    OnSelect _onSelect;
};
