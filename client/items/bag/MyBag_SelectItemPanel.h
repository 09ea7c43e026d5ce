#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/items/OwnObtainItemInfo.h"

class BaseItemSlotUI;
class Button;
class CountChooser;
class TextLabel;

// The selected item of the bag: what it is, how many there are, and its use.
class MyBag_SelectItemPanel : public CommonBehaviour {
    COMPONENT(MyBag_SelectItemPanel, CommonBehaviour)
public:
    void SetData(const Shared<OwnObtainItemInfo>& item);

private:
    void OnClickUse();

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<TextLabel> _itemNameText, _itemDesText, _itemOwnCountText, _buttonText;
    Ref<CountChooser> _customUseCountGroup;
    Ref<Button> _useBtn;
    Shared<OwnObtainItemInfo> _curItem;
    int _shownQty = 0;
};
