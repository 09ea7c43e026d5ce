/*
 * Runs a battle by itself, with invented dancers and grades drawn by chance. Start sets up the
 * song, the dancers and the stage, and Begin plays the intro before the arrow appears. From then
 * on ChangeMadi drives the show: in each new bar it decides whether the dancers are graded,
 * whether an effect is due and whether the show ends. The scores and runs that DanceOn keeps by
 * slot decide who leads the formation.
 */
#include "tests/rhythm/StageShow.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/screen/CameraManager.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/DanceMotionUtility.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageLoader.h"
#include "client/rhythm/stage/dancers/ExtremeModeLightEffectController.h"
#include "client/rhythm/stage/dancers/ExtremeModePlaneEffectController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/stage/titles/ExtremeFinishUI.h"
#include "client/rhythm/stage/titles/ExtremeTimeUI.h"
#include "client/rhythm/stage/titles/ExtremeWarningUI.h"
#include "client/rhythm/stage/titles/RidUvevFinish.h"
#include "engine/core/Random.h"
#include "engine/scene/Scenes.h"

DESCRIBE(StageShow, _stageLoader, _cameras, _dancers)

struct Performer {
    const char* name;
    GenderType gender;
    std::vector<int64_t> outfit;
    int skill; // the grade that he gets most of the time
};
// Slot 1 takes the first entry, so the plan may ask for one to six dancers; a seventh would read
// past the end.
static const Performer Performers[] = {
    {"Mina", GenderType::F, {107, 113, 118, 115, 304}, 4}, {"Theo", GenderType::M, {206, 208, 210, 322, 305}, 3},
    {"Kai", GenderType::M, {201, 202, 203, 204, 311}, 4},  {"Somchai", GenderType::F, {106, 109, 103, 112, 301}, 2},
    {"Lulu", GenderType::F, {101, 102, 111, 104}, 3},      {"Bo", GenderType::M, {207, 213, 212, 216}, 1}};

void StageShow::Start() {
    GameSystemBase::Start();
    NetDataManager::GameType() = GameType::ShowDancer; // the first dancer has the arrow
    Initialize(plan.musicIndex, plan.category, Gamemode{}, ::KeyNoteType{}, KeyNoteDifficulty{}, 1);
    BringDancers();
    Ref<::StageBase> stage = _stageLoader->LoadStageData(plan.stageIndex);
    // The controllers need the loaded stage and the dancers, so both come first.
    SetController(stage, _cameras, _dancers);
    CameraManager::Instance()->SetActiveCameraBrain(true);
    for (const char* bar : {"StatusBar", "ChatManager"}) Scenes::Find(bar)->SetActive(false);
    // A song of 120 beats a minute gives 1, the usual speed. The tempo is known only after
    // Initialize has been given the song.
    GetComponentInChildren<RidUvevFinish>()->Initialized(BPM() / 120);
    FadeInOut::Instance()->FadeIn();
    StartTask(Begin());
}

void StageShow::BringDancers() {
    std::vector<GameLobbyAvatarDataInfo> list;
    for (int slot = 1; slot <= plan.dancers; ++slot) {
        const Performer& performer = Performers[slot - 1];
        GameLobbyAvatarDataInfo dancer{.slotIndex = slot, .isRoomMaster = slot == 1};
        if (plan.TeamSetting == TeamSetting::Team) {
            using enum TeamColor;
            const bool isThree = plan.formation == TeamFormationType::TWO_TWO_TWO;
            // Three teams go red, blue, green, red, blue, green over slots 1 to 6. Otherwise the
            // remainder is 0 or 1, so red and blue alternate and green isn't reached.
            dancer.TeamColor = std::array{RED, BLUE, GREEN}[(slot - 1) % (isThree ? 3 : 2)];
            dancer.isNpc = dancer.TeamColor == BLUE;
        }
        dancer.userData.NickName = performer.name;
        dancer.userData.Gender = performer.gender;
        dancer.userData.Level = 7 * slot;
        dancer.userData.DancerGrade = slot;
        dancer.userData.EquipAvatar = EquipAvatarInfo(performer.gender);
        for (int64_t costume : performer.outfit) dancer.userData.EquipAvatar.EquipCostume(costume);
        list.push_back(dancer);
    }
    // Both lists are as long as the number of dancers and are read with slot - 1, as slots count
    // from 1.
    _scores.assign(plan.dancers, 0);
    _runs.assign(plan.dancers, 0);
    _dancers->Initialize();
    _dancers->SetAvatarInfo(list, GameType::RidUvev, plan.category, plan.TeamSetting, plan.formation);
}

Task<> StageShow::Begin() {
    StageBase()->SetStageObjectDirection(StageDirectionPlayType::Intro);
    float intro = _cameras->PlayWithType(CameraSetType::Intro, /*isChangeFixed=*/false);
    // The length of the intro is passed on before the wait for it begins, so the start of the game
    // and the end of the camera's intro are timed from the same moment.
    GameStartProcess(intro, 0);
    co_await Wait::Seconds(intro);
    StageBase()->SetStageObjectDirection(StageDirectionPlayType::Normal);
    _dancers->SetEnableArrow(/*isenable=*/true);
}

void StageShow::ChangeMadi(int madi) {
    GameSystemBase::ChangeMadi(madi);
    if (madi == plan.endMadi) StartTask(End());
    PlayExtreme(madi);
    // With the finish at 20 and the end at 28, the dancers are graded in bars 4, 6 and so on to
    // 20, then in 24 and 26; bar 22 is left free for the finish. Odd bars return here, so
    // finishMadi has to be even, at least 4 and below endMadi, or the finish never comes.
    if (madi < 4 || madi >= plan.endMadi || madi % 2 || (madi > plan.finishMadi && madi < plan.finishMadi + 4)) return;
    DanceOn(madi == plan.finishMadi);
}

void StageShow::DanceOn(bool isFinish) {
    using DanceMotionUtility::GetDanceMotionGroupList;
    auto motions = GetDanceMotionGroupList(isFinish ? DanceMotionType::Finish : DanceMotionType::Normal);
    // One clip is drawn for the whole group, so those who don't miss dance the same move.
    auto clip = DanceMotionUtility::LoadDanceMotionClip(motions[Random::Range(0, std::ssize(motions))]);
    for (int slot = 1; slot <= plan.dancers; ++slot) {
        const int luck = Random::Range(0, 10);
        // Luck runs from 0 to 9. Theo, with skill 3, gets 1 for a 9, 2 for a 7 or 8, 4 for a 0 and
        // 3 for the other six. The clamp turns Bo's 1 - 2 into 0, which is a miss. In the finish
        // slots 1 to 3 get a 4 whatever they draw.
        int grade = Performers[slot - 1].skill - (luck > 8 ? 2 : luck > 6 ? 1 : 0) + (luck == 0 ? 1 : 0);
        grade = std::clamp(isFinish && slot < 4 ? 4 : grade, 0, 4);
        int& run = _runs[slot - 1];
        run = grade == 4 ? run + 1 : 0;
        _scores[slot - 1] += grade * 100;
        // The first 4 in a row shows 0, the second 1 and the third 2; any lower grade sets the run
        // back to 0.
        _dancers->ShowJudgement(slot, static_cast<Judgement>(grade), std::max(run - 1, 0), /*isJudgeMentAction=*/true);
        _dancers->ShowAvatarFinishPlaneEffect(slot, isFinish, static_cast<Judgement>(grade));
        if (grade)
            _dancers->PlayAnimation(slot, clip, 0);
        else
            _dancers->PlayAnimationMiss(slot);
    }
    // This comes after the loop, since the leader is known only when every dancer has the points
    // of this bar.
    if (plan.TeamSetting == TeamSetting::Team)
        _dancers->ChangeFormationToRank(_dancers->GetAvatarInfo(Leader())->GamelobbyAvatarData.TeamColor);
    else
        _dancers->ChangeFormationToRank(Leader());
    if (!isFinish) return;
    FinishAction(CameraSetType::Finish, StageDirectionPlayType::Finish, OnceBeatTime * 4, {});
    GetComponentInChildren<RidUvevFinish>()->PlayFinish();
}

void StageShow::PlayExtreme(int madi) {
    auto floors = GetComponentInChildren<ExtremeModePlaneEffectController>();
    auto lights = GetComponentInChildren<ExtremeModeLightEffectController>();
    // With the finish at 20 this is bar 24: the warning comes in 18, the time display in 23, the
    // effects in 24, and they are cleared in 27 when the end is 28. The end has to lie at least
    // two bars after this one, or clearing wouldn't come after the start.
    const int begin = plan.finishMadi + 4;
    if (madi == begin - 6) GetComponentInChildren<ExtremeWarningUI>()->ShowUI();
    if (madi == begin - 1) GetComponentInChildren<ExtremeTimeUI>()->ShowUI();
    if (madi == begin) {
        StageBase()->SetStageObjectDirection(StageDirectionPlayType::Extreme);
        for (const auto& dancer : _dancers->GameModeAvatarData()) {
            const int slot = dancer.GamelobbyAvatarData.slotIndex;
            floors->PlayEffect(slot, dancer.GameModeAvatar.Value()->HeadBoneTransform());
            lights->PlayEffect(slot, dancer.GameModeAvatar.Value()->HeadBoneTransform());
        }
    }
    if (madi != plan.endMadi - 1) return;
    floors->Clear();
    lights->Clear();
    GetComponentInChildren<ExtremeFinishUI>()->ShowUI();
}

// The first of equal scores wins: 300, 400, 400 gives slot 2. One is added because slots start at
// 1.
int StageShow::Leader() const { return static_cast<int>(std::ranges::max_element(_scores) - _scores.begin()) + 1; }

Task<> StageShow::End() {
    _cameras->PlayWithType(CameraSetType::Result, /*isChangeFixed=*/false);
    _dancers->PlayResultMotion(/*success=*/true);
    co_await Wait::Seconds(5);
    // Set after the five seconds, so that whoever watches IsOver still sees the result motion.
    _isOver = true;
}
