/*
 * Ties a tab's button to its panel: selecting the tab opens the panel, deselecting it closes the
 * panel. A tap opens nothing directly but goes to the Store_TabGroup given to Initialize, which
 * therefore has to run before the first tap.
 */
#include "client/shop/Store_TabUI.h"

#include "client/shop/Store_TabGroup.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/Toggle.h"

DESCRIBE(Store_TabUI, _toggle, _tabNameText, _noticeImage, _panel, OnClickSelect)

void Store_TabUI::Initialize(Store_TabGroup& tabGroup, int tabIndex, int tableIndex, const std::string& tabName,
                             const Ref<Store_BasePanel>& panel) {
    _tabGroup = &tabGroup;
    _tabIndex = tabIndex;
    if (panel) _panel = panel;
    if (!tabName.empty()) _tabNameText->SetText(tabName);
    // The row is set before InitializePanel, so that the panel can already read it there.
    _panel->SetTableIndex(tableIndex);
    _panel->InitializePanel();
}

void Store_TabUI::ShowSelected(bool isSelected) { _toggle->SetOnWithoutNotify(isSelected); }

void Store_TabUI::SetSelectTab(bool isSelected, int shortCutIndex) {
    ShowSelected(isSelected);
    if (isSelected)
        _panel->OpenPanel(shortCutIndex);
    else
        _panel->ClosePanel();
}

void Store_TabUI::OnClickSelect() { _tabGroup->OnSelectTab(_tabIndex); }
