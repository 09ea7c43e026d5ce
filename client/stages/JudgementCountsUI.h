#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/task/Task.h"

class TextCountAnimation;
class TextLabel;
enum class GameCategory : uint8_t;
namespace Messages {
struct Judgements;
}

// How often a dancer has earned each grade, as the template InGame/JudgementCounts shows it. The first count is that of
// X-Perfects; in a game of falling notes the longest combo, in the academy the notes that went on with one.
//
//     _counts->Initialize(category, answer.JudgementData); // nothing yet
//     co_await _counts->Count();                           // one after the other
class JudgementCountsUI : public CommonBehaviour {
    COMPONENT(JudgementCountsUI, CommonBehaviour)
public:
    void Initialize(GameCategory category, const Messages::Judgements& judgements);
    Task<> Count();

private:
    Ref<TextLabel> _firstLabel;
    std::vector<Ref<TextCountAnimation>> _texts; // from the best grade to the worst
    float _subTxtNumberAniDuration = 0.5f, _subTxtNumberAniInterval = 0.12f;
    std::vector<int> _counts;
};
