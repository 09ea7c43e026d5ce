/*
 * Declares the popup for a failed promotion stage, together with the row type that holds both the
 * widgets of a mission and the numbers counted up in them.
 */
#pragma once

#include "client/stages/StageResultPopUp.h"
#include "engine/core/Vector.h"

class JudgementCountsUI;
class TextLabel;
// The fixed underlying type lets Show take the enum by value without its full definition.
enum class GameCategory : uint8_t;
namespace Messages {
struct PveIngameDancerPromotionResultRes;
}

// A promotion stage that isn't cleared yet, and how much was missing.
class DancerPromotionResultFail : public StageResultPopUp {
    COMPONENT(DancerPromotionResultFail, StageResultPopUp)
public:
    struct MissionUIInfo {
        RECORD(MissionUIInfo)
        Ref<SceneObject> _group;
        Ref<TextLabel> _title, _value;
        // Channels run from 0 to 1, hence the division: 74 / 255 is about 0.29.
        Color _succTextColor{74 / 255.f, 1, 65 / 255.f, 1}, _failTextColor{1, 56 / 255.f, 56 / 255.f, 1};

        // Set for rows that have a mission; Reveal skips the others, whose numbers aren't updated.
        bool _isActive = false;
        int64_t _resultValue = 0, _maxValue = 0;
        void ShowValue(int64_t value) const;
    };
    static Ref<DancerPromotionResultFail> CreatePopup();
    void Show(GameCategory gameCategory, const Messages::PveIngameDancerPromotionResultRes& result);

protected:
    Task<> Reveal() override;
    void LeaveStage() override;

private:
    void SetMissions(const Messages::PveIngameDancerPromotionResultRes& result);

    Ref<JudgementCountsUI> _judgements;
    std::vector<MissionUIInfo> _missionValueInfos;
    float _scoreApearDelay = 0.4f, _subTxtNumberAniDuration = 0.5f, _subTxtNumberAniInterval = 0.12f;
};
