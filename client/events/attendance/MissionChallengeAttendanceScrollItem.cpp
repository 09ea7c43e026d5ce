/*
 * Draws one day of the challenge attendance and claims its reward on a click. UpdateContent lays
 * out the cell and then paints it through UpdateUI, either at once or, for today's reward on a
 * fresh opening, first as not cleared and a moment later as cleared. The delayed step lives in
 * _fxTween, which is cancelled when the cell gets another day or is disabled.
 */
#include "client/events/attendance/MissionChallengeAttendanceScrollItem.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/events/EventPacket.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/PacketManager.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionChallengeAttendanceScrollItem::DayLook, Star, Card, LastCard, DayColor)
DESCRIBE(MissionChallengeAttendanceScrollItem, _scrollController, _nextLineUpImage, _nextLineDownImage, _moveTarget,
         _scaleTarget, _upPosition, _downPosition, _defaultScale, _lastScale, _dayStarImage, _rewardBgImage, _dayText,
         _rewardItemSlotUI, _rewardActiveObject, _rewardCompleteObject, _todayStarFx, _rewardFx, _complete, _active,
         _inActive, OnClickReward)

void MissionChallengeAttendanceScrollItem::UpdateContent(const ChallengeAttendanceDay& day) {
    constexpr float StarTime = 0.3333f;
    // The cell may still be waiting to light up for its former day; that call would paint the new
    // day as cleared.
    _fxTween.Cancel();
    _day = day;
    // Days alternate: index 0 sits up with a line leading down, index 1 sits down with a line
    // leading up. The last day has no line, as nothing follows it.
    const bool isDown = day.ScrollIndex % 2 != 0;
    _nextLineUpImage->SetActive(!day.IsLast && isDown);
    _nextLineDownImage->SetActive(!day.IsLast && !isDown);
    _moveTarget->SetAnchoredPosition({_moveTarget->AnchoredPosition().x, isDown ? _downPosition : _upPosition});
    const float scale = day.IsLast ? _lastScale : _defaultScale;
    _scaleTarget->SetLocalScale({scale, scale, 1});
    _dayText->SetText(std::to_string(day.RewardDay));
    if (const auto row = CSVDataManager::EVENT_CHALLENGEATTENDANCE_MISSION.Find(day.MissionIndex))
        _rewardItemSlotUI->SetItemData(ObtainItemInfo(row->RewardInfo()), /*useOptionIconBtn=*/true);
    _todayStarFx->SetActive(false);
    if (!UseOpenTodayFx()) return UpdateUI(day.MissionState);
    UpdateUI(EventItemState::NotCleared);
    _todayStarFx->SetActive(true);
    _fxTween = Tween::DelayedCall(this, StarTime, [this] { UpdateUI(EventItemState::Cleared); });
}

void MissionChallengeAttendanceScrollItem::OnDisabled() {
    DisableContent();
    Base::OnDisabled();
}

// Today's reward lights up before the player's eyes.
bool MissionChallengeAttendanceScrollItem::UseOpenTodayFx() const {
    return _scrollController->IsOpen() && _day.IsToday && _day.MissionState == EventItemState::Cleared;
}

void MissionChallengeAttendanceScrollItem::UpdateUI(EventItemState state) {
    // The state comes as an argument because it can differ from _day.MissionState while today's
    // reward waits to light up.
    const bool isCleared = state == EventItemState::Cleared, isReceived = state == EventItemState::RewardReceived;
    const DayLook& look = isReceived ? _complete : isCleared ? _active : _inActive;
    _dayStarImage->SetSprite(look.Star);
    _dayText->SetColor(look.DayColor);
    _rewardBgImage->SetSprite(_day.IsLast ? look.LastCard : look.Card);
    _rewardActiveObject->SetActive(isCleared);
    _rewardFx->SetActive(isCleared);
    _rewardCompleteObject->SetActive(isReceived);
    _rewardItemSlotUI->SetActiveSlotLock(isReceived);
}

void MissionChallengeAttendanceScrollItem::OnClickReward() {
    // Goes by the day's real state and not by the look, so a click during the short delay already
    // sends the request.
    if (_day.MissionState == EventItemState::Cleared)
        PacketManager::GetPacketProc<EventPacket>().RequestReceiveEventChallengeAttendanceReward(_day.EventIndex,
                                                                                                 _day.MissionIndex);
}
