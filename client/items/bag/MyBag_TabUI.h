/*
 * Declares a single tab, which remembers the type it stands for. The tab list fills it through
 * SetTab and reads TabType back to decide where the notice goes.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/ItemTables.h"

class TextLabel;
class Toggle;

// A tab of the bag, with its dot of news.
class MyBag_TabUI : public CommonBehaviour {
    COMPONENT(MyBag_TabUI, CommonBehaviour)
public:
    void SetTab(ItemTabType tabType, bool isSelected);
    void SetActiveNotice(bool isActive) { _noticeIconObject->SetActive(isActive); }
    ItemTabType TabType() const { return _tabType; }

private:
    void OnClickSelect();

    Ref<Toggle> _tabBtn;
    Ref<TextLabel> _tabText;
    Ref<SceneObject> _noticeIconObject;
    ItemTabType _tabType{};
};
