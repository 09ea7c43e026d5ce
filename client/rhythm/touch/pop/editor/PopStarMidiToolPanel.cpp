/*
 * Passes buttons and text fields on to the chart editor's scene and shows the scene's state in
 * return. The scene holds the settings, so each handler changes them there and then calls Refresh
 * for the labels where needed. The values of the selected note take another way: the scene raises
 * OnSelected, ShowValues fills the fields, and OnValue reads them back into the note.
 */
#include "client/rhythm/touch/pop/editor/PopStarMidiToolPanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rhythm/touch/pop/editor/PopStarMidiToolScene.h"
#include "engine/core/Format.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopStarMidiToolPanel, OnClickLoad, OnClickSave, OnSong, OnRows, OnClickPage, OnClickPlay, OnClickStop,
         OnClickTool, OnClickNote, OnClickSlide, OnClickSnap, OnClickFixed, OnClickPrevious, OnValue, _nameField,
         _songField, _rowsField, _xField, _tickField, _lengthField, _pointsField, _toolText, _noteText, _slideText,
         _snapText, _fixedText, _previousText, _pageText, _playText, _message)

static PopStarMidiToolScene& Scene() { return *PopStarMidiToolScene::Instance(); }

void PopStarMidiToolPanel::Start() {
    CommonBehaviour::Start();
    // The scene sets its instance in Wake, so it can be reached from Start on.
    Scene().OnSelected.Add(this, &PopStarMidiToolPanel::ShowValues);
    Refresh();
    ShowValues();
}

void PopStarMidiToolPanel::Update() {
    CommonBehaviour::Update();
    // _shownPage begins at -1, which no page has, so the first update refreshes too. A preview
    // that ends by itself goes back to an earlier page, and that brings the play label up to date.
    if (Scene().CurrentPage() == _shownPage) return;
    _shownPage = Scene().CurrentPage();
    Refresh(); // the preview turns the pages as well, and stops by itself
}

void PopStarMidiToolPanel::Tell(const char* key) { _message->SetText(LanguageUtility::GetDescription(key)); }

// ---- The file, the song and its preview

void PopStarMidiToolPanel::OnClickLoad() {
    bool isLoaded = Scene().Chart.Load(_nameField->Text());
    Tell(isLoaded ? "chart_loaded" : "chart_missing");
    if (isLoaded) Scene().ChangePage(0);
}

void PopStarMidiToolPanel::OnClickSave() {
    Tell(Scene().Chart.Save(_nameField->Text()) ? "chart_saved" : "chart_bad_name");
}

void PopStarMidiToolPanel::OnSong() {
    TableRow<MusicCSVData> song = MusicUtility::GetMusicInfo(std::atoi(_songField->Text().c_str()));
    if (!song) return Tell("chart_no_song");
    // The preview of the old song has to end before its speed and clip are replaced.
    Scene().Stop();
    Scene().BPM = song->BPM;
    Scene().CurrentMusic = MusicUtility::GetMusicAudioClip(song->Index);
    // Stop has drawn the notes with the old BPM; this hands the new one to the spawner.
    Scene().DrawNote();
    _message->SetText(song->MusicName());
}

void PopStarMidiToolPanel::OnRows() {
    constexpr int Most = 64;
    if (Scene().IsGameRunning()) return;
    // Text that is no number reads as 0 and becomes 1, and 100 becomes 64. At least one row is
    // needed, since the grid divides by their number.
    Scene().Chart.HorizontalDivisors = std::clamp(std::atoi(_rowsField->Text().c_str()), 1, Most);
    // Notes keep their ticks while the length of a page changes, so they may now lie on other
    // pages. This also writes the limited number back into the field, by way of OnSelected.
    Scene().ChangePage(0);
}

void PopStarMidiToolPanel::OnClickPage(int step) {
    // ChangePage stops at 0 but has no upper end, so a chart can grow onto empty pages.
    if (!Scene().IsGameRunning()) Scene().ChangePage(Scene().CurrentPage() + step);
}

void PopStarMidiToolPanel::OnClickPlay() {
    // A stopped preview starts, a running one pauses and a paused one goes on.
    Scene().IsGameRunning() ? Scene().Pause(!Scene().IsGamePause()) : Scene().Play();
    Refresh();
}

void PopStarMidiToolPanel::OnClickStop() {
    Scene().Stop();
    Refresh();
}

// ---- The tools

template <class T> static T Next(T value, T first, T last) {
    // Needs values without gaps from first to last: Select, Move, Add, Delete, then Select again.
    return value == last ? first : static_cast<T>(static_cast<int>(value) + 1);
}

void PopStarMidiToolPanel::OnClickTool() {
    Scene().SelectTool = Next(Scene().SelectTool, SelectToolbarType::Select, SelectToolbarType::Delete);
    Refresh();
}
void PopStarMidiToolPanel::OnClickNote() {
    Scene().AddTool = Next(Scene().AddTool, AddToolbarType::Normal, AddToolbarType::Tracking);
    Refresh();
}
void PopStarMidiToolPanel::OnClickSlide() {
    Scene().SlideNoteTool = Next(Scene().SlideNoteTool, PopStarSlideType::Right, PopStarSlideType::Up);
    Refresh();
}
void PopStarMidiToolPanel::OnClickSnap() {
    Scene().IsXPosSnap = !Scene().IsXPosSnap;
    Refresh();
}
void PopStarMidiToolPanel::OnClickFixed() {
    Scene().IsFixedYPos = !Scene().IsFixedYPos;
    Refresh();
}
void PopStarMidiToolPanel::OnClickPrevious() {
    Scene().IsViewPrevPageNote = !Scene().IsViewPrevPageNote;
    // Unlike the other switches, which count only at the next press or drop, this one changes what
    // is on the field now.
    Scene().DrawNote();
    Refresh();
}

void PopStarMidiToolPanel::Refresh() {
    auto show = [](const Ref<TextLabel>& label, const std::string& key) {
        label->SetText(LanguageUtility::GetDescription(key));
    };
    auto showSwitch = [](const Ref<TextLabel>& label, const char* key, bool isOn) {
        label->SetText((isOn ? "✓ " : "") + LanguageUtility::GetDescription(key));
    };
    // The key ends in the name of the enum value, so a new tool also needs a text under its name.
    show(_toolText, std::string("chart_tool_") + EnumName(Scene().SelectTool));
    show(_noteText, std::string("chart_note_") + EnumName(Scene().AddTool));
    show(_slideText, std::string("chart_slide_") + EnumName(Scene().SlideNoteTool));
    showSwitch(_snapText, "chart_snap", Scene().IsXPosSnap);
    showSwitch(_fixedText, "chart_fixed", Scene().IsFixedYPos);
    showSwitch(_previousText, "chart_previous", Scene().IsViewPrevPageNote);
    // The label names what a click will do, so a paused preview offers to play.
    show(_playText, Scene().IsGameRunning() && !Scene().IsGamePause() ? "chart_pause" : "chart_play");
    _pageText->SetText(std::to_string(Scene().CurrentPage()));
}

// ---- The selected note

void PopStarMidiToolPanel::ShowValues() {
    const PopStarNoteInfo* note = Scene().CurrentSelectNoteInfo();
    std::string points;
    // Without a note the text stays empty, and a point needs both its place and its tick, so the
    // shorter list ends the loop.
    for (size_t i = 0; note && i < note->TrackingPosition.size() && i < note->TrackingMidiPosition.size(); ++i)
        points += Format("{0:0.00}@{1} ", note->TrackingPosition[i], note->TrackingMidiPosition[i]);
    // Filling the fields must not notify, or showing a note would count as an entry by the user.
    _rowsField->SetTextWithoutNotify(std::to_string(Scene().Chart.HorizontalDivisors));
    _xField->SetTextWithoutNotify(note ? Format("{0:0.00}", note->XPos) : "");
    _tickField->SetTextWithoutNotify(note ? std::to_string(note->StartMidiPosition) : "");
    _lengthField->SetTextWithoutNotify(std::to_string(note ? note->Length : Scene().NoteLength));
    _pointsField->SetTextWithoutNotify(points);
}

void PopStarMidiToolPanel::OnValue() {
    const PopStarNoteInfo* selected = Scene().CurrentSelectNoteInfo();
    int length = std::max(std::atoi(_lengthField->Text().c_str()), 0);
    if (!selected) {
        // With nothing selected, the other fields have no note to go to and are ignored.
        Scene().NoteLength = length;
        return;
    }
    // Works on a copy, which keeps the number, the kind and whatever else has no field here; the
    // chart's own note changes only through the scene.
    PopStarNoteInfo note = *selected;
    note.XPos = std::clamp(static_cast<float>(std::atof(_xField->Text().c_str())), 0.0f, 1.0f);
    note.StartMidiPosition = std::max(std::atoi(_tickField->Text().c_str()), 0);
    note.Length = length;
    note.TrackingPosition.clear();
    note.TrackingMidiPosition.clear();
    std::istringstream points(_pointsField->Text()); // "0.25@1920 0.50@2400"
    float x = 0;
    int tick = 0;
    // Each round reads a place, one sign and a tick: 0.25, "@", 1920. The first part that doesn't
    // fit ends the loop, and the points before it are kept.
    for (char at = 0; points >> x >> at >> tick;) {
        note.TrackingPosition.push_back(std::clamp(x, 0.0f, 1.0f));
        note.TrackingMidiPosition.push_back(tick);
    }
    Scene().ChangeCurrentSelectNoteInfo(note);
}
