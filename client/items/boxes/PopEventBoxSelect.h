#pragma once

#include "client/items/OwnObtainItemInfo.h"
#include "client/items/boxes/PopEventBox.h"

class Button;

// Opens a box from which the player chooses what he gets.
class PopEventBoxSelect : public PopEventBox {
    COMPONENT(PopEventBoxSelect, PopEventBox)
public:
    static Ref<PopEventBoxSelect> CreatePopup() {
        return CreateFrom<PopEventBoxSelect>("Popup/EventBox/PopEventBoxSelect");
    }
    void Open(const Shared<OwnObtainItemInfo>& ownItemInfo); // any other kind of box opens nothing

    void Mark(BaseItemSlotUI& slot, const Reward& reward) const override;

protected:
    bool AdmitsSelection() override { return std::ssize(_selectList) < _maxRewardCount; }
    void OnSelected() override;

private:
    bool IsValidConfirm() const;
    void OnClickConfirm();
    Task<> OpenBox();

    Ref<TextLabel> _selectValueText;
    Ref<Button> _confirmBtn;
    Shared<OwnObtainItemInfo> _curOwnItemInfo;
    int _maxRewardCount = 0;
    TaskHandle _opening;
};
