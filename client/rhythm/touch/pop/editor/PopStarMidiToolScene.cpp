/*
 * Runs the chart editor in two states: Update either edits with the pointer or plays the preview
 * on. Each edit changes Chart, takes over the number that the note has afterwards and calls
 * DrawNote, which builds the shown notes anew and raises OnSelected for listeners. During the
 * preview DrawNote leaves the editor's notes away, and the spawner brings notes by the time of the
 * song. Play, Pause and Stop keep the time scale, the music and the state in step.
 */
#include "client/rhythm/touch/pop/editor/PopStarMidiToolScene.h"

#include "client/app/screen/CameraManager.h"
#include "client/rhythm/touch/pop/PopStarField.h"
#include "client/rhythm/touch/pop/PopStarJudgeMentUI.h"
#include "client/rhythm/touch/pop/PopStarNoteController.h"
#include "client/rhythm/touch/pop/PopStarNoteSpawner.h"
#include "client/rhythm/touch/pop/editor/PopStarMidiToolGrid.h"
#include "client/rhythm/touch/pop/editor/PopStarMidiToolNoteController.h"
#include "client/social/chat/ChatManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/ui/EventSystem.h"

DESCRIBE_ENUM(SelectToolbarType, Select, Move, Add, Delete)
DESCRIBE_ENUM(AddToolbarType, Normal, Slide, Hold, Tracking)
DESCRIBE(PopStarMidiToolScene, _popStarField, _popStarNoteController, _popStarNoteSpawner, _toolNoteController, _grid,
         _popStarJudgeMentUI, _audioSource)

void PopStarMidiToolScene::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
    _popStarField->SetEnableUI(true);
}

void PopStarMidiToolScene::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    // The time scale holds for the whole client, so leaving during a pause would otherwise keep it
    // at 0.
    Clock::SetTimeScale(1);
}

void PopStarMidiToolScene::Start() {
    CommonBehaviour::Start();
    _popStarNoteController->CreateNoteObject(GetNoteCallbacks());
    if (StatusBarUI::Instance()) StatusBarUI::Instance()->DisappearAction(/*action=*/false);
    if (ChatManager::Instance()) ChatManager::Instance()->CloseMiniChatUI();
    ChangePage(0);
}

void PopStarMidiToolScene::ChangePage(int page) {
    _currentPage = std::max(page, 0);
    _popStarField->UpdateScanLine(_currentPage, 0.5f);
    // Clears the selection before drawing, as DrawNote ends by selecting _selectedIndex again.
    Select(0);
    DrawNote();
}

void PopStarMidiToolScene::DrawNote() {
    _grid->DrawGrid(_currentPage, Chart.HorizontalDivisors);
    // The spawner needs the current chart, rows and BPM before ShowNote asks it where a note
    // starts.
    _popStarNoteSpawner->SetChart(Chart.NoteInfoList(), Chart.HorizontalDivisors);
    _popStarNoteSpawner->SetBPM(BPM);
    _toolNoteController->ReleaseUseNoteAll();
    // _isGameRunning has to be set before this call when the state changes, as it decides whether
    // the editor's notes come back.
    if (_isGameRunning) return;
    constexpr float Faint = 0.3f;
    if (IsViewPrevPageNote && _currentPage > 0)
        for (const PopStarNoteInfo& note : Chart.NotesOfPage(_currentPage - 1)) ShowNote(note, Faint);
    for (const PopStarNoteInfo& note : Chart.NotesOfPage(_currentPage)) ShowNote(note, 1);
    // The notes were just set up without a mark, so the selected one has to be marked again.
    Select(_selectedIndex);
}

void PopStarMidiToolScene::ShowNote(const PopStarNoteInfo& note, float alpha) {
    Ref<PopStarMidiToolNote> shown = _toolNoteController->GetNoteObject(note.NoteType);
    if (!shown) return;
    shown->ActiveToolNote(_popStarNoteSpawner->StartOf(note), alpha);
    shown->SetNoteInfo(note.XPos, note.StartMidiPosition);
}

// Number 0 selects nothing, since notes count from 1. OnSelected is raised even for the same
// number, because its values may have changed.
void PopStarMidiToolScene::Select(int index) {
    auto mark = [this](bool isSelected) {
        if (Ref<PopStarMidiToolNote> note = _toolNoteController->Find(_selectedIndex)) note->SelectNote(isSelected);
    };
    mark(false);
    _selectedIndex = index;
    mark(true);
    OnSelected();
}

void PopStarMidiToolScene::ChangeCurrentSelectNoteInfo(PopStarNoteInfo note) {
    const int pageTicks = _popStarNoteSpawner->Page().Ticks(), start = _currentPage * pageTicks;
    // Both the first and the last line of the page are allowed. If a page had 1920 ticks, page 1
    // would reach from 1920 to 3840, and a point at 4000 would go to 3840.
    for (int& tick : note.TrackingMidiPosition) tick = std::clamp(tick, start, start + pageTicks);
    _selectedIndex = Chart.ChangeNote(note);
    DrawNote();
}

void PopStarMidiToolScene::Update() {
    CommonBehaviour::Update();
    _isGameRunning ? PlayOn() : Edit();
}

// ---- The pointer

void PopStarMidiToolScene::Edit() {
    const Ref<Camera>& camera = CameraManager::Instance()->UIDefaultUICamera();
    Vector2 pointer = camera->ScreenToWorld(Vector3(Input::MousePosition())).XY();
    if (Input::MouseDown() && _grid->IsInside(pointer) && !EventSystem::IsPointerOverUI()) Press(pointer);
    // Only a press has to lie inside the grid. A note once taken follows the pointer beyond the
    // edge and is dropped there as well.
    if (!_moved) return;
    if (Input::MouseHeld()) Drag(pointer);
    if (Input::MouseUp()) Drop();
}

void PopStarMidiToolScene::Press(Vector2 pointer) {
    Ref<PopStarMidiToolNote> hit = _toolNoteController->FindAt(pointer);
    if (SelectTool == SelectToolbarType::Add && !hit) return AddNote(pointer);
    // Adding on top of a note does nothing, and neither does another tool on an empty place.
    if (!hit || SelectTool == SelectToolbarType::Add) return;
    if (SelectTool == SelectToolbarType::Delete) {
        Chart.DeleteNote(hit->NoteIndex());
        // The notes after the deleted one may get new numbers, so the old selection must not be
        // kept.
        _selectedIndex = 0;
        return DrawNote();
    }
    Select(hit->NoteIndex());
    if (SelectTool == SelectToolbarType::Move) _moved = hit;
}

void PopStarMidiToolScene::Drag(Vector2 pointer) {
    // Keeps the height that the note has now, so only its place across the field follows the
    // pointer.
    if (IsFixedYPos) pointer.y = _moved->Position().y;
    _moved->MoveNote(pointer);
    _moved->SetNoteInfo(_grid->GetXPosition(pointer.x), _grid->GetTick(pointer.y));
}

void PopStarMidiToolScene::Drop() {
    // Dragging has no limits, so the place is brought back into the field first; otherwise GetTick
    // could give a row of another page.
    Vector2 place = _grid->Clamp(_moved->Position());
    if (IsXPosSnap) place.x = _grid->SnapX(place.x);
    // The tick comes from the chart and not from the height, so a note between two rows keeps its
    // exact time.
    int tick = IsFixedYPos ? Chart.Find(_selectedIndex)->StartMidiPosition : _grid->GetTick(place.y);
    _selectedIndex = Chart.MoveNote(_moved->NoteIndex(), _grid->GetXPosition(place.x), tick);
    // DrawNote gives all shown notes back to their pools, so the reference is let go before it.
    _moved = nullptr;
    DrawNote();
}

void PopStarMidiToolScene::AddNote(Vector2 place) {
    constexpr int FirstPoint = 120; // ticks after the start, in the middle
    if (IsXPosSnap) place.x = _grid->SnapX(place.x);
    // The tools count from 0 and the kinds of notes from 1: Normal becomes 1 and Tracking 4.
    PopStarNoteInfo note{.NoteType = static_cast<PopStarNoteType>(static_cast<int>(AddTool) + 1),
                         .XPos = _grid->GetXPosition(place.x),
                         .StartMidiPosition = _grid->GetTick(place.y),
                         .Length = NoteLength};
    if (AddTool == AddToolbarType::Slide) note.SlideType = SlideNoteTool;
    if (AddTool == AddToolbarType::Tracking) {
        note.TrackingPosition = {0.5f};
        note.TrackingMidiPosition = {note.StartMidiPosition + FirstPoint};
    }
    _selectedIndex = Chart.AddNote(note);
    DrawNote();
}

// ---- The preview

PopStarNoteCallbacks PopStarMidiToolScene::GetNoteCallbacks() {
    // Shows a perfect hit at the note's place and answers with it. The callbacks below hold copies
    // of this lambda, because they outlive the method; the first one only answers and shows
    // nothing.
    auto show = [this](Vector2 position) {
        _popStarJudgeMentUI->SetJudgeMentUI(Judgement::Perfect, position);
        return Judgement::Perfect;
    };
    return {.GetJudgeMent = {this, [](int, PopStarNoteJudgeMentType, float) { return Judgement::Perfect; }},
            .JudgeMent = {this, [=](int, PopStarNoteJudgeMentType, float, bool, Vector2 at) { return show(at); }},
            .HoldJudgeMent = {this, [=](int, float, bool, Vector2 at) { return show(at); }},
            .TrackingMiddleJudgeMent = {this, [=](int, int, float, bool, Vector2 at) { return show(at); }}};
}

void PopStarMidiToolScene::Play() {
    // Set before DrawNote, so that the editor's notes go away and are not drawn again.
    _isGameRunning = true;
    _isGamePause = false;
    DrawNote();
    _popStarNoteSpawner->SkipTo(_currentPage * _popStarNoteSpawner->Page().Ticks());
    // The spawner and the clock must begin at the same page: on page 3, with 2 seconds a page, at
    // 6 seconds.
    _time = _currentPage * _popStarNoteSpawner->Page().Time();
    _audioSource->SetClip(CurrentMusic);
    // Without a song, or past its end, the preview runs on in silence, since _time follows the
    // clock and not the music.
    if (!CurrentMusic || _time >= CurrentMusic->Length()) return;
    _audioSource->SetPlaybackTime(static_cast<float>(_time));
    _audioSource->Play();
}

void PopStarMidiToolScene::Pause(bool pause) {
    if (!_isGameRunning) return;
    _isGamePause = pause;
    Clock::SetTimeScale(pause ? 0 : 1);
    pause ? _audioSource->Pause() : _audioSource->Resume();
    for (const Ref<PopStarNoteBase>& note : _popStarNoteController->UseNotes()) note->IsPauseNote(pause);
}

void PopStarMidiToolScene::Stop() {
    // Has to come before the state is cleared, as Pause does nothing once the preview is off, and
    // the time scale would stay at 0 after a pause.
    Pause(false);
    _isGameRunning = false;
    _audioSource->Stop();
    _popStarNoteController->ReleaseUseNoteAll();
    // The preview may have run past the notes, so it goes back to the first page without any at
    // the latest. The state is already cleared, so this draws the editor's notes again.
    ChangePage(std::min(_currentPage, Chart.MaxPage()));
}

void PopStarMidiToolScene::PlayOn() {
    if (_isGamePause) return;
    _time += Clock::DeltaTime();
    // With 2 seconds a page, 7 seconds give 3.5: page 3, with the scan line halfway through it.
    auto pages = static_cast<float>(_time / _popStarNoteSpawner->Page().Time());
    int page = static_cast<int>(pages);
    _popStarNoteSpawner->Spawn(static_cast<float>(_time), /*playsItself=*/true);
    if (page != _currentPage) _grid->DrawGrid(_currentPage = page, Chart.HorizontalDivisors);
    _popStarField->UpdateScanLine(page, pages - static_cast<float>(page));
    // With the last notes on page 3, MaxPage is 4, so pages 4 and 5 still pass and the preview
    // ends as page 6 begins.
    if (page >= Chart.MaxPage() + 2) Stop();
}
