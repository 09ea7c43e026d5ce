/*
 * Declares the list cell for one challenge day, with its three looks and the delayed effect for
 * today's reward. The cell keeps its own copy of the day, which the delayed call and the click
 * handler use after UpdateContent has returned.
 */
#pragma once

#include "client/events/attendance/MissionChallengeAttendanceScrollController.h"
#include "engine/tween/TweenHandle.h"

class BaseItemSlotUI;
class Image;
class Sprite;
class TextLabel;

// A day on the way.
class MissionChallengeAttendanceScrollItem : public TableViewCell<ChallengeAttendanceDay> {
    COMPONENT(MissionChallengeAttendanceScrollItem, TableViewCell<ChallengeAttendanceDay>)
public:
    // How a day looks in one of its states.
    struct DayLook {
        RECORD(DayLook)
        Shared<Sprite> Star, Card, LastCard;
        Color DayColor;
    };

    void UpdateContent(const ChallengeAttendanceDay& day) override;
    // Also called from OnDisabled, so that no delayed repaint is left behind.
    void DisableContent() override { _fxTween.Cancel(); }

protected:
    void OnDisabled() override;

private:
    bool UseOpenTodayFx() const;
    void UpdateUI(EventItemState state);
    void OnClickReward();

    Ref<MissionChallengeAttendanceScrollController> _scrollController;
    Ref<SceneObject> _nextLineUpImage, _nextLineDownImage;
    Ref<RectTransform> _moveTarget, _scaleTarget;
    float _upPosition = 0, _downPosition = 0;
    float _defaultScale = 0.8f, _lastScale = 1;
    Ref<Image> _dayStarImage, _rewardBgImage;
    Ref<TextLabel> _dayText;
    Ref<BaseItemSlotUI> _rewardItemSlotUI;
    Ref<SceneObject> _rewardActiveObject, _rewardCompleteObject;
    Ref<SceneObject> _todayStarFx, _rewardFx;
    // Chosen by state: reward received, reward ready to take, and anything else.
    DayLook _complete, _active, _inActive;

    ChallengeAttendanceDay _day;
    TweenHandle _fxTween;
};
