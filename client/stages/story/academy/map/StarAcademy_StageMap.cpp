/*
 * Builds the path of a stage from its table and moves the avatar and the view along it. SetRound
 * loads markers, then ground, then places the arrival sign, the avatar and the view, each from the
 * shared stage info. A touched marker calls MoveAvatar, which walks there if needed, updates the
 * avatar's round and calls the marker's InputDown again to start play.
 */
#include "client/stages/story/academy/map/StarAcademy_StageMap.h"

#include "client/base/CommonUtility.h"
#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/map/StarAcademy_RoundObject.h"
#include "client/stages/story/academy/map/StarAcademy_StageAvatar.h"
#include "client/stages/story/academy/round/StarAcademy_StageUI_SelectGameModeUI.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Canvas.h"
#include "protocol/StarAcademyDataExtensions.h"

DESCRIBE(StarAcademy_StageMap::StageData, StageType, StagePrefab)
DESCRIBE(StarAcademy_StageMap::RoundData, RoundType, RoundPrefab)
DESCRIBE(StarAcademy_StageMap, _cameraMoveTrans, _touchArea, _stageParentTrans, _roundParentTrans, _arriveObject,
         _stageDataList, _roundDataList, _avatar, _selectGameModeUI)

using namespace StarAcademyUtility;

static StarAcademy_StageInfo& StageInfo() { return NetDataManager::StarAcademyNetData().StageInfo; }

// Touches come back with the end of the walk, whatever ends it.
struct TouchPause {
    TouchPause() { EventSystem::SetEnabled(false); }
    ~TouchPause() { EventSystem::SetEnabled(true); }
};

void StarAcademy_StageMap::SetRound(const StarAcademyStageCSVData& stageTableData) {
    // A walk still under way holds one of the markers destroyed next, and would begin its round on
    // arrival.
    _walk.Stop();
    LoadRounds(stageTableData.Index);
    LoadStage(stageTableData.StageType);
    // LoadStage has to follow LoadRounds, as it counts the markers. What comes below needs at
    // least one marker, because RoundAt cannot clamp into an empty list.
    if (_roundObjectList.empty()) return;
    SetArriveObject();
    LoadAvatar();
    // List positions count from 0 and rounds from 1, so an avatar round of 3 centres the view on
    // the fourth marker, the one ahead.
    LookAt(RoundAt(StageInfo().CurrentAvatarRoundIndex())->GetTransform().LocalPosition().x);
}

void StarAcademy_StageMap::LoadRounds(int stageIndex) {
    for (const Ref<StarAcademy_RoundObject>& round : _roundObjectList) Destroy(round->GetObject());
    _roundObjectList.clear();
    for (const RoundRow& row : GetAllRoundList(stageIndex)) {
        auto kind = std::ranges::find(_roundDataList, row->RoundType, &RoundData::RoundType);
        if (kind == _roundDataList.end()) continue;
        auto round = Instantiate<StarAcademy_RoundObject>(*kind->RoundPrefab, &_roundParentTrans->GetObject());
        round->GetObject().SetName(Format("Round{0}", row->RoundIndex));
        const RoundRows choices = GetRoundTableList(stageIndex, row->RoundIndex);
        round->Initialize(choices, *this);
        _roundObjectList.push_back(round);
        // Rounds from the current one on keep the uncleared look and the zero stars that
        // Initialize gave them.
        if (row->RoundIndex >= StageInfo().CurrRoundIndex()) continue;
        round->SetClearRound();
        // The best choice counts: an event with 1 star on one choice and 3 on another shows 3.
        int starCount = 0;
        for (const RoundRow& choice : choices)
            starCount = std::max(starCount,
                                 StarAcademyDataExtensions::GetStarCount(StageInfo().RoundMissionState(choice->Index)));
        round->SetStarCount(starCount);
    }
}

// It begins one piece before the first round and ends behind the last one.
void StarAcademy_StageMap::LoadStage(StarAcademyStageType stageType) {
    constexpr int RoundsOfPiece = 5;
    constexpr float Metres = 15;
    for (const Ref<SceneObject>& piece : _stageObjectList) Destroy(*piece);
    _stageObjectList.clear();
    const int rounds = static_cast<int>(_roundObjectList.size());
    // Rounds up and adds a piece at either end: 12 rounds need 3 pieces and get 5.
    const int count = (rounds + RoundsOfPiece - 1) / RoundsOfPiece + 2;
    for (const StageData& stage : _stageDataList) {
        if (stage.StageType != stageType) continue;
        auto ground = ResourceLoad::Load<ObjectTemplate>("Stage", stage.StagePrefab);
        for (int i = 0; ground && i < count; ++i) {
            SceneObject& piece = Instantiate(*ground, &_stageParentTrans->GetObject());
            CommonUtility::SetLayer(piece, _stageParentTrans->GetObject().Layer(), /*child=*/true);
            // Pieces are centred on their positions, so the first lies at -7.5, the second at 7.5
            // and the third at 22.5.
            piece.GetTransform().SetLocalPosition({(i - 0.5f) * Metres, 0, 0});
            _stageObjectList.push_back(&piece);
        }
    }
}

// After a lost dance the player stands where he lost it.
void StarAcademy_StageMap::LoadAvatar() {
    const auto& result = NetDataManager::StarAcademyNetData().StarAcademyResultData;
    const int standing = StageInfo().CurrentAvatarRoundIndex();
    const bool hasLost = result && !result->IsClear;
    // With standing at 3, a lost dance puts the avatar on the fourth marker, otherwise on the
    // third. At 0 the position becomes -1, which RoundAt clamps to the first marker.
    _avatar->Stand(RoundAt(standing >= 1 && hasLost ? standing : standing - 1)->GetTransform().LocalPosition());
}

const Ref<StarAcademy_RoundObject>& StarAcademy_StageMap::RoundAt(int index) const {
    return _roundObjectList[std::clamp(index, 0, static_cast<int>(_roundObjectList.size()) - 1)];
}

void StarAcademy_StageMap::SetArriveObject() {
    // A current round beyond the last marker is clamped, so the sign stays on the last one.
    const Ref<StarAcademy_RoundObject>& next = RoundAt(StageInfo().CurrRoundIndex() - 1);
    _arriveObject->SetLocalPosition(next->GetTransform().LocalPosition());
    next->SetSelectRound();
}

// ---- The view

void StarAcademy_StageMap::LookAt(float place) {
    if (_roundObjectList.empty()) return;
    const float first = RoundAt(0)->GetTransform().LocalPosition().x;
    const float last = _roundObjectList.back()->GetTransform().LocalPosition().x;
    // The clamp needs the first marker no further right than the last.
    _lookedAt = std::clamp(place, first, last);
    _cameraMoveTrans->SetLocalPosition({-_lookedAt, 0, 0});
}

// The path stays under the finger.
void StarAcademy_StageMap::OnDrag(PointerEventData& data) {
    const auto now = Canvas::ScreenToLocal(*_touchArea, data.position);
    // Both points are converted before subtracting, so the movement is in lengths of the path.
    // Dragging 10 to the right lowers the looked-at place by 10. If either conversion fails, the
    // drag is ignored.
    const auto before = Canvas::ScreenToLocal(*_touchArea, data.position - data.delta);
    if (now && before) LookAt(_lookedAt - (now->x - before->x));
}

// ---- The way to the next round

// After a lost dance he stands there already.
void StarAcademy_StageMap::MoveAvatar(StarAcademy_RoundObject& round) {
    if (_avatar->Place() != round.GetTransform().LocalPosition()) {
        _walk = StartTask(Walk(&round));
        return;
    }
    StageInfo().IncreaseAvatarRoundIndex();
    round.InputDown();
}

Task<> StarAcademy_StageMap::Walk(Ref<StarAcademy_RoundObject> round) {
    {
        // The scope ends before InputDown, so touches work again when the round opens its popup.
        const TouchPause pause;
        co_await _avatar->Walk(round->GetTransform().LocalPosition());
    }
    StageInfo().IncreaseAvatarRoundIndex();
    // This task is still running here; with the handle set, InputDown would take the avatar to be
    // walking and return at once.
    _walk = {}; // he has arrived, and the round may begin
    round->InputDown();
}
