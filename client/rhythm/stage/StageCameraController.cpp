/*
 * Plays sets of cameras by type, one task at a time. Initialize collects the sets that belong to
 * every stage, and Setup, which must come after it, adds the intro of the current one. A sequence
 * plays its sets in order and then asks for random ones through a flag that Update reads; random
 * sets follow each other until another type is requested. A fixed set stays until a request may
 * replace it.
 */
#include "client/rhythm/stage/StageCameraController.h"

#include "engine/core/Random.h"

DESCRIBE_ENUM(CameraSetType, None, Intro, Random, Reaction, Finish, Result, Fixed)
DESCRIBE(StageCameraSetWithStage, stageIndex, camSets)
DESCRIBE(StageCameraController, _introGroupTaggedByStage, _randomSet, _reactionSet, _finishSet, _resultSet, _fixedSet)

static void SwitchOff(const StageCameraController::Sets& sets) {
    for (const Ref<StageCameraSet>& set : sets)
        if (set) set->EnableCameraSet(/*enable=*/false, /*sync=*/false, StageCameraController::DISABLE_PRIORITY);
}

static void ApplyBPMSpeed(const StageCameraController::Sets& sets, float speed) {
    for (const Ref<StageCameraSet>& set : sets)
        if (set) set->ApplySpeed(speed);
}

void StageCameraController::Initialize() {
    // This also drops the intro that Setup added, so Setup has to follow each time.
    _allManagedSet.clear();
    for (const Sets* sets : {&_randomSet, &_reactionSet, &_finishSet, &_resultSet, &_fixedSet})
        _allManagedSet.insert(_allManagedSet.end(), sets->begin(), sets->end());
}

void StageCameraController::Setup(int stageIndex, Action<void(CameraSetType)> onSetFullyFinished) {
    _onSetFullyFinished = std::move(onSetFullyFinished);
    for (const StageCameraSetWithStage& intro : _introGroupTaggedByStage) {
        if (intro.stageIndex != stageIndex) {
            // The intros of other stages never enter the managed list, so DisableAllSet wouldn't
            // reach them; they are switched off here.
            SwitchOff(intro.camSets);
            continue;
        }
        _currentIntroSet = intro.camSets;
        _allManagedSet.insert(_allManagedSet.begin(), intro.camSets.begin(), intro.camSets.end());
    }
    ApplyBPMSpeed(_allManagedSet, 1);
}

void StageCameraController::Update() {
    Base::Update();
    // A fixed camera isn't displaced by this automatic change.
    if (_switchToRandomCam) PlayWithType(CameraSetType::Random, /*isChangeFixed=*/false);
}

const StageCameraController::Sets& StageCameraController::SetsOf(CameraSetType type) const {
    static const Sets none;
    switch (type) {
    case CameraSetType::Intro: return _currentIntroSet;
    case CameraSetType::Random: return _randomSet;
    case CameraSetType::Reaction: return _reactionSet;
    case CameraSetType::Finish: return _finishSet;
    case CameraSetType::Result: return _resultSet;
    case CameraSetType::Fixed: return _fixedSet;
    default: return none;
    }
}

float StageCameraController::GetTotalTimeLength(CameraSetType type) const {
    // Random sets go on without end, so they have no total length.
    if (type == CameraSetType::Random) return 0;
    float seconds = 0;
    for (const Ref<StageCameraSet>& set : SetsOf(type))
        if (set) seconds += set->TotalAnimationTime();
    return seconds;
}

void StageCameraController::OnBPMSpeedNormalizedModified(float speedNormalized) {
    // Only the reaction follows the tempo; the other sets keep the speed of 1 from Setup.
    ApplyBPMSpeed(_reactionSet, speedNormalized);
}

void StageCameraController::DisableAllSet() { SwitchOff(_allManagedSet); }

float StageCameraController::PlayWithType(CameraSetType type, bool isChangeFixed) {
    return PlayWithTypeInternal(type, /*preventRandomReplay=*/true, isChangeFixed);
}

float StageCameraController::PlayWithTypeInternal(CameraSetType type, bool preventRandomReplay, bool isChangeFixed) {
    bool isRandom = type == CameraSetType::Random;
    // Asking for random sets while they run must not cut the current one short.
    if (isRandom && preventRandomReplay && _currentCamTypePlaying == CameraSetType::Random) return 0;
    // A new request replaces the pending change to random sets, even when it is refused on the
    // next line.
    _switchToRandomCam = false;
    if (type == CameraSetType::None || (_currentCamTypePlaying == CameraSetType::Fixed && !isChangeFixed)) return 0;
    // The old task is stopped first, or it would wake later and switch its own sets over the new
    // ones.
    _playing.Stop();
    DisableAllSet();
    _currentCamTypePlaying = type;
    _playing = StartTask(isRandom ? PlayRandom(DrawRandomSet()) : PlaySequence(SetsOf(type), type));
    return GetTotalTimeLength(type);
}

// The list is taken by value, so the task has its own copy across the waits.
Task<> StageCameraController::PlaySequence(Sets sets, CameraSetType setType) {
    bool stays = setType == CameraSetType::Fixed;
    for (const Ref<StageCameraSet>& set : sets) {
        if (!set) continue;
        SetEnableSet(set, /*enable=*/true);
        co_await Wait::Seconds(set->TotalAnimationTime());
        // A fixed set stays switched on after its time is over.
        if (!stays) SetEnableSet(set, /*enable=*/false);
    }
    // Set before the callback: if that one plays another type, the request clears the flag again,
    // and no random set takes its place.
    _switchToRandomCam = !stays;
    _onSetFullyFinished(setType);
}

Ref<StageCameraSet> StageCameraController::DrawRandomSet() {
    int count = static_cast<int>(_randomSet.size());
    if (count < 2) return count ? _randomSet[0] : nullptr;
    // Draws again until the number differs from the last, so two sets take turns. With fewer than
    // two the loop would have no other number to find, hence the early return.
    int index = _prevRandomIndex;
    while (index == _prevRandomIndex) index = Random::Range(0, count);
    _prevRandomIndex = index;
    // An empty entry is replaced by the first set.
    return _randomSet[index] ? _randomSet[index] : _randomSet[0];
}

Task<> StageCameraController::PlayRandom(Ref<StageCameraSet> camSet) {
    if (!camSet) co_return;
    SetEnableSet(camSet, /*enable=*/true);
    co_await Wait::Seconds(camSet->TotalAnimationTime());
    _onSetFullyFinished(CameraSetType::Random);
    if (_currentCamTypePlaying != CameraSetType::Random) co_return; // whoever was told has asked for something else
    // The type is still Random here, so the guard against a replay has to be off for the next set
    // to start.
    PlayWithTypeInternal(CameraSetType::Random, /*preventRandomReplay=*/false, /*isChangeFixed=*/false);
}

void StageCameraController::SetEnableSet(const Ref<StageCameraSet>& camSet, bool enable) {
    if (!camSet) return;
    // The same set twice in a row, such as the only random one, has to be started anew.
    if (enable && camSet == _prevSet)
        camSet->Replay(ENABLE_PRIORITY);
    else
        camSet->EnableCameraSet(enable, /*sync=*/true, enable ? ENABLE_PRIORITY : DISABLE_PRIORITY);
    _prevSet = camSet;
}
