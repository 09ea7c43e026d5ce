/*
 * Declares the button that leads to one tab and marks it as selected or as having news.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "engine/core/Vector.h"

class Button;
class TextLabel;

// The way to a tab of the season pass.
class SeasonPassTabUI : public CommonBehaviour {
    COMPONENT(SeasonPassTabUI, CommonBehaviour)
public:
    void SetSelectTab(SeasonPassTab selected);
    void UpdateNotice();

private:
    void OnClickSelectTab();

    // Compared with the selection, asked for notices and passed on when touched.
    SeasonPassTab _tabType{};
    Ref<Button> _tabBtn;
    Ref<SceneObject> _selectObject, _noticeIconObject;
    Ref<TextLabel> _tabText;
    Color _selectTextColor{1, 1, 1, 1};
    // Channels run from 0 to 1, so 140 of 255 becomes about 0.55.
    Color _nonSelectTextColor{140 / 255.f, 145 / 255.f, 1, 1};
};
