/*
 * Runs one avatar: its outfit, its place in the scene and its motions. _avatarEquipInfo records
 * what is worn and _partsController shows it, so a change of clothes goes to both. Initialized and
 * Clear enclose each use from the pool: the first restores a neutral state, the second ends
 * whatever would go on. Motions reach _commonAnimation directly or from three looping tasks, whose
 * handles let Clear or a new start stop them. Whether springs and decorations are wanted is
 * stored, so that it can be applied anew when the quality level changes.
 */
#include "client/avatar/AvatarController.h"

#include "client/avatar/AvatarCanvas.h"
#include "client/avatar/AvatarPartsController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/DanceMotionUtility.h"
#include "client/avatar/MotionUtility.h"
#include "client/base/UniqueRandom.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/emoticons/AvatarEmoticonController.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/figure/SpringManager.h"

DESCRIBE(AvatarController, _partsController, _springManager, _commonAnimation, _avatarCanvas, _headBoneObject,
         _maxCoplueMotionCount, _maxShowPuzzleMotionCount)

using AvatarUtility::AnimationSubFolderType;
using AvatarUtility::GetAvatarAnimationClip;
using CostumeUtility::CostumeType;
using Costume = TableRow<CostumeCSVData>;

static constexpr float BlendTime = CommonAnimation::DEFAULT_BLEND_TIME;
// Comes on top of the length of the special motion; the queued base motion fills it.
static constexpr float PauseBetweenMotions = 5; // seconds

// ---- For its pool

GenderType AvatarController::Gender() const { return _partsController->Gender(); }

void AvatarController::Initialized() {
    // No call at once is needed, as the springs are set below by the current level anyway.
    QualityManager::AddListenerQualityChangeObject(this, /*ImmediatelyInvokeMyChangeQualityLevel=*/false);
    GetTransform().SetLocalPosition({});
    GetTransform().SetLocalRotation({});
    GetTransform().SetLocalScale({1, 1, 1});
    _commonAnimation->SetSpeed(1);
    _avatarEquipInfo = EquipAvatarInfo(Gender());
    // Also clears HasPlayersSkin, so an avatar fresh from the pool doesn't follow the player's
    // colour until it is given an outfit that does.
    SetSkinColor(_avatarEquipInfo.SkinColor);
    _partsController->Initialize();
    _avatarCanvas->Initialize();
    SetIsActiveSpringManager(true);
    _springManager->SetPaused(false);
    _isAvatarPause = false;
    SetIsActiveCostumeDeco(true);
    SetIsAutoDefaultIdleMotionChange(false);
}

void AvatarController::Clear() {
    QualityManager::RemoveListenerQualityChangeObject(this);
    _avatarEquipInfo.Clear();
    _partsController->SetLayer(0, 0, 0);
    _partsController->Clear();
    _avatarCanvas->Clear();
    // A loop left running would go on playing motions on an avatar that waits in its pool.
    for (TaskHandle* task : {&_autoIdleMotionChangeCor, &_coupleMotion, &_showPuzzleMotion}) task->Stop();
}

// ---- What it wears

void AvatarController::SetAvatarEquipInfo(const Messages::AvatarInfo& netAvatarInfo) {
    SetAvatarEquipInfo(EquipAvatarInfo(netAvatarInfo));
}

void AvatarController::SetAvatarEquipInfo(const EquipAvatarInfo& avatarInfo) {
    _avatarEquipInfo.RemoveAllCostume();
    _partsController->RemoveAllParts(/*isEquipDefaultParts=*/false); // most would be taken off again at once
    // Starts from the defaults of this avatar's own gender; only skin and costumes are taken from
    // the given outfit.
    if (&avatarInfo != &_avatarEquipInfo) _avatarEquipInfo = EquipAvatarInfo(Gender());
    _avatarEquipInfo.SetSkinOf(avatarInfo);
    _partsController->SetSkinColor(avatarInfo.SkinColor);
    // The given outfit may hold an older colour of the player, which would otherwise be seen until
    // the next LateUpdate.
    FollowPlayersSkin();
    for (const CostumeTypeIndexPair& worn : avatarInfo.GetEquipAllCostumeList())
        EquipCostume(worn.typeIndex(), worn.equipCostumeInfo.decoIndex);
    // Makes up for the default parts that the removal above left out, once and after all costumes.
    _partsController->DefaultPartsEquipAll();
}

void AvatarController::EquipCostume(int64_t costumeIndex, int64_t costumeDecoIndex) {
    Costume costume = CostumeUtility::GetCostumeTableData(costumeIndex);
    if (!costume || costume->IsDefaultCostume()) return;
    _avatarEquipInfo.EquipCostume(costumeIndex, costumeDecoIndex);
    // A costume of another type is only recorded; there is no part to show for it.
    if (costume->CostumeType == CostumeType::Parts) _partsController->SetEquip(costumeIndex, costumeDecoIndex);
}

void AvatarController::RemoveCostume(int64_t costumeIndex) {
    Costume costume = CostumeUtility::GetCostumeTableData(costumeIndex);
    if (!costume) return;
    _avatarEquipInfo.RemoveCostume(costumeIndex);
    if (costume->CostumeType == CostumeType::Parts)
        _partsController->RemoveParts(costumeIndex, /*isEquipDefaultParts=*/true);
}

void AvatarController::RemoveAllCostume() {
    _avatarEquipInfo.RemoveAllCostume();
    _partsController->RemoveAllParts(/*isEquipDefaultParts=*/true);
}

// The copy is needed: SetAvatarEquipInfo takes off all costumes in _avatarEquipInfo before it
// reads its argument, and would find nothing left to put on if given the member itself.
void AvatarController::RefreshAllCostume() { SetAvatarEquipInfo(EquipAvatarInfo(_avatarEquipInfo)); }

std::vector<Costume> AvatarController::GetOverlapPartsList(int64_t costumeIndex) const {
    return _avatarEquipInfo.GetOverlapPartsList(costumeIndex);
}

void AvatarController::SetSkinColor(Color skinColor) {
    _avatarEquipInfo.SkinColor = skinColor;
    // The colour now belongs to this avatar alone; with the flag still set, the next LateUpdate
    // would put the player's colour back.
    _avatarEquipInfo.HasPlayersSkin = false;
    _partsController->SetSkinColor(skinColor);
}

void AvatarController::LateUpdate() {
    CommonBehaviour::LateUpdate();
    // Asked in every frame, so a new colour of the player shows on each avatar with that skin
    // without anyone having to tell it.
    FollowPlayersSkin();
}

void AvatarController::FollowPlayersSkin() {
    const EquipAvatarInfo& player = NetDataManager::PlayerData().EquipAvatar;
    const bool isMine = _avatarEquipInfo.HasPlayersSkin && player.HasPlayersSkin; // nobody is signed in otherwise
    if (!isMine || _avatarEquipInfo.SkinColor == player.SkinColor) return;
    // Set directly, because SetSkinColor would clear HasPlayersSkin and so end the following after
    // one change.
    _avatarEquipInfo.SkinColor = player.SkinColor;
    _partsController->SetSkinColor(player.SkinColor);
}

// ---- Where it is seen

void AvatarController::SetAvatarParent(SceneObject* parent, int canvasSortingLayer, int canvasSortingOrder) {
    if (!parent) return;
    GetObject().SetParent(parent, /*keepWorld=*/false);
    SetAvatarLayer(parent, canvasSortingLayer, canvasSortingOrder);
}

void AvatarController::SetAvatarLayer(SceneObject* parent, int canvasSortingLayer, int canvasSortingOrder) {
    if (!parent) return;
    _partsController->SetLayer(parent->Layer(), canvasSortingLayer, canvasSortingOrder);
    _avatarCanvas->SetSorting(canvasSortingLayer, canvasSortingOrder + 1); // over its hat and what stands there
}

// Each flag chooses between switching off and merely holding still, for springs and for
// decorations. Resume with the flags used for the pause: what was switched off doesn't come back
// by lifting a pause, nor the other way round.
void AvatarController::SetAniResumePause(bool isActive, bool springActiveControll, bool decoActiveControll) {
    // Read by the loop of the show puzzle, which begins no motion while it is set.
    _isAvatarPause = !isActive;
    _commonAnimation->SetSpeed(isActive ? 1 : 0);
    _partsController->SetActiveFaceAutoBlink(isActive);
    if (decoActiveControll)
        SetIsActiveCostumeDeco(isActive);
    else
        _partsController->SetPause_PartsDeco(!isActive);
    if (springActiveControll)
        SetIsActiveSpringManager(isActive);
    else
        _springManager->SetPaused(!isActive);
}

bool AvatarController::IsActiveSpringManager() const { return _springManager->IsActive(); }

// Stores the wish and applies it as far as the quality level allows. Wanted springs stay off on a
// level without them, and come on by themselves when OnChangeQualityLevel calls this again with
// the stored wish.
void AvatarController::SetIsActiveSpringManager(bool isActive) {
    _isActiveSpringManager = isActive;
    _springManager->SetActive(isActive && QualityManager::IsActiveAvatarSpringManager());
}

void AvatarController::SetIsActiveCostumeDeco(bool isActive) {
    _isActiveCostumeDeco = isActive;
    _partsController->SetActive_PartsDeco(isActive);
}

void AvatarController::OnChangeQualityLevel(QualityLevelType) {
    SetIsActiveSpringManager(_isActiveSpringManager);
    SetIsActiveCostumeDeco(_isActiveCostumeDeco);
}

// ---- What it does

bool AvatarController::IsIdle() const {
    // False while a clip plays in place of the animator's states, whatever state that is in, so
    // the idle loop doesn't break into a dance.
    return _commonAnimation->IsPlayAnimatorController() && _commonAnimation->BaseAnimator()->IsIn("Idle");
}

void AvatarController::SetIsAutoDefaultIdleMotionChange(bool isChanging) {
    if (!isChanging)
        _autoIdleMotionChangeCor.Stop();
    else if (!_autoIdleMotionChangeCor.IsRunning())
        _autoIdleMotionChangeCor = StartTask(AutoDefaultIdleMotionChange());
}

Task<> AvatarController::AutoDefaultIdleMotionChange() {
    constexpr float ShortestPause = 2, LongestPause = 4, BlendPart = 0.05f;
    constexpr int FirstPose = 2, LastPose = 5;
    co_await Wait::NextFrame();
    while (true) {
        if (IsIdle()) co_await Wait::Seconds(Random::Range(ShortestPause, LongestPause));
        // Asked again, as another motion may have begun during the two to four seconds of waiting.
        if (IsIdle()) {
            const Ref<Animator>& states = _commonAnimation->BaseAnimator();
            // The upper bound is exclusive, hence the 1: the poses run from Idle_02 to Idle_05.
            const std::string pose = Format("Idle_{0:00}", Random::Range(FirstPose, LastPose + 1));
            states->CrossFade(pose, BlendPart * states->Length());
        }
        // Waits in every pass, idle or not; without it the loop would never hand back control
        // while another motion plays.
        co_await Wait::Seconds(1);
    }
}

void AvatarController::MyMotion() {
    if (!_avatarEquipInfo.IsEquipMotion()) return;
    // An equipped motion that the table doesn't know plays nothing.
    if (TableRow<MotionCSVData> motion = MotionUtility::GetMotionTableData(*_avatarEquipInfo.EquipMotion))
        _commonAnimation->CrossFade(MotionUtility::GetMotionAnimationClip(*motion), BlendTime);
}

void AvatarController::SetResultMotion(bool isSucces) {
    // Otherwise an idle pose could take over once the result has been shown.
    SetIsAutoDefaultIdleMotionChange(false);
    constexpr int Wins = 4, Losses = 2;
    // Gives 1 to 4 for a win and 1 or 2 for a loss, so a male winner with a 3 plays
    // Ingame_M_Up_Win3. The two constants must match the clips that there are.
    const int number = Random::Range(1, (isSucces ? Wins : Losses) + 1);
    const std::string clip = std::string("Ingame_") + (Gender() == GenderType::M ? "M" : "F") +
                             (isSucces ? "_Up_Win" : "_Up_Lose") + std::to_string(number);
    _commonAnimation->CrossFade(
        GetAvatarAnimationClip(Gender(), clip, AnimationSubFolderType::DefaultMotion, /*isDefaultResource=*/false),
        BlendTime);
}

void AvatarController::SetCoupleMotion(int randomSeed, bool isEquipCoupleMotion, bool isMale,
                                       const std::string& coupleMotionAnimationName) {
    // Stopped in both cases: a loop from an earlier call would soon fade over the equipped motion.
    _coupleMotion.Stop();
    if (!isEquipCoupleMotion) {
        _coupleMotion = StartTask(AutoCoupleIdleMotionChange(randomSeed, isMale));
        return;
    }
    _commonAnimation->Play(
        CoupleStoreUtility::GetCoupleAvatarAnimationClip(coupleMotionAnimationName, /*isDefaultResource=*/false));
}

Task<> AvatarController::AutoCoupleIdleMotionChange(int randomSeed, bool isMale) {
    // The number 3 stands for couple_M_0003 or couple_F_0003, depending on the side.
    auto load = [isMale](int number) {
        return GetAvatarAnimationClip(isMale ? GenderType::M : GenderType::F,
                                      Format(isMale ? "couple_M_{0:0000}" : "couple_F_{0:0000}", number),
                                      AnimationSubFolderType::CoupleMotion, /*isDefaultResource=*/false);
    };
    UniqueRandom numbers(1, _maxCoplueMotionCount + 1, randomSeed);
    const Shared<AnimationClip> base = load(1);
    _commonAnimation->Play(base);
    // The first number without a clip ends the loop, and the avatar stays with the base motion.
    while (Shared<AnimationClip> special = load(numbers.Get())) {
        _commonAnimation->CrossFade(special, BlendTime);
        _commonAnimation->CrossFadeQueued(base, BlendTime);
        // After a special motion of 3 seconds this waits 8, the last 5 of them filled by the
        // queued base motion.
        co_await Wait::Seconds(special->length + PauseBetweenMotions);
    }
}

void AvatarController::SetShowPuzzleMotion(int randomSeed) {
    _showPuzzleMotion.Stop();
    _showPuzzleMotion = StartTask(AutoShowPuzzleIdleMotionChange(randomSeed));
}

Task<> AvatarController::AutoShowPuzzleIdleMotionChange(int randomSeed) {
    co_await Wait::NextFrame();
    UniqueRandom numbers(1, _maxShowPuzzleMotionCount + 1, randomSeed);
    // Whatever isn't M counts as F, so that a clip is asked for with one of the two.
    const GenderType gender = NetDataManager::PlayerData().Gender == GenderType::M ? GenderType::M : GenderType::F;
    auto load = [gender](const std::string& name) {
        return GetAvatarAnimationClip(gender, "Showpuzzle_broadcast_" + name, AnimationSubFolderType::ShowPuzzle,
                                      /*isDefaultResource=*/false);
    };
    const Shared<AnimationClip> base = load("idle");
    while (true) {
        // In a pause no number is drawn and no motion begun; the loop looks again every second.
        if (!_isAvatarPause) {
            Shared<AnimationClip> special = load(Format("special_{0:00}", numbers.Get()));
            // A missing clip ends the loop for good, until SetShowPuzzleMotion starts it anew.
            if (!special) co_return;
            _commonAnimation->CrossFade(special, BlendTime);
            _commonAnimation->CrossFadeQueued(base, BlendTime);
            co_await Wait::Seconds(special->length + PauseBetweenMotions);
        }
        // Outside the condition, so that a paused avatar waits as well. It adds to the wait above:
        // a special motion of 3 seconds is followed by the next after 3 + 5 + 1 = 9.
        co_await Wait::Seconds(1);
    }
}

void AvatarController::ShowEmoticon(int64_t costumeIndex) {
    _avatarCanvas->GetEmoticonController()->Show(costumeIndex, /*isActionEmoticonLoop=*/true);
}

void AvatarController::HideEmoticon() { _avatarCanvas->GetEmoticonController()->Hide(); }

void AvatarController::PlayDanceMotion(int danceMotionIndex, bool isQueue, Shared<AnimationClip> danceMotionClip,
                                       Shared<AnimationClip> idleMotionClip) {
    // A clip from the caller goes first; the index counts only without one.
    if (!danceMotionClip) danceMotionClip = DanceMotionUtility::LoadDanceMotionClip(danceMotionIndex);
    _commonAnimation->CrossFade(std::move(danceMotionClip), BlendTime);
    // The idle clip is used only here, and follows when the dance has ended.
    if (isQueue) _commonAnimation->CrossFadeQueued(std::move(idleMotionClip), BlendTime);
}
