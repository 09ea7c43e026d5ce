#pragma once

#include "client/items/bag/MyBag_TabUI.h"
#include "client/ui/lists/ItemCopies.h"

// The tabs of the bag, one below the other.
class MyBag_TabUIList : public CommonBehaviour {
    COMPONENT(MyBag_TabUIList, CommonBehaviour)
public:
    void Initialize(const std::vector<ItemTabType>& tabs); // the first one is selected
    void RefreshNotice();

private:
    Ref<MyBag_TabUI> _instantiateTabObject; // hidden; the tabs are its copies
    ItemCopies<MyBag_TabUI> _tabs;
};
