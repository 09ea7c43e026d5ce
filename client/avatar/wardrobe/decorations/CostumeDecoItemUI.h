#pragma once

#include "client/avatar/wardrobe/decorations/CostumeDecoList.h"

class BaseItemSlotUI;
class TextLabel;

// A decoration in a list, with how many of it the player has.
class CostumeDecoItemUI : public TableViewCell<CostumeDecoEntry> {
    COMPONENT(CostumeDecoItemUI, TableViewCell<CostumeDecoEntry>)
public:
    void UpdateContent(const CostumeDecoEntry& entry) override;
    void RefreshContent() override { UpdateContent(_entry); }

private:
    void OnSelect();

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<TextLabel> _nameText, _descText; // only where there is room
    Color _defaultTextColor, _lessTextColor;
    CostumeDecoEntry _entry;
};
