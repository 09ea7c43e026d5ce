#include "client/stages/broadcast/show/game/StageReactionTimeUI.h"

#include "client/stages/broadcast/show/chat/StageShowDancerChattingUI.h"
#include "client/stages/broadcast/show/game/ReactionUISprite.h"
#include "client/stages/broadcast/show/game/StageCrowdUI.h"
#include "client/stages/broadcast/show/game/StageGoodIconUI.h"
#include "client/stages/broadcast/show/game/StageReactionGaugeUI.h"
#include "client/stages/broadcast/show/game/StageScoreGaugeUI.h"
#include "client/stages/broadcast/show/game/StageShowDancerBalloonUI.h"

DESCRIBE(StageReactionTimeUI, _scoreGaugeUI, _reactionGaugeUI, _crowdUI, _showDancerChatUI, _showDancerBalloonUI,
         _goodIconUI, _reactionUISprite)

void StageReactionTimeUI::SetEnableUI(bool enable) {
    _scoreGaugeUI->SetActiveUI(enable);
    _reactionGaugeUI->SetActiveUI(enable);
    _crowdUI->SetActiveUI(enable);
    _showDancerChatUI->SetActiveUI(enable);
    _showDancerBalloonUI->SetActiveUI(enable);
    _goodIconUI->SetActiveUI(enable);
}
