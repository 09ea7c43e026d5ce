#pragma once

#include "client/stages/StageResultPopUp.h"
#include "client/stages/story/academy/StarAcademyUtility.h"

class JudgementCountsUI;
class StarAcademy_RoundMissionUI;
class TextCountAnimation;
class TextLabel;
namespace Messages {
struct Judgements;
}

// The end of a round of the academy: what was danced, how well, and which missions are done. It leads back to the path.
class StarAcademyResultUI : public StageResultPopUp {
    COMPONENT(StarAcademyResultUI, StageResultPopUp)
public:
    void ClosePopUp(bool isUnconditional) override; // the back key is its button

protected:
    void Show(GameCategory gameCategory, const Messages::Judgements& judgements, bool isSuccess);
    Task<> Reveal() override;
    void LeaveStage() override;
    const StarAcademyUtility::RoundRow& Round() const { return _round; }

private:
    void ShowRound();

    Ref<TextLabel> _gameCategoryNameText, _difficultyNameText, _musicInfoText, _bpmText;
    Ref<TextCountAnimation> _totalScoreText;
    Ref<JudgementCountsUI> _judgements;
    Ref<StarAcademy_RoundMissionUI> _missionUI;

    StarAcademyUtility::RoundRow _round;
};
