#pragma once

#include "client/net/PacketCallbackBase.h"
#include "client/stages/story/academy/StarAcademyUtility.h"

class Slider;
class StarAcademy_StageRewardUI;
class TextLabel;

// The stars of the stage that is under way, on the way to its three rewards.
class StarAcademy_StageStarUI : public PacketCallbackBase {
    COMPONENT(StarAcademy_StageStarUI, PacketCallbackBase)
    PACKET_CALLBACK(PVE_WAITING_MINOR::GetStarAcademyStarMissionReward)
public:
    void SetRewardUI(const StarAcademyUtility::StageRow& stageTableData);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    Ref<TextLabel> _stageNameText, _totalStarCountText;
    Ref<Slider> _stageStarSlider;
    std::vector<Ref<StarAcademy_StageRewardUI>> _stageRewardUIList;

    StarAcademyUtility::StageRow _stageTableData;
};
