#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/ui/PopUpBase.h"

class AvatarWindow;
class BaseItemSlotUI;
class EventBoxRewardList;
class TextLabel;

// What a box may bring: a list of it, and an avatar that tries on the clothes which are touched.
class PopEventBox : public PopUpBase {
    COMPONENT(PopEventBox, PopUpBase)
public:
    using Reward = TableRow<ItemEventBoxRewardCSVData>;

    void SelectItem(const Reward& reward); // or takes it back
    // What this popup adds to the slot of a reward.
    virtual void Mark(BaseItemSlotUI& slot, const Reward& reward) const {}

protected:
    void ShowBox(const ItemEventBoxCSVData& box);
    bool IsSelected(const Reward& reward) const { return std::ranges::count(_selectList, reward->Index) > 0; }
    virtual bool CanSelect() const { return true; } // one more
    virtual void OnSelected() {}

    std::vector<int64_t> _selectList; // indices, in the order of the choice
    Ref<TextLabel> _desText;

private:
    Ref<EventBoxRewardList> _scrollController;
    Ref<AvatarWindow> _avatarWindow;
    EquipAvatarInfo _outfit;
};
