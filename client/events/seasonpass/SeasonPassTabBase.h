#pragma once

#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/net/PacketCallbackBase.h"

class Slider;
class TextLabel;

// What a tab of the season pass shows: how far the player is, and below that something of its own.
class SeasonPassTabBase : public PacketCallbackBase {
    COMPONENT(SeasonPassTabBase, PacketCallbackBase)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveSeasonPassReward, EVENT_MINOR::ReceiveSeasonPassDailyMissionReward,
                    EVENT_MINOR::ReceiveSeasonPassSeasonMissionReward)
public:
    SeasonPassTab TabType() const { return _tabType; }
    void OpenTab();
    void CloseTab() { GetObject().SetActive(false); }

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    virtual void SetData() {}       // from what the servers have just told
    virtual void RefreshScroll() {} // after a reward was taken

    void ShowTitle(std::string_view key);
    void ShowProgress();
    void ShowRemainTime(std::string_view key);

    SeasonPassTab _tabType{};
    Ref<SceneObject> _infoGroup;

private:
    Ref<TextLabel> _seasonTitleText, _levetText, _expSliderText, _timeText;
    Ref<Slider> _expSlider;
};
