#pragma once

#include "client/shop/Store_BasePanel.h"

class RelayStore_ScrollController;

// The relay packages that the player may buy, each with its next step.
class RelayStore_Panel : public Store_BasePanel {
    COMPONENT(RelayStore_Panel, Store_BasePanel)
public:
    void OpenPanel(int shortCutIndex) override;
    void RefreshPanel() override;

private:
    Ref<SceneObject> _emptyGroup, _itemScrollGroup;
    Ref<RelayStore_ScrollController> _scrollController;
};
