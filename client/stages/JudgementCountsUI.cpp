/*
 * Shows the six grade counts of a result. Initialize stores them and sets the texts to zero, then
 * Count starts the texts one after the other. Initialize has to come first, because Count reads
 * the stored numbers.
 */
#include "client/stages/JudgementCountsUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/ui/TextLabel.h"
#include "protocol/GameCategories.h"
#include "protocol/Ingame.h"

DESCRIBE(JudgementCountsUI, _firstLabel, _texts, _subTxtNumberAniDuration, _subTxtNumberAniInterval)

void JudgementCountsUI::Initialize(GameCategory category, const Messages::Judgements& judgements) {
    _firstLabel->SetText(LanguageUtility::GetDescription(TraitsOf(category).IsTouched ? "result_combo" : "result_xp"));
    _counts = {judgements.XPerfectCount, judgements.PerfectCount, judgements.GreatCount,
               judgements.CoolCount,     judgements.BadCount,     judgements.MissCount};
    for (const Ref<TextCountAnimation>& text : _texts) text->Initialize(0);
}

Task<> JudgementCountsUI::Count() {
    // The shorter list ends the loop, so a template may have fewer texts.
    for (size_t i = 0; i < std::min(_texts.size(), _counts.size()); ++i) {
        _texts[i]->SetCount(_counts[i], _subTxtNumberAniDuration);
        // By default a text starts every 0.12 s but gets 0.5 s, so neighbours overlap.
        co_await Wait::Seconds(_subTxtNumberAniInterval);
    }
}
