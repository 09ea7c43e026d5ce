/*
 * Declares the cell for one outfit slot, which leaves all actions to the popup that it lies in.
 */
#pragma once

#include "client/avatar/wardrobe/outfits/MyCoordiScrollController.h"

class Button;
class PopMyCoordi;
class TextLabel;

// A saved outfit, or the place for one.
class MyCoordiScrollItem : public TableViewCell<MyCoordiSlotInfo> {
    COMPONENT(MyCoordiScrollItem, TableViewCell<MyCoordiSlotInfo>)
public:
    void UpdateContent(const MyCoordiSlotInfo& slot) override;

private:
    PopMyCoordi& Popup() const;
    void OnClickSelect();
    void OnClickRegist();
    void OnClickDelete();

    // Of the first two, one is shown at a time, depending on whether something is saved.
    Ref<SceneObject> _emptySlotGroup, _registSlotGroup, _selectBgObject;
    Ref<TextLabel> _titleText, _msgText;
    Ref<Button> _registBtn;
    // The click handlers take the slot number from here.
    MyCoordiSlotInfo _curSlotInfo;
};
