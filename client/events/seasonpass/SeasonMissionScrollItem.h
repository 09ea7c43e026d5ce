/*
 * A list cell for one season pass mission, which keeps a copy of the data it last showed so that
 * it can redraw itself and claim the reward.
 */
#pragma once

#include "client/events/seasonpass/SeasonMissionScrollController.h"

class BaseItemSlotUI;
class Button;
class TextLabel;

class SeasonMissionScrollItem : public TableViewCell<SeasonMissionScrollItemData> {
    COMPONENT(SeasonMissionScrollItem, TableViewCell<SeasonMissionScrollItemData>)
public:
    void UpdateContent(const SeasonMissionScrollItemData& missionData) override;
    /* It passes a temporary copy, so that the parameter of UpdateContent never refers to the very
       field it assigns. */
    void RefreshContent() override { UpdateContent(SeasonMissionScrollItemData(_currentMissionData)); }

private:
    void OnClickReward();

    Ref<TextLabel> _missionTitleText, _missionCurrentCountText, _missionMissionCountText;
    Ref<Button> _missionRewardButton;
    Ref<SceneObject> _missionRewardRecvObject;
    Color _missionCurrentCountIngColor, _missionCurrentCountSuccColor;
    Ref<BaseItemSlotUI> _baseItemSlotUI_Mini;
    SeasonMissionScrollItemData _currentMissionData;
};
