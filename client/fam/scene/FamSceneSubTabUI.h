#pragma once

#include "client/fam/scene/FamSceneJoinFamPanel.h"
#include "engine/core/Vector.h"

class Button;
class TextLabel;

// Leads to one of the fam's pages, and tells when there is something new on it.
class FamSceneSubTabUI : public CommonBehaviour {
    COMPONENT(FamSceneSubTabUI, CommonBehaviour)
public:
    using SubTabType = FamSceneJoinFamPanel::SubTabType;

    void SetSelectTab(SubTabType selectTab);
    void UpdateNoticeIcon();

private:
    void OnClickTab();

    SubTabType _tabType = SubTabType::None;
    Ref<Button> _tabBtn;
    Ref<SceneObject> _selectObject;
    Ref<TextLabel> _tabText;
    Ref<SceneObject> _noticeIconObject;
    Ref<FamSceneJoinFamPanel> _joinFamPanel;
    Color _selectTextColor, _nonSelectTextColor;
};
