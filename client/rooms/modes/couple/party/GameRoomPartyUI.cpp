/*
 * Shows a party's mission in its room, hidden from Wake until SetEnableUI(true). SetMissionInfo
 * fills the panel and remembers the number of the reward box, which OnClickRewardInfo needs later
 * to open the popup about it.
 */
#include "client/rooms/modes/couple/party/GameRoomPartyUI.h"

#include "client/community/couple/CoupleGradeUtility.h"
#include "client/items/boxes/PopEventBoxInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "engine/core/Format.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(GameRoomPartyUI, _uiGroup, _missionInfoGroup, _missionClearObject, _scoreCountText, _perfectCountText,
         _synchroPerfectCountText, _coupleGradeCakeImage, OnClickRewardInfo)

void GameRoomPartyUI::Wake() {
    CommonBehaviour::Wake();
    SetEnableUI(false);
}

void GameRoomPartyUI::SetMissionInfo(const PartyMission& mission, int64_t eventBoxItemIndex) {
    _eventBoxItemIndex = eventBoxItemIndex;
    // The two groups exclude each other: a cleared mission shows the clear mark instead of the
    // task. The texts are still filled below while their group is hidden.
    _missionClearObject->SetActive(mission.IsClear);
    _missionInfoGroup->SetActive(!mission.IsClear);
    // The image is optional in the layout. Where it exists but the grade has no sprite, it is
    // disabled rather than left with an earlier cake.
    if (_coupleGradeCakeImage) {
        Shared<Sprite> cake = CoupleGradeUtility::GetCoupleGradeCakeSprite(mission.CoupleGrade);
        _coupleGradeCakeImage->SetEnabled(cake != nullptr);
        _coupleGradeCakeImage->SetSprite(cake);
    }
    auto show = [&](const Ref<TextLabel>& text, MissionConditionType type) {
        text->SetText(Format("{0:n0}", mission.GetMissionValue(type)));
    };
    show(_scoreCountText, MissionConditionType::SumScore);
    show(_perfectCountText, MissionConditionType::SumPerfect);
    show(_synchroPerfectCountText, MissionConditionType::SumSyncPerfect);
}

void GameRoomPartyUI::OnClickRewardInfo() {
    // Does nothing when the popup can't be created. Before SetMissionInfo has run, the box number
    // would still be 0.
    if (Ref<PopEventBoxInfo> popup = PopEventBoxInfo::CreatePopup())
        popup->Open(_eventBoxItemIndex, ObtainType::Item_Event_Box);
}
