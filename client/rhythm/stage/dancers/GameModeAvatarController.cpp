/*
 * Borrows avatars for the participants who have a place in the formation, dresses them and keeps
 * them with their data in one list, which the other methods walk or search by slot. SetAvatarInfo
 * fills that list in sorted order, and the order matters later, since the first entry can be the
 * one that gets the arrow. Initialize has to load the clips before the dancers are set to idle,
 * and a later call ties the finish effects to the heads that are there by then. Removing a dancer
 * stops its waiting motion and hands the avatar back.
 */
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"

#include "client/app/screen/CameraManager.h"
#include "client/avatar/AvatarCanvas.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/stage/dancers/HeadArrowController.h"
#include "client/rhythm/stage/dancers/JudgeMentAvatarEffectController.h"
#include "client/rhythm/stage/dancers/StageAvatarFormationController.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/emoticons/AvatarChatController.h"
#include "client/ui/motion/CommonAnimation.h"
#include "client/ui/motion/ObjectPositionTracker.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/render/Camera.h"

DESCRIBE(GameModeAvatarController, _formationController, _judgeMentAvatarEffectController, _headArrowController,
         _finishAvatarEffects)

static constexpr float BlendTime = CommonAnimation::DEFAULT_BLEND_TIME;

void GameModeAvatarController::GameModeAvatarInfo::Clear() {
    // The waiting motion goes first, so that it can't start a dance on an avatar that has been
    // given back.
    ClearWaitTransitionCor();
    GameModeAvatar.Release();
}

Shared<AnimationClip> GameModeAvatarController::GenderMotions::Get(GenderType gender, int index) const {
    // A gender other than F uses the male clips. An index outside the list gives none instead of
    // reading past the end.
    const auto& clips = gender == GenderType::F ? female : male;
    return index >= 0 && index < std::ssize(clips) ? clips[index] : nullptr;
}

// ---- Before the song

void GameModeAvatarController::Initialize() {
    // The clips come first, because the random draws below take their ranges from the number of
    // clips that were found.
    LoadClips();
    // Works on the dancers already in the list, so a call before SetAvatarInfo ties no effect to a
    // head.
    TargetFinishEffects();
    _resultMotionRandom = UniqueRandom(0, static_cast<int>(_resultMotions.male.size()));
    _resultFailMaleMoationRandom = UniqueRandom(0, static_cast<int>(_resultFailMotions.male.size()));
    _resultFailFemaleMoationRandom = UniqueRandom(0, static_cast<int>(_resultFailMotions.female.size()));
    if (_judgeMentAvatarEffectController) _judgeMentAvatarEffectController->Initialize();
}

void GameModeAvatarController::LoadClips() {
    // The places in the name are 0 for the capital letter, 1 for the number and 2 for the small
    // letter. This line asks for Ingame_F_Up_Win1 to Ingame_F_Up_Win5 and the same with M, and the
    // idle line for animation_f_dance_idle01.
    _resultMotions = LoadMotions("Ingame_{0}_Up_Win{1}", 5);
    _resultFailMotions = LoadMotions("Ingame_{0}_Up_Lose{1}", 3);
    _missMotions = LoadMotions("Ingame_{0}_Up_Miss{1}", 1);
    _idleMotions = LoadMotions("animation_{2}_dance_idle0{1}", 1);
}

GameModeAvatarController::GenderMotions GameModeAvatarController::LoadMotions(const char* name, int count) {
    auto load = [&](GenderType gender, const char* letter, const char* smallLetter) {
        std::vector<Shared<AnimationClip>> clips;
        // Numbers start at 1, list positions at 0. A clip that isn't found is left out and the
        // later ones move up: without Lose2, position 1 holds Lose3 and the list has two entries.
        for (int number = 1; number <= count; ++number)
            if (auto clip = AvatarUtility::GetAvatarAnimationClip(gender, Format(name, letter, number, smallLetter),
                                                                  AvatarUtility::AnimationSubFolderType::DefaultMotion,
                                                                  /*isDefaultResource=*/false))
                clips.push_back(clip);
        return clips;
    };
    return {.female = load(GenderType::F, "F", "f"), .male = load(GenderType::M, "M", "m")};
}

void GameModeAvatarController::TargetFinishEffects() {
    for (const GameModeAvatarInfo& dancer : _gameModeAvatarData) {
        // Slot 0 becomes -1, which as an unsigned number is larger than the size of the list, so
        // the one comparison below rejects it too.
        const size_t place = dancer.GamelobbyAvatarData.slotIndex - 1;
        const Ref<AvatarController> avatar = dancer.GameModeAvatar.Value();
        if (avatar && place < _finishAvatarEffects.size() && _finishAvatarEffects[place])
            _finishAvatarEffects[place]->SetTarget(avatar->HeadBoneTransform());
    }
}

bool GameModeAvatarController::SetAvatarInfo(std::vector<GameLobbyAvatarDataInfo> avatarBaseList, GameType gameType,
                                             GameCategory gameCategory, TeamSetting teamSetting,
                                             TeamFormationType teamFormationType) {
    if (!_formationController) return false;
    // Since false sorts before true, the room master comes first, then the others by team and by
    // slot. In a private game the team counts as None for everybody: with slot 3 as master, slots
    // 1, 2 and 3 are placed as 3, 1, 2.
    std::ranges::stable_sort(avatarBaseList, {}, [teamSetting](const GameLobbyAvatarDataInfo& dancer) {
        const TeamColor team = teamSetting == TeamSetting::Private ? TeamColor::None : dancer.TeamColor;
        return std::tuple(!dancer.isRoomMaster, team, dancer.slotIndex);
    });
    // The formation must be set up before PlaceAvatar asks it for places, and when it refuses, no
    // avatar has been borrowed yet.
    if (!_formationController->Initialize(avatarBaseList, gameType, gameCategory, teamSetting, teamFormationType))
        return false;
    for (GameLobbyAvatarDataInfo& dancer : avatarBaseList) PlaceAvatar(std::move(dancer));
    PlayAnimationIdleAllAvatar();
    // A speed set before these dancers came has to reach their animators now. The initial 0 means
    // that none has been set.
    if (_speed > 0) ChangeSpeedCallback(_speed);
    return true;
}

void GameModeAvatarController::PlaceAvatar(GameLobbyAvatarDataInfo dancer) {
    // Asked before the loan, so that no avatar is taken for somebody without a place.
    if (!_formationController->GetMemberTransform(dancer.slotIndex, dancer.TeamColor)) return;
    const UserInfo& user = dancer.userData;
    AvatarManager::Loan loan = AvatarManager::Instance()->Take(user.Gender);
    if (!loan) return;
    Ref<AvatarController> avatar = loan.Value();
    _formationController->AttachAvatar(avatar, dancer.slotIndex, dancer.TeamColor);
    avatar->SetAvatarEquipInfo(user.EquipAvatar);
    // A dancer who isn't in a couple gets -1 in place of a ring.
    avatar->AvatarCanvas()->SetAvatarInfo(user.NickName, user.Level, user.DancerGrade,
                                          user.Couple.IsCouple() ? user.Couple.RingId() : -1, user.Fam);
    avatar->AvatarCanvas()->ShowAvatarInfo();
    // The moves come last, because user refers into dancer. The list entry now holds the loan, and
    // the empty last member means that no motion is waiting.
    _gameModeAvatarData.push_back({std::move(dancer), std::move(loan), {}});
}

// ---- Who stands where

GameModeAvatarController::GameModeAvatarInfo* GameModeAvatarController::GetAvatarInfo(int slotIndex) {
    if (slotIndex <= 0) return nullptr;
    // Looks at the first six entries at most. The result points into the list itself, so it must
    // not be kept across a removal.
    const std::span searched(_gameModeAvatarData.data(), std::min<size_t>(_gameModeAvatarData.size(), MaxPlayCount));
    auto dancer = std::ranges::find(searched, slotIndex,
                                    [](const GameModeAvatarInfo& info) { return info.GamelobbyAvatarData.slotIndex; });
    return dancer == searched.end() ? nullptr : &*dancer;
}

Ref<AvatarController> GameModeAvatarController::AvatarOf(int slotIndex) {
    GameModeAvatarInfo* dancer = GetAvatarInfo(slotIndex);
    return dancer ? dancer->GameModeAvatar.Value() : nullptr;
}

Ref<Transform> GameModeAvatarController::GetSlotIndexAvatarPositionTransform(int slotIndex) {
    Ref<AvatarController> avatar = AvatarOf(slotIndex);
    // The avatar hangs below its place in the formation, so the parent is that place. An avatar
    // without a parent gives none.
    return avatar && avatar->GetObject().Parent() ? &avatar->GetObject().Parent()->GetTransform() : nullptr;
}

void GameModeAvatarController::ChangeFormationToRank(int currentRankerIndex) {
    if (_formationController) _formationController->ChangeFormationToRank(currentRankerIndex);
}

void GameModeAvatarController::ChangeFormationToRank(TeamColor currentRankerTeamColor) {
    if (_formationController) _formationController->ChangeFormationToRank(currentRankerTeamColor);
}

void GameModeAvatarController::RemoveAvatar(int slotIndex) {
    GameModeAvatarInfo* dancer = GetAvatarInfo(slotIndex);
    if (!dancer) return;
    if (_judgeMentAvatarEffectController) {
        _judgeMentAvatarEffectController->RemoveJudgement(slotIndex);
        _judgeMentAvatarEffectController->RemoveXperfectEfeect(slotIndex);
    }
    SetFinishEffect(slotIndex, /*isShown=*/false);
    // Has to come before the dancer is cleared and erased: the arrow's owner is looked up in the
    // same list, and is compared with an avatar that Clear releases.
    if (_headArrowController && AvatarWithArrow() == dancer->GameModeAvatar.Value()) SetEnableArrow(/*isenable=*/false);
    dancer->Clear();
    // The pointer becomes an index by subtracting the start of the list. Erasing moves the later
    // dancers down, so dancer is no longer valid afterwards.
    _gameModeAvatarData.erase(_gameModeAvatarData.begin() + (dancer - _gameModeAvatarData.data()));
}

void GameModeAvatarController::RemoveAllAvatar() {
    for (GameModeAvatarInfo& dancer : _gameModeAvatarData) dancer.Clear();
    _gameModeAvatarData.clear();
}

// ---- What they do

void GameModeAvatarController::PlayIdle(const GameModeAvatarInfo& dancer) {
    if (Ref<AvatarController> avatar = dancer.GameModeAvatar.Value())
        avatar->AvatarAnimator()->CrossFade(_idleMotions.Get(dancer.GamelobbyAvatarData.userData.Gender), BlendTime);
}

void GameModeAvatarController::PlayMiss(const GameModeAvatarInfo& dancer) {
    Ref<AvatarController> avatar = dancer.GameModeAvatar.Value();
    if (!avatar) return;
    const GenderType gender = dancer.GamelobbyAvatarData.userData.Gender;
    avatar->AvatarAnimator()->CrossFade(_missMotions.Get(gender), BlendTime);
    // Queued behind the miss, so that the dancer goes back to idling when that clip is over.
    avatar->AvatarAnimator()->CrossFadeQueued(_idleMotions.Get(gender), BlendTime);
}

void GameModeAvatarController::PlayDance(const Ref<AvatarController>& avatar, const Shared<AnimationClip>& clip,
                                         int motionIndex) {
    avatar->PlayDanceMotion(motionIndex, /*isQueue=*/true, clip, _idleMotions.Get(avatar->Gender()));
}

void GameModeAvatarController::PlayAnimation(int slotIndex, const Shared<AnimationClip>& clip, int motionIndex) {
    GameModeAvatarInfo* dancer = GetAvatarInfo(slotIndex);
    if (!dancer || !dancer->GameModeAvatar.Value()) return;
    // A newer motion replaces the one that still waits, so a dancer has no more than one pending
    // and an old one can't cut in later.
    dancer->ClearWaitTransitionCor();
    // In the middle of a blend the dance waits in a task, otherwise it starts in this call. The
    // task gets the loan and not the list entry, which may move or vanish while it waits.
    if (dancer->GameModeAvatar.Value()->AvatarAnimator()->IsTransitionState())
        dancer->waitTransitionCor = StartTask(PlayDanceLater(dancer->GameModeAvatar, clip, motionIndex));
    else
        PlayDance(dancer->GameModeAvatar.Value(), clip, motionIndex);
}

// Two clips at most can be seen at once: a third would make the dancer jump.
Task<> GameModeAvatarController::PlayDanceLater(AvatarManager::Loan avatar, Shared<AnimationClip> clip,
                                                int motionIndex) {
    // Waits until the blend is over, but no longer than one blend time, after which the dance
    // starts even if the animator is still in transition. An avatar that is gone ends the wait
    // early.
    for (float waited = 0; waited < BlendTime; waited += Clock::DeltaTime()) {
        if (!avatar.Value() || !avatar.Value()->AvatarAnimator()->IsTransitionState()) break;
        co_await Wait::NextFrame();
    }
    // Looked up again, since the avatar can have gone during the frames that were waited.
    if (avatar.Value()) PlayDance(avatar.Value(), clip, motionIndex);
}

void GameModeAvatarController::PlayAnimationMiss(int slotIndex) {
    if (GameModeAvatarInfo* dancer = GetAvatarInfo(slotIndex)) PlayMiss(*dancer);
}

void GameModeAvatarController::PlayAnimationIdleAllAvatar() {
    for (const GameModeAvatarInfo& dancer : _gameModeAvatarData) PlayIdle(dancer);
}

void GameModeAvatarController::PlayResultMotion(bool success) {
    for (const GameModeAvatarInfo& dancer : _gameModeAvatarData) {
        SetFinishEffect(dancer.GamelobbyAvatarData.slotIndex, /*isShown=*/false); // no bar follows that would do it
        Ref<AvatarController> avatar = dancer.GameModeAvatar.Value();
        if (!avatar) continue;
        const GenderType gender = dancer.GamelobbyAvatarData.userData.Gender;
        int index;
        if (success) {
            // Women and men share this draw, whose range is the number of male clips.
            index = _resultMotionRandom.Get();
        } else {
            // Both are drawn for a losing dancer whatever the gender, so the two sequences advance
            // together. Dancers without an avatar were skipped above and use up no draw.
            const int female = _resultFailFemaleMoationRandom.Get(), male = _resultFailMaleMoationRandom.Get();
            index = gender == GenderType::F ? female : male;
        }
        const GenderMotions& motions = success ? _resultMotions : _resultFailMotions;
        avatar->AvatarAnimator()->CrossFade(motions.Get(gender, index), BlendTime);
    }
}

void GameModeAvatarController::ChangeSpeedCallback(float speed) {
    // Kept even when nobody is on the stage yet, since SetAvatarInfo applies it to dancers who
    // come later.
    _speed = speed;
    for (const GameModeAvatarInfo& dancer : _gameModeAvatarData)
        if (Ref<AvatarController> avatar = dancer.GameModeAvatar.Value()) avatar->AvatarAnimator()->SetSpeed(speed);
}

// ---- What shows around them

Ref<AvatarController> GameModeAvatarController::AvatarWithArrow() {
    const ::GameType game = NetDataManager::GameType();
    // Here the arrow belongs to the dancer in the player's own slot, wherever that one stands in
    // the list.
    if (game == GameType::RidUvev) return AvatarOf(NetDataManager::GameRoomNetData().MySlotIndex());
    // Here it is the first in the list, which the sorting in SetAvatarInfo makes the room master
    // if that one was placed. Other games have no dancer with an arrow.
    const bool hasFirst = game == GameType::ShowDancer && !_gameModeAvatarData.empty();
    return hasFirst ? _gameModeAvatarData[0].GameModeAvatar.Value() : nullptr;
}

void GameModeAvatarController::SetHeadArrow() {
    if (!_headArrowController) return;
    if (Ref<AvatarController> avatar = AvatarWithArrow())
        _headArrowController->EnableHeadArrow(avatar->HeadBoneTransform());
    // The arrow is only tied to the head here and stays hidden until SetEnableArrow shows it.
    _headArrowController->SetEnable(/*isEnable=*/false);
}

void GameModeAvatarController::SetEnableArrow(bool isenable) {
    if (_headArrowController && AvatarWithArrow()) _headArrowController->SetEnable(isenable);
}

void GameModeAvatarController::ShowJudgement(int slotIndex, Judgement judgement, int xPerfect, bool isJudgeMentAction) {
    Ref<AvatarController> avatar = AvatarOf(slotIndex);
    const auto& cameras = CameraManager::Instance();
    // The camera is read only after the manager is known to be there. Without the dancer, the
    // manager or the effect controller, nothing shows.
    if (avatar && cameras && _judgeMentAvatarEffectController)
        _judgeMentAvatarEffectController->ShowJudgement(slotIndex, judgement, xPerfect, avatar,
                                                        &cameras->ObjectCamera()->GetTransform(), isJudgeMentAction);
}

void GameModeAvatarController::SetFinishEffect(int slotIndex, bool isShown) {
    // As in TargetFinishEffects, slot 0 turns into a huge number and fails the range check.
    const size_t place = slotIndex - 1;
    if (place < _finishAvatarEffects.size() && _finishAvatarEffects[place])
        _finishAvatarEffects[place]->GetObject().SetActive(isShown);
}

void GameModeAvatarController::ShowAvatarFinishPlaneEffect(int slotIndex, bool isFinish, Judgement judgement) {
    // A miss hides the effect even on a finish, so one that was showing from before goes away.
    SetFinishEffect(slotIndex, isFinish && judgement != Judgement::Miss);
}

void GameModeAvatarController::ShowAvatarFinishPlaneEffectLordOfStar(bool isFinish, Judgement playerJudgment,
                                                                     Judgement npcJudgement) {
    for (const GameModeAvatarInfo& dancer : _gameModeAvatarData) {
        const GameLobbyAvatarDataInfo& data = dancer.GamelobbyAvatarData;
        // Red dancers go by the player's judgement and blue ones by the NPC's. On a finish with a
        // hit by the player and a miss by the NPC, the red effects come on and the blue ones stay
        // as they were.
        const bool hasHit = (data.TeamColor == TeamColor::RED && playerJudgment != Judgement::Miss) ||
                            (data.TeamColor == TeamColor::BLUE && npcJudgement != Judgement::Miss);
        // When it isn't a finish, the effects of both teams are hidden, whatever the judgements
        // were.
        if (hasHit || !isFinish) SetFinishEffect(data.slotIndex, isFinish);
    }
}

void GameModeAvatarController::PushChatMessage(int slotIndex, const std::string& message) {
    if (Ref<AvatarController> avatar = AvatarOf(slotIndex)) avatar->AvatarCanvas()->ChatController()->Show(message);
}

void GameModeAvatarController::PushChatEmoticon(int slotIndex, int64_t emoticonIndex) {
    // Passing the number instead of a text is what makes the chat show an emoticon.
    if (Ref<AvatarController> avatar = AvatarOf(slotIndex))
        avatar->AvatarCanvas()->ChatController()->Show(emoticonIndex);
}
