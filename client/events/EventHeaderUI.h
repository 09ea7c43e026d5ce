#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/DateTime.h"

class Image;
class TextLabel;

// The top of every event panel: what the event is called, its art, how long it still runs, and a "?" for its help. The
// panel's template includes it (Event/Header).
class EventHeaderUI : public CommonBehaviour {
    COMPONENT(EventHeaderUI, CommonBehaviour)
public:
    void SetEvent(int eventIndex); // counts down to its end, if it is running
    void SetNextLine(const std::string& text);
    void SetRemainTime(DateTime end, Action<void()> onEnd = {}); // to another end
    void HideRemainTime();

private:
    void OnClickEventGuide();

    Ref<Image> _titleBGImage;
    Ref<TextLabel> _titleText, _titleText_NextLine, _remainTimeText;
    Ref<SceneObject> _remainTimeObject, _guideButtonObject;
    int _eventIndex = 0;
};
