#include "client/rooms/modes/result/ResultRewardUI.h"

#include "client/ui/motion/TextCountAnimation.h"
#include "engine/core/Format.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ResultRewardUI, _countText, _bonusText, _bonusObject, _flashMoveObject, _flashMoveStartObject,
         _flashMoveEndObject, _flashMoveAnimationTime, _bonusFormat)

void ResultRewardUI::Initialize(int bonus) {
    _countText->Initialize(0);
    _bonusObject->SetActive(bonus > 0);
    _bonusText->SetText(FormatList(_bonusFormat, {bonus}));
    if (_flashMoveObject) _flashMoveObject->SetPosition(_flashMoveStartObject->Position());
}

void ResultRewardUI::Count(int reward) { _countText->SetCount(reward); }

void ResultRewardUI::Flash() {
    if (_flashMoveObject)
        Tween::Move(*_flashMoveObject, {_flashMoveStartObject->Position(), _flashMoveEndObject->Position()},
                    _flashMoveAnimationTime);
}
