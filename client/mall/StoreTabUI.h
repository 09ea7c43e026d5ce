#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/ui/Toggle.h"

// A tab of a store of costumes, with a mark while something of it is on sale.
template <class T> class StoreTabUI : public CommonBehaviour {
    COMPONENT_TEMPLATE(StoreTabUI, CommonBehaviour, _tabType, _toggle, _saleIconObject)
public:
    T TabType() const { return _tabType; }
    void SelectTab(T selectTab) { _toggle->SetOnWithoutNotify(selectTab == _tabType); }
    void ShowSale(bool hasSale) { _saleIconObject->SetActive(hasSale); }

private:
    T _tabType{};
    Ref<Toggle> _toggle;
    Ref<SceneObject> _saleIconObject;
};
