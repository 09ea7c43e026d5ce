#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/community/couplestore/CoupleStoreListUtility.h"

class Toggle;

// A tab of the couple store. Those of badges are only there in the store itself.
class CoupleStoreCostumeTabUI : public CommonBehaviour {
    COMPONENT(CoupleStoreCostumeTabUI, CommonBehaviour)
public:
    CoupleStoreListUtility::CostumeTabType TabType() const { return _tabType; }
    void Select();
    void UpdateUI(bool isStore);

private:
    CoupleStoreListUtility::CostumeTabType _tabType{};
    Ref<Toggle> _toggle;
    Ref<SceneObject> _saleIconObject;
};
