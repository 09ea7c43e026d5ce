#pragma once

#include "client/stages/broadcast/show/ShowDancerResultBase.h"
#include "client/stages/broadcast/show/ShowDancerResultData.h"

class JudgementCountsUI;
class ResultLevelUI;
class ResultRewardUI;
class TextLabel;
enum class GameCategory : uint8_t;

// A stage on air that was a success: what the dancer has reached, and what he has earned.
class ShowDancerSuccessResult : public ShowDancerResultBase {
    COMPONENT(ShowDancerSuccessResult, ShowDancerResultBase)
public:
    static Ref<ShowDancerSuccessResult> CreatePopup();
    void Show(GameCategory gameCategory, const ShowDancerResultData& data);

protected:
    Task<> Reveal() override;

private:
    Ref<TextLabel> _txtShowDancer; // which stage it was
    Ref<JudgementCountsUI> _judgements;
    Ref<ResultLevelUI> _level;
    Ref<ResultRewardUI> _exp, _gold;
    float _scoreApearDelay = 0.4f, _myFanAniDuration = 0.5f;
    ShowDancerResultData _data;
};
