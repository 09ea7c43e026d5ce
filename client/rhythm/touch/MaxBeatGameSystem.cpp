/*
 * Runs the game from chart to report. Initialize loads the rows whose lanes exist, SpawnNotes
 * turns due rows into flying notes, and the note controller calls back with judgements, which are
 * counted, shown on the buttons and gathered until ReportMadi hands them on and empties the list.
 * A finish note takes over the buttons from its appearance until EndFinish, which a timer calls
 * some bars after its judgement. Once the music state is State_End, late judgements are neither
 * counted nor shown.
 */
#include "client/rhythm/touch/MaxBeatGameSystem.h"

#include "client/app/sound/SoundManagerEntryExtension.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageDirectionPlayType.h"
#include "client/rhythm/touch/MaxBeatFadeInOut.h"
#include "client/rhythm/touch/MaxBeatFinishUI.h"
#include "client/rhythm/touch/MaxBeatInputObject.h"
#include "client/rhythm/touch/MaxBeatJudgeMentComboUI.h"
#include "client/rhythm/touch/MaxBeatLongNote.h"
#include "client/rhythm/touch/MaxBeatMusicUtility.h"
#include "client/rhythm/touch/MaxBeatNoteController.h"
#include "client/rhythm/touch/MaxBeatNotePositionInfo.h"
#include "client/rhythm/touch/MaxBeatShortNote.h"
#include "engine/tween/Tween.h"

DESCRIBE(MaxBeatInputLayout, KeyNoteType, RootObject, InputObjectList)
DESCRIBE(MaxBeatGameSystem, _maxBeatNotePositionInfo, _noteController, _maxBeatInputLayouts, _maxBeatJudgeMentComboUI,
         _maxBeatFinishUI, _maxBeatFadeInOut, _judgeMentNormalNoteRateContoller, _judgeMentSlideNoteRateContoller,
         _judgeMentFinishRateContoller, _startNoteScale, _endNoteScale, _prevTime, _maxBeatjudgeMentTime,
         _longMiddleJudgeMentCheckTick)

static constexpr int FinishMadiCount = 4;
static constexpr float FinishPrevTime = 2; // the flight of a finish note, in seconds

void MaxBeatGameSystem::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                   KeyNoteDifficulty difficulty, int randomSeed) {
    TouchGameSystem::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    // EnableNotes reaches just the layout of the current key count, so all the others have to be
    // hidden here.
    for (const MaxBeatInputLayout& layout : _maxBeatInputLayouts) layout.RootObject->SetActive(false);
    EnableNotes(false);
    // At 240 beats a minute this passes 2, and the title plays twice as fast.
    _maxBeatFinishUI->Initialized(BPM() / 120);
    CreateSkillList(musicIndex, randomSeed);
    _noteController->CreatenoteObject({this, &MaxBeatGameSystem::CheckMaxBeatJudgeMentCallback},
                                      {this, &MaxBeatGameSystem::CheckMaxBeatLongMiddleJudgeMentCallback});
}

// ---- The chart

void MaxBeatGameSystem::CreateSkillList(int musicIndex, int randomSeed) {
    constexpr int SpareMotions = 10, FinishMotions = 5;
    if (!MusicInfo()) return;
    _skillList = MaxBeatMusicUtility::GetMaxBeatChartData(musicIndex, KeyNoteType, Difficulty())
                     .Where([this](const MaxBeatNoteCSVData& row) { return IsPlayable(row); });
    // One motion for every two bars, and some to spare: a song from bar 4 to bar 84 asks for 40 +
    // 10 = 50.
    DrawMotions((MusicInfo()->EndMadi - MusicInfo()->StartMadi) / 2 + SpareMotions, FinishMotions, randomSeed);
}

// A chart may name lanes that this number of keys hasn't.
bool MaxBeatGameSystem::IsPlayable(const MaxBeatNoteCSVData& row) const {
    auto hasLane = [this](MaxBeatInputKeyType key) {
        return bool(_maxBeatNotePositionInfo->GetPath(KeyNoteType, key));
    };
    // A path of one lane is refused because StartLongNote reads the second element of any path
    // that isn't empty.
    return hasLane(row.InputKeyType) && row.MoveLongNotePath.size() != 1 &&
           std::ranges::all_of(row.MoveLongNotePath, hasLane);
}

void MaxBeatGameSystem::ReleaseBundleResource() {
    TouchGameSystem::ReleaseBundleResource();
    if (MusicInfo()) MaxBeatMusicUtility::ClearChartBundle(MusicInfo()->Index);
}

// With the first note on second 5 and a flight of 2 seconds this gives 3. A note that comes sooner
// than its flight lasts gives 0, and so does an empty chart.
float MaxBeatGameSystem::GetStartEnableUIDelayTime() const {
    return _skillList.empty() ? 0 : std::max(GetTickToTime(_skillList[0]->StartPosition) - _prevTime, 0.0f);
}

void MaxBeatGameSystem::SetStartEnableUI() {
    TouchGameSystem::SetStartEnableUI();
    DarkenStage();
}

void MaxBeatGameSystem::DarkenStage() {
    // The check stands here because the callers include timers and callbacks that may fire after
    // the dance has ended.
    if (IsDancing() && GetMusicState() != BGMState::State_End) _maxBeatFadeInOut->FadeIn();
}

// ---- The notes

void MaxBeatGameSystem::SpawnNotes() {
    const MaxBeatNoteCSVData* previous = nullptr;
    Ref<MaxBeatNoteBase> previousNote;
    // The index lives on between calls, so a row is handled once. The rows must be sorted by
    // StartPosition, because the loop stops at the first that isn't due: at second 10, with a
    // flight of 2, that is the first one after second 12.
    for (; _prevCheckSkillIndex < _skillList.size(); ++_prevCheckSkillIndex) {
        const MaxBeatNoteCSVData& row = *_skillList[_prevCheckSkillIndex];
        if (CurrentTime() + _prevTime < GetTickToTime(row.StartPosition)) break;
        // A skipped row doesn't become the previous one, so no line is drawn to a note that never
        // came.
        if (IsSkipped(row)) continue;
        // Comparing within this one call is enough: rows with the same position fall due at the
        // same moment.
        const bool isJoined = previous && previous->StartPosition == row.StartPosition; // by a line
        previousNote = StartNote(row, isJoined ? previousNote : nullptr);
        previous = &row;
    }
    _noteController->Go(CurrentTime());
}

// A long note calls this twice, for its head and for its end. With a flight of 2 seconds and a
// judgement time of 0.3, a note reaches full size after 1.85 seconds, just when it can first be
// hit.
MaxBeatFlight MaxBeatGameSystem::FlightOf(const MaxBeatNoteCSVData& row, MaxBeatInputKeyType lane) const {
    return {.path = _maxBeatNotePositionInfo->GetPath(KeyNoteType, lane),
            .hitTime = GetTickToTime(row.StartPosition),
            .prevTime = row.NoteType == MaxBeatNoteType::Finish ? FinishPrevTime : _prevTime,
            .judgementTime = _maxBeatjudgeMentTime,
            .startScale = _startNoteScale,
            .endScale = _endNoteScale};
}

Ref<MaxBeatNoteBase> MaxBeatGameSystem::StartNote(const MaxBeatNoteCSVData& row, const Ref<MaxBeatNoteBase>& prevNote) {
    Ref<MaxBeatNoteBase> note = _noteController->GetNoteObject(row.MajorNoteType);
    // Without a note object the row is passed over, and a note on the same beat gets no partner
    // for its line.
    if (!note) return note;
    if (Ref<MaxBeatShortNote> shortNote = note.As<MaxBeatShortNote>()) {
        shortNote->StartNote(row, FlightOf(row, row.InputKeyType), prevNote, _noteController->SameLinePool());
        // The buttons make room as soon as the finish note appears, not when it is hit.
        if (row.NoteType == MaxBeatNoteType::Finish) StartFinish();
    } else {
        StartLongNote(row, *note, prevNote);
    }
    return note;
}

// How long a note is, its chart says in parts of the flight.
void MaxBeatGameSystem::StartLongNote(const MaxBeatNoteCSVData& row, MaxBeatNoteBase& note,
                                      const Ref<MaxBeatNoteBase>& prevNote) {
    // The float comes first, so nothing is lost to whole-number division. With a flight of 2
    // seconds, 120 parts of 1920 are 0.125 seconds.
    auto inSeconds = [&](int length) { return _prevTime * length / GameModeUtility::MIDI_BEAT_TIME; };
    MaxBeatLongNote::Way way;
    way.endKeyType = row.MoveLongNotePath.empty() ? row.InputKeyType : row.MoveLongNotePath[1];
    way.end = FlightOf(row, way.endKeyType);
    // The end flies just as long as the head, but arrives later by the length of the note, and so
    // it also sets out later.
    way.end.hitTime += inSeconds(row.Length);
    way.longMiddleCheckTime = inSeconds(_longMiddleJudgeMentCheckTick);
    // A note that changes lanes needs the button it starts from and a second one from the pool. Of
    // the path, the first two lanes are used.
    if (!row.MoveLongNotePath.empty()) {
        way.originInputObj = GetInputObject(row.MoveLongNotePath[0]);
        way.newfixedInputObj = _noteController->InputButtonPool().Take();
    }
    // The cast is unchecked: whatever the controller returns that isn't a short note must be a
    // long one.
    static_cast<MaxBeatLongNote&>(note).StartNote(row, FlightOf(row, row.InputKeyType), std::move(way), prevNote,
                                                  _noteController->SameLinePool());
}

// ---- What they are worth

Judgement MaxBeatGameSystem::GetJudgement(const MaxBeatNoteJudgeMent& note) const {
    // Tested before the rate, so a note whose time has run out is a miss whatever its rate says.
    if (note.judgementEnd) return Judgement::Miss;
    switch (note.judgementType) {
    case MaxBeatJudgementType::Short: return _judgeMentNormalNoteRateContoller->GetJudgementMiddle(note.judgeMentRate);
    case MaxBeatJudgementType::Slide: return _judgeMentSlideNoteRateContoller->GetJudgementMiddle(note.judgeMentRate);
    case MaxBeatJudgementType::Finish: return _judgeMentFinishRateContoller->GetJudgementMiddle(note.judgeMentRate);
    default: return Judgement::Miss;
    }
}

Judgement MaxBeatGameSystem::CheckMaxBeatJudgeMentCallback(const MaxBeatNoteJudgeMent& note) {
    Judgement judgement = GetJudgement(note);
    if (GetMusicState() == BGMState::State_End) return judgement;
    // An ignored note adds no sound, combo or report entry, but its button still reacts.
    if (!note.isIgnoreJudgeMent) CountJudgement(note.judgementType, judgement);
    // While a finish note is under way the buttons are left alone, or a late judgement would break
    // off the action that StartFinish gave them.
    if (!_noteController->IsIncludedFinishNote()) ShowOnButton(note, judgement);
    return judgement;
}

static FXSound SoundOf(MaxBeatJudgementType type, Judgement judgement) {
    // A miss is tested first, so a missed finish note makes no sound either.
    if (judgement == Judgement::Miss) return FXSound::None;
    if (type == MaxBeatJudgementType::Finish) return FXSound::MaxBeat_Finish_Note;
    switch (judgement) {
    case Judgement::Bad: return FXSound::MaxBeat_JudgeMent_Bad;
    case Judgement::Cool: return FXSound::MaxBeat_JudgeMent_Cool;
    case Judgement::Great: return FXSound::MaxBeat_JudgeMent_Great;
    default: return FXSound::MaxBeat_JudgeMent_Perfect;
    }
}

void MaxBeatGameSystem::CountJudgement(MaxBeatJudgementType type, Judgement judgement) {
    SoundManagerEntryExtension::Play(SoundOf(type, judgement));
    bool isFinish = type == MaxBeatJudgementType::Finish;
    int comboCount = AddJudgement(judgement, isFinish);
    _maxBeatJudgeMentComboUI->SetJudgeMentCombo(judgement, comboCount);
    if (_noteController->IsIncludedFinishNote()) _maxBeatJudgeMentComboUI->HideRun();
    // The hook gets a reference into the list, which holds only until the list grows or ReportMadi
    // clears it. An override that needs the judgement later must copy it.
    NoteJudged(_accumulateJudgeMentInfo.emplace_back(type, judgement));
    if (isFinish) JudgementFinishAction(/*isMiss=*/judgement == Judgement::Miss);
}

void MaxBeatGameSystem::ShowOnButton(const MaxBeatNoteJudgeMent& note, Judgement judgement) {
    Ref<MaxBeatInputObject> button = GetInputObject(note.keyType);
    if (!button) return;
    if (judgement == Judgement::Miss) return button->ChangeInputAction(InputActionType::None);
    switch (note.judgementType) {
    case MaxBeatJudgementType::Finish: return button->ChangeInputAction(InputActionType::Finish);
    case MaxBeatJudgementType::Slide: return button->ChangeInputAction(InputActionType::Slide, note.slideType);
    case MaxBeatJudgementType::Short:
        button->ChangeInputAction(InputActionType::Short);
        // The head of a long note flashes like a short one and then goes over to the hold, or to
        // rest if the finger is already gone. The end of the note keeps the flash.
        if (note.majorNoteType == MaxBeatMajorNoteType::LongNote && !note.isEndNote)
            button->ChangeInputAction(note.isInputDown ? InputActionType::Long : InputActionType::None);
        return;
    default: return;
    }
}

// How long a note was held doesn't count for the run.
void MaxBeatGameSystem::CheckMaxBeatLongMiddleJudgeMentCallback(int noteIndex, Judgement judgement, int count) {
    // The list has been filtered, so a note's Index is no position in it and has to be searched
    // for.
    auto row = std::ranges::find(_skillList, noteIndex, [](const Note& note) { return note->Index; });
    if (row == _skillList.end() || GetMusicState() == BGMState::State_End) return;
    // With a limit of 8, a count of 9 is stored as 8; the default limit changes nothing.
    count = std::min(count, GetMostHeldCount(**row)); // he may have pressed early and left late
    _accumulateJudgeMentInfo.emplace_back(MaxBeatJudgementType::Long, judgement, count);
}

void MaxBeatGameSystem::ReportMadi(const TouchMadi& madi) {
    // Handed on before the list is emptied, so each entry goes into one report. The receiver gets
    // a reference and must copy what it wants to keep.
    ReportNotes(madi, _accumulateJudgeMentInfo);
    _accumulateJudgeMentInfo.clear();
}

int MaxBeatGameSystem::TakeMotion(int currentMadi, bool isFinish) {
    // The base class is asked even in bars whose motion is then dropped for -1.
    int motion = TouchGameSystem::TakeMotion(currentMadi, isFinish);
    return currentMadi < _doNotdanceCheckMadi ? -1 : motion;
}

// ---- The finish: the buttons fly together to one great one

void MaxBeatGameSystem::StartFinish() {
    _maxBeatJudgeMentComboUI->HideRun(); // the great note falls behind it
    // The finish button is left out, as it stays in its place while the others fly to it.
    SetInputButtonStateAll(InputActionType::Finish, /*ignoreFinishInputObject=*/true);
    if (Ref<MaxBeatInputObject> button = GetInputObject(MaxBeatInputKeyType::Key_Space)) {
        button->EnableUI(true);
        button->SetTouchable(true); // in front of all others, since the thumbs stay where these were
        button->SetActiveSpriteRenderer(false);
    }
    ForEachButton([](MaxBeatInputObject& button) { button.StartFinishState(); });
}

// Hit or missed, the button stops taking touches and goes, and EndFinish is set to follow. The
// celebration comes with a hit alone.
void MaxBeatGameSystem::JudgementFinishAction(bool isMiss) {
    if (Ref<MaxBeatInputObject> button = GetInputObject(MaxBeatInputKeyType::Key_Space)) {
        if (!isMiss) button->ChangeInputAction(InputActionType::Finish);
        button->SetTouchable(false);
        button->StartFailFinishState();
    }
    if (!isMiss) {
        _maxBeatFadeInOut->FadeOut(); // what the servers add to it comes two bars later
        _maxBeatFinishUI->StartFinishTime();
        _maxBeatFinishUI->StartFinishTimeTitle();
    }
    // An older timer is dropped, so that EndFinish runs once, four bars after the latest
    // judgement.
    _finishEnd.Cancel();
    _finishEnd = Tween::DelayedCall(this, OnceBeatTime * FinishMadiCount, [this] { EndFinish(); });
}

void MaxBeatGameSystem::EndFinish() {
    // The finish button is included this time, so its action is reset before it is hidden below.
    SetInputButtonStateAll(InputActionType::None, /*ignoreFinishInputObject=*/false);
    if (Ref<MaxBeatInputObject> button = GetInputObject(MaxBeatInputKeyType::Key_Space)) {
        button->EndFailFinishState();
        button->EnableUI(false);
    }
    // The music state goes along because a button whose song has ended doesn't bring back its
    // lane.
    ForEachButton([this](MaxBeatInputObject& button) { button.EndFinishState(GetMusicState()); });
    _maxBeatFinishUI->DisableUI();
    DarkenStage();
}

void MaxBeatGameSystem::PlayFinishAction() {
    constexpr int RestMadiCount = 3;
    if (GetMusicState() == BGMState::State_End) return; // its answer comes late
    // Called in bar 10, this sets 13: TakeMotion gives -1 for bars 10 to 12 and a motion again
    // from 13.
    _doNotdanceCheckMadi = CurrentMadi() + RestMadiCount;
    _maxBeatFadeInOut->FadeOut();
    // The stage was brightened above; it darkens again when the four bars are over, if the dance
    // still goes on.
    FinishAction(CameraSetType::Finish, StageDirectionPlayType::Finish, OnceBeatTime * FinishMadiCount,
                 {this, [this] { DarkenStage(); }});
}

// ---- The buttons

const MaxBeatInputLayout* MaxBeatGameSystem::Layout() const {
    auto found = std::ranges::find(_maxBeatInputLayouts, KeyNoteType, &MaxBeatInputLayout::KeyNoteType);
    // Null when no layout fits the number of keys. ForEachButton then does nothing and
    // GetInputObject finds none, so the callers check for that.
    return found == _maxBeatInputLayouts.end() ? nullptr : &*found;
}

template <class F> void MaxBeatGameSystem::ForEachButton(F call) const {
    if (const MaxBeatInputLayout* layout = Layout())
        for (const Ref<MaxBeatInputObject>& button : layout->InputObjectList) call(*button);
}

Ref<MaxBeatInputObject> MaxBeatGameSystem::GetInputObject(MaxBeatInputKeyType key) const {
    Ref<MaxBeatInputObject> found;
    ForEachButton([&](MaxBeatInputObject& button) {
        // The first button with the key wins; later ones are passed over.
        if (!found && button.InputKeyType() == key) found = &button;
    });
    return found;
}

void MaxBeatGameSystem::SetInputButtonStateAll(InputActionType action, bool ignoreFinishInputObject) const {
    ForEachButton([&](MaxBeatInputObject& button) {
        if (!ignoreFinishInputObject || button.InputKeyType() != MaxBeatInputKeyType::Key_Space)
            button.ChangeInputAction(action);
    });
}

// The finish button comes with its note. At the end the stage is bright, also when a finish is still under way.
void MaxBeatGameSystem::EnableNotes(bool enable) {
    _maxBeatJudgeMentComboUI->SetEnableUI(enable);
    if (!enable) {
        _noteController->ReleaseUseNoteAll();
        // A pending EndFinish would otherwise run after the notes are gone, reset the hidden
        // buttons and perhaps darken the stage again.
        _finishEnd.Cancel();
        _maxBeatFinishUI->DisableUI();
        _maxBeatFadeInOut->FadeOut();
    }
    if (const MaxBeatInputLayout* layout = Layout()) layout->RootObject->SetActive(enable);
    ForEachButton([&](MaxBeatInputObject& button) {
        // The finish button stays hidden even when the others are enabled; StartFinish shows it.
        button.EnableUI(enable && button.InputKeyType() != MaxBeatInputKeyType::Key_Space);
    });
}
