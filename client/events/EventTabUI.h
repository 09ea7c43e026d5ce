/*
 * Declares a tab that remembers one event index and shows that event's icon, name and marks.
 * SetTabUI has to come first, since selection and clicks go by the index it stores.
 */
#pragma once

#include "client/base/CommonBehaviour.h"

class Button;
class Image;
class TextLabel;

// An event among those of the popup.
class EventTabUI : public CommonBehaviour {
    COMPONENT(EventTabUI, CommonBehaviour)
public:
    void SetTabUI(int eventIndex, bool isNew, bool isRedDot);
    void SetSelectTab(int selectEventIndex);
    void SetRedDot(bool isRedDot) { _redDotImage->SetActive(isRedDot); }
    int CurrentEventIndex() const { return _eventIndex; }

private:
    void OnClcickTab();

    Ref<Image> _iconImage;
    Ref<TextLabel> _tabNameText;
    Ref<SceneObject> _newImage, _redDotImage, _selectObject;
    Ref<Button> _bgButton;
    int _eventIndex = 0;
};
