#pragma once

#include "client/shop/Store_BasePanel.h"

class Store_TabGroup;
class TextLabel;
class Toggle;

// A tab of the shop, and the panel that belongs to it.
class Store_TabUI : public CommonBehaviour {
    COMPONENT(Store_TabUI, CommonBehaviour)
public:
    // `tableIndex` is the row that the panel stands for, if any. Without a name, or a panel, those of the template
    // stay.
    void Initialize(Store_TabGroup& tabGroup, int tabIndex, int tableIndex = 0, const std::string& tabName = "",
                    const Ref<Store_BasePanel>& panel = nullptr);
    void SetSelectTab(bool isSelected, int shortCutIndex);
    void ShowSelected(bool isSelected); // the tab itself, not its panel
    void CloseTab() { _panel->ClosePanel(); }
    void SetNoticeActive(bool active) { _noticeImage->SetActive(active); }

    int TabIndex() const { return _tabIndex; }
    int TableIndex() const { return _panel->TableIndex(); }
    const Ref<Store_BasePanel>& Panel() const { return _panel; }

private:
    void OnClickSelect();

    Ref<Toggle> _toggle;
    Ref<TextLabel> _tabNameText;
    Ref<SceneObject> _noticeImage;
    Ref<Store_BasePanel> _panel;
    Ref<Store_TabGroup> _tabGroup;
    int _tabIndex = 0;
};
