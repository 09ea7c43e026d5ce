/*
 * Keeps the totals of both teams, swaps their boards when the lead changes, and drives the fever
 * gauge. Wake notes the upper place and Initialized then fills the boards from the play slots;
 * scores arrive by slot, whose number decides the team. UpdateRank compares the totals and moves
 * the boards. The gauge goes through MoveGauge, whose end callbacks switch the fever on and off,
 * while SetJudgement and OffJudgement show and hide the grade.
 */
#include "client/rooms/modes/legendcrew/LegendCrewScoreJudgementEventUI.h"

#include "client/base/NumberExtensions.h"
#include "client/net/NetDataManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
#include "client/rooms/modes/score/PlayerScoreUI.h"
#include "client/rooms/modes/score/TeamScoreUI.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/animation/Animator.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"

DESCRIBE(LegendCrewTeamUI, Board, TotalText)
DESCRIBE(LegendCrewScoreJudgementEventUI, _uiGroup, _playerTeam, _npcTeam, _playerTeamColor, _npcTeamColor,
         _rankMoveTime, _slider, _tweenTime, _judgementImage, _judgementSprites, _judgmentEventAnimator,
         _judgmentEventLightAnimator, _normalCaption, _eventCaption)

static constexpr int FULL_GAUGE = 10;

void LegendCrewScoreJudgementEventUI::Wake() {
    Base::Wake();
    // Read before the boards have been moved, as both places are worked out from this height.
    _firstPlace = _playerTeam.Board->GetRect().AnchoredPosition().y;
    EnableUI(false);
}

void LegendCrewScoreJudgementEventUI::Initialized(float bpmSpeed) {
    _tweenTime *= bpmSpeed;
    _judgmentEventAnimator->SetSpeed(bpmSpeed);
    _judgmentEventLightAnimator->SetSpeed(bpmSpeed);
    FillTeam(_playerTeam, /*isCrew=*/false);
    FillTeam(_npcTeam, /*isCrew=*/true);
    RectTransform& crew = _npcTeam.Board->GetRect();
    // Only the height changes. The boards are filled before this, because the place depends on the
    // size of the players' board.
    crew.SetAnchoredPosition({crew.AnchoredPosition().x, SecondPlace(_playerTeam.Board)});
    HideFever();
    OffJudgement();
}

void LegendCrewScoreJudgementEventUI::FillTeam(LegendCrewTeamUI& team, bool isCrew) {
    TeamScoreUI::PlayerList dancers;
    // Empty slots are passed over. The rest are split at FIRST_CREW_SLOT, the same border that
    // TeamOf uses, so scores find the board on which their dancer stands.
    for (const auto& [slotIndex, dancer] : NetDataManager::GameRoomNetData().PlaySlotData)
        if (dancer.HasUser() && (slotIndex >= LegendCrewUtility::FIRST_CREW_SLOT) == isCrew) dancers.push_back(&dancer);
    team.Board->Initialize();
    team.Board->SetTeamScoreUI(isCrew ? TeamColor::BLUE : TeamColor::RED, dancers, isCrew ? 2 : 1,
                               static_cast<int>(dancers.size()), isCrew ? _npcTeamColor : _playerTeamColor);
    team.Board->SetInitializeIsMe(!isCrew);
}

LegendCrewTeamUI& LegendCrewScoreJudgementEventUI::TeamOf(int slotIndex) {
    return slotIndex >= LegendCrewUtility::FIRST_CREW_SLOT ? _npcTeam : _playerTeam;
}

void LegendCrewScoreJudgementEventUI::TextAnimationInit(int64_t playerTeam, int64_t npcTeam) {
    // Stores the total and shows it in one go, so that UpdateScore later counts on from the same
    // number.
    _playerTeam.TotalText->Initialize(_playerTeam.TotalScore = playerTeam);
    _npcTeam.TotalText->Initialize(_npcTeam.TotalScore = npcTeam);
    UpdateRank();
}

void LegendCrewScoreJudgementEventUI::SetScore(int slotIndex, int64_t totalScore) {
    if (auto dancer = NetDataManager::GameRoomNetData().GetPlaySlotInfo(slotIndex))
        TeamOf(slotIndex).Board->SetTeamScore(dancer->GetUserSeq(), totalScore);
}

void LegendCrewScoreJudgementEventUI::UpdateScore(int slotIndex, int64_t addScore) {
    auto dancer = NetDataManager::GameRoomNetData().GetPlaySlotInfo(slotIndex);
    LegendCrewTeamUI& team = TeamOf(slotIndex);
    // A row without points, or from a slot that has no dancer, leaves the total and the texts
    // alone.
    if (addScore > 0 && dancer) {
        team.TotalScore = NumberExtensions::Sum(team.TotalScore, addScore);
        team.TotalText->SetCount(team.TotalScore);
        if (Ref<PlayerScoreUI> row = team.Board->GetPlayerScoreUI(dancer->GetUserSeq())) row->SetAddScore(addScore);
    }
    UpdateRank();
}

// Who has left takes his points with him: the servers don't count them either.
void LegendCrewScoreJudgementEventUI::PacketResultCallback(PacketHeader, int) {
    for (const auto& [slotIndex, dancer] : NetDataManager::GameRoomNetData().PlaySlotData)
        if (!dancer.HasUser()) _playerTeam.Board->Remove(slotIndex);
    // The players' total is taken anew from their board, while the crew's goes back in unchanged.
    // The lead may change by this.
    TextAnimationInit(_playerTeam.Board->CurrentScore(), _npcTeam.TotalScore);
}

// The players lead with equal totals, too.
void LegendCrewScoreJudgementEventUI::UpdateRank() {
    const bool isCrewFirst = _npcTeam.TotalScore > _playerTeam.TotalScore;
    const Ref<TeamScoreUI>& first = isCrewFirst ? _npcTeam.Board : _playerTeam.Board;
    const Ref<TeamScoreUI>& second = isCrewFirst ? _playerTeam.Board : _npcTeam.Board;
    // Without this return every scored row would start the move and the rank animation again.
    if (first->CurrentRank() == 1 && second->CurrentRank() == 2) return;
    auto place = [this](const Ref<TeamScoreUI>& board, int rank, float height) {
        board->SetRank(rank);
        board->SetRankAnimaion();
        Tween::AnchoredMove(board->GetRect(), TweenAxis::Y, height, _rankMoveTime,
                            {.ease = TweenEaseType::easeInOutCubic});
    };
    place(first, 1, _firstPlace);
    place(second, 2, SecondPlace(first));
}

float LegendCrewScoreJudgementEventUI::SecondPlace(const Ref<TeamScoreUI>& first) const {
    // The height of the leading board counts, not that of the lower one: from a first place of 0
    // and a board 100 high, the second place is -108.
    constexpr float Gap = 8;
    return _firstPlace - first->GetRect().Size().y - Gap;
}

void LegendCrewScoreJudgementEventUI::MoveGauge(float value, Action<void()> onComplete) {
    // Two tweens at once would both write the slider. The new one starts from wherever the old one
    // left it.
    _judgementGaugeTween.Cancel();
    _judgementGaugeTween =
        Tween::Value(this, {_slider->Value(), value}, _tweenTime, [this](float part) { _slider->SetValue(part); },
                     {.onEnd = std::move(onComplete)});
}

void LegendCrewScoreJudgementEventUI::JudgementEventTween(int sliderValue) {
    // The cast keeps the fraction: 3 becomes 0.3, where whole numbers would give 0. At 10 the
    // gauge goes to 1 and the fever shows when it arrives.
    const float value = static_cast<float>(sliderValue) / FULL_GAUGE;
    if (sliderValue == FULL_GAUGE)
        MoveGauge(value, {this, &LegendCrewScoreJudgementEventUI::ShowFever});
    else
        MoveGauge(value, {});
}

void LegendCrewScoreJudgementEventUI::ClearJudgementEventImage() {
    // The light goes out only after the gauge has run down to 0.
    MoveGauge(0, {this, &LegendCrewScoreJudgementEventUI::HideFever});
}

void LegendCrewScoreJudgementEventUI::ShowFever() {
    SceneObject& light = _judgmentEventLightAnimator->GetObject();
    // A light that is already on keeps its animation running instead of starting over.
    if (light.IsActiveSelf()) return;
    _normalCaption->SetActive(false);
    _eventCaption->SetActive(true);
    light.SetActive(true);
    _judgmentEventLightAnimator->Play("LegendCrew_light");
}

void LegendCrewScoreJudgementEventUI::HideFever() { _judgmentEventLightAnimator->GetObject().SetActive(false); }

void LegendCrewScoreJudgementEventUI::SetJudgement(Judgement judgement) {
    // Grades outside this range have no picture of their own; the last one stays, though the
    // animation still plays.
    if (judgement >= Judgement::Bad && judgement <= Judgement::Perfect)
        _judgementImage->SetSprite(_judgementSprites.at(static_cast<size_t>(judgement) - 1));
    _judgmentEventAnimator->GetObject().SetActive(true);
    _judgmentEventAnimator->Play("LegendCrew_judge");
}

void LegendCrewScoreJudgementEventUI::OffJudgement() {
    // Takes back the captions that ShowFever changed. The light isn't touched here, as HideFever
    // sees to it.
    _normalCaption->SetActive(true);
    _eventCaption->SetActive(false);
    _judgmentEventAnimator->GetObject().SetActive(false);
}
