/*
 * Declares the table cell for one sponsorship, which keeps the record it was given so that its
 * countdowns and its button can come back to it later.
 */
#pragma once

#include "client/ui/lists/TableViewCell.h"

class BaseItemSlotUI_Mini;
class Button;
class TextLabel;
struct SponsorChanceCSVData;
struct SponsorInfoData;

// A sponsorship of the list. It opens and ends by itself when its time has come.
class SponsorScrollItem : public TableViewCell<std::shared_ptr<SponsorInfoData>> {
    COMPONENT(SponsorScrollItem, TableViewCell<std::shared_ptr<SponsorInfoData>>)
public:
    void UpdateContent(const std::shared_ptr<SponsorInfoData>& sponsor) override;
    void RefreshContent() override { UpdateContent(_currItemData); }

private:
    void ShowWaiting(const SponsorChanceCSVData& row);
    void ShowOpen();
    void ShowEnded();
    void ShowButton(std::string_view key, bool canEnter);
    void ShowRewardState(std::string_view key, Color color);
    void OnClickEnterSponsor();

    Ref<TextLabel> _sponsorNameText;
    Ref<BaseItemSlotUI_Mini> _itemSlot; // the special reward
    // The info labels change roles with the state: stock and time to the start, then time left and
    // reward state, then a fixed zero time and the reward state.
    Ref<TextLabel> _requireGoodsText, _infoText1, _infoText2;
    Color _sufficientColor, _inSufficientColor, _waitColor;
    Ref<Button> _sponsorButton;
    Ref<TextLabel> _sponsorButtonText;

    // Refreshing and tapping use it unchecked, so UpdateContent must have run before with a record
    // that isn't null.
    std::shared_ptr<SponsorInfoData> _currItemData;
};
