/*
 * Runs the popping-note dance between the note spawner, the note controller and the server. The
 * spawner makes notes from the chart as time goes on, and the controller calls back here with how
 * well each was hit. The callbacks turn a rate into a grade, show it, and add it to one list,
 * which ReportMadi sends and empties. The chart has to be in the spawner before its pages, ticks
 * or tempo are read. Only a dancer has note objects, so nobody else fills the list by way of these
 * callbacks.
 */
#include "client/rooms/modes/touch/PopStar_DanceBattle.h"

#include "client/net/PacketManager.h"
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "client/rhythm/touch/PopStarMusicUtility.h"
#include "client/rhythm/touch/TouchComboUI.h"
#include "client/rhythm/touch/pop/PopStarField.h"
#include "client/rhythm/touch/pop/PopStarJudgeMentUI.h"
#include "client/rhythm/touch/pop/PopStarJudgementRateController.h"
#include "client/rhythm/touch/pop/PopStarNoteController.h"
#include "client/rhythm/touch/pop/PopStarNoteSpawner.h"
#include "client/rooms/modes/IngamePacket.h"

DESCRIBE(PopStar_DanceBattle, _popStarField, _popStarNoteController, _popStarNoteSpawner, _popStarJudgeMentUI,
         _popStarComboUI, _judgeMentDefaultRateContoller, _judgeMentSlideRateContoller,
         _judgeMentTrackingStartRateContoller, _judgeMentTrackingMiddleRateContoller, _judgeMentHolingRateContoller)

void PopStar_DanceBattle::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                     KeyNoteDifficulty difficulty, int randomSeed) {
    _popStarNoteSpawner->SetChart(PopStarMusicUtility::GetPopStarChartData(musicIndex, difficulty)); // has the pages
    Base::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    EnableNotes(false);
    if (MusicInfo()) {
        constexpr int SpareReports = 10;
        // The base has run by now, so MusicInfo can be asked for the first bar. Two pages share
        // one motion, and ten are spare: with 40 pages counted, endPage is 41, and a start at 1
        // gives 40 / 2 + 10 = 30. The max keeps a start far behind the end from giving a negative
        // number.
        int endPage = _popStarNoteSpawner->Page().CountPages(_popStarNoteSpawner->EndTick()) + 1;
        DrawMotions(std::max((endPage - MusicInfo()->StartMadi) / 2 + SpareReports, 0), 0, randomSeed);
    }
    if (IsDancing()) _popStarNoteController->CreateNoteObject(GetNoteCallbacks());
}

void PopStar_DanceBattle::SetBPM(float bpm) {
    Base::SetBPM(bpm);
    constexpr float Parts = 4;
    // The spawner needs the new tempo before its page is asked for times, or the three values
    // below would still be those of the old tempo. A page of 2 seconds gives parts of half a
    // second.
    _popStarNoteSpawner->SetBPM(bpm);
    OnceBeatTime = _popStarNoteSpawner->Page().Time();
    DivideOnceBeatTime = OnceBeatTime / Parts;
    DivideTickTime = _popStarNoteSpawner->Page().TickTime();
}

float PopStar_DanceBattle::GetStartEnableUIDelayTime() const {
    constexpr int FirstLead = 1920; // ticks
    // The wait ends 1920 ticks before the first note: a first note at tick 2400 gives the time of
    // 480 ticks. One that comes sooner than 1920 gives zero, not a negative delay.
    return GetTickToTime(static_cast<float>(std::max(_popStarNoteSpawner->FirstTick() - FirstLead, 0)));
}

void PopStar_DanceBattle::EnableNotes(bool enable) {
    _popStarField->SetEnableUI(enable);
    _popStarComboUI->SetEnableUI(enable);
    // Notes in use go back at once when the field is hidden. Showing it again brings none back;
    // new ones come from SpawnNotes.
    if (!enable) _popStarNoteController->ReleaseUseNoteAll();
}

void PopStar_DanceBattle::ReleaseBundleResource() {
    Base::ReleaseBundleResource();
    if (MusicInfo()) PopStarMusicUtility::ClearChartBundle(MusicInfo()->Index);
}

void PopStar_DanceBattle::Update() {
    Base::Update();
    // The line moves only while the music plays, so it stays where it was in every other state.
    if (GetMusicState() == BGMState::State_Play) _popStarField->UpdateScanLine(CurrentMadi(), CurrentBeat());
}

void PopStar_DanceBattle::SpawnNotes() { _popStarNoteSpawner->Spawn(CurrentTime()); }

// ---- Judgements

PopStarNoteCallbacks PopStar_DanceBattle::GetNoteCallbacks() {
    using Game = PopStar_DanceBattle;
    // Each callback is bound to this component, so the notes must not call back once it is gone.
    return {.GetJudgeMent = {this, &Game::CheckPopStarGetJudgeMentCallback},
            .JudgeMent = {this, &Game::CheckPopStarJudgeMentCallback},
            .HoldJudgeMent = {this, &Game::CheckPopStarHoldJudgeMentCallback},
            .TrackingMiddleJudgeMent = {this, &Game::CheckPopStarTrackingMiddleJudgeMentCallback},
            .TrackingLongJudgeMent = {this, &Game::CheckPopStarTrackingLongJudgeMentCallback}};
}

// Grades without recording anything, so it can be asked about a note with no effect on combo or
// report. A rate of zero or less is a miss before any table is asked. Kinds other than Tracking
// and Slide use the default table.
Judgement PopStar_DanceBattle::CheckPopStarGetJudgeMentCallback(int, PopStarNoteJudgeMentType judgeMentType,
                                                                float rate) {
    if (rate <= 0) return Judgement::Miss;
    const auto& table = judgeMentType == PopStarNoteJudgeMentType::Tracking ? _judgeMentTrackingStartRateContoller
                        : judgeMentType == PopStarNoteJudgeMentType::Slide  ? _judgeMentSlideRateContoller
                                                                            : _judgeMentDefaultRateContoller;
    return table->GetJudgement(rate, _popStarNoteSpawner->ExactRate());
}

Judgement PopStar_DanceBattle::CheckPopStarJudgeMentCallback(int noteIndex, PopStarNoteJudgeMentType judgeMentType,
                                                             float rate, bool judgementOut, Vector2 position) {
    // A note that ran out is a miss whatever its rate. Otherwise the grade comes from the same
    // tables as in the callback above, and here it counts.
    Judgement judgement =
        judgementOut ? Judgement::Miss : CheckPopStarGetJudgeMentCallback(noteIndex, judgeMentType, rate);
    return AddJudgeMent(judgeMentType, judgement, position);
}

Judgement PopStar_DanceBattle::CheckPopStarHoldJudgeMentCallback(int, float rate, bool judgementOut, Vector2 position) {
    bool isMiss = judgementOut || rate <= 0;
    // Holds have a table of another type, which takes the rate alone, without the spawner's exact
    // rate.
    return AddJudgeMent(PopStarNoteJudgeMentType::Hold,
                        isMiss ? Judgement::Miss : _judgeMentHolingRateContoller->GetJudgeMentRate(rate), position);
}

Judgement PopStar_DanceBattle::CheckPopStarTrackingMiddleJudgeMentCallback(int, int, float rate, bool judgementOut,
                                                                           Vector2 position) {
    bool isMiss = judgementOut || rate <= 0;
    // The middle points have their own table but are recorded as Tracking, like the start, so the
    // report doesn't tell the two apart.
    return AddJudgeMent(
        PopStarNoteJudgeMentType::Tracking,
        isMiss ? Judgement::Miss
               : _judgeMentTrackingMiddleRateContoller->GetJudgement(rate, _popStarNoteSpawner->ExactRate()),
        position);
}

// The servers know the kinds by these numbers, whatever their own list calls them.
static PopStarNoteNodeType NodeTypeOf(PopStarNoteJudgeMentType type) { return static_cast<PopStarNoteNodeType>(type); }

void PopStar_DanceBattle::CheckPopStarTrackingLongJudgeMentCallback(int, int, int count) {
    // Goes straight into the list and not through AddJudgeMent, so neither the combo nor the
    // judgement display changes. A count of 5 is one node of length 5, not five nodes.
    _accumulateJudgeMentInfo.push_back({NodeTypeOf(PopStarNoteJudgeMentType::TrackingLong), Judgement::Perfect, count});
}

Judgement PopStar_DanceBattle::AddJudgeMent(PopStarNoteJudgeMentType judgeMentType, Judgement judgement,
                                            Vector2 position) {
    _accumulateJudgeMentInfo.push_back({NodeTypeOf(judgeMentType), judgement, /*NoteLength=*/1});
    // AddJudgement, with a small m, is a different method from this one. What it returns for this
    // grade goes to the combo display.
    _popStarComboUI->SetJudgeMentCombo(judgement, AddJudgement(judgement));
    _popStarJudgeMentUI->SetJudgeMentUI(judgement, position);
    return judgement;
}

void PopStar_DanceBattle::ReportMadi(const TouchMadi& madi) {
    Messages::RidUvevPopstarMadiRequest request;
    request.MotionIndex = madi.MotionIndex;
    request.JudgementMadi = madi.JudgementMadi;
    request.IsMissJudge = madi.IsMissJudge;
    // Takes the list and leaves an empty one in a single step, so a node goes out in one report
    // only. A bar without judgements is still reported, with no nodes.
    request.Nodes = std::exchange(_accumulateJudgeMentInfo, {});
    PacketManager::GetPacketProc<IngamePacket>().RequestPopstarIngamePerMadi(request);
}
