/*
 * Edits the notes of a chart in memory and turns them into a table and back. Between calls the
 * notes are ordered by start tick and each Index is its place plus one, which Find relies on.
 * Every change therefore ends in Sort, which may renumber any note, so callers must go on with the
 * number returned. A 0 means that there was no such note.
 */
#include "client/rhythm/touch/pop/editor/PopStarChartDraft.h"

#include "client/data/CSVTable.h"
#include "client/rhythm/touch/pop/PopStarPage.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"

int PopStarChartDraft::TicksOfPage() const { return HorizontalDivisors * PopStarPage::RowTicks; }

const PopStarNoteInfo* PopStarChartDraft::Find(int index) const {
    // Points into the list, so it is good only until the next change.
    return index >= 1 && index <= std::ssize(_notes) ? &_notes[index - 1] : nullptr;
}

// Returns the new number of the note that had this one.
int PopStarChartDraft::Sort(int index) {
    // Stable, so notes that start together keep their order.
    std::ranges::stable_sort(_notes, {}, &PopStarNoteInfo::StartMidiPosition);
    // Has to be looked up before the renumbering. A note added at 480 to others at 0 and 960 comes
    // with number 3, is found in second place and returns 2.
    auto note = std::ranges::find(_notes, index, &PopStarNoteInfo::Index);
    int number = note == _notes.end() ? 0 : static_cast<int>(note - _notes.begin()) + 1;
    for (int i = 0; i < std::ssize(_notes); ++i) _notes[i].Index = i + 1;
    return number;
}

int PopStarChartDraft::AddNote(PopStarNoteInfo note) {
    note.Index = static_cast<int>(_notes.size()) + 1;
    _notes.push_back(note);
    return Sort(note.Index);
}

int PopStarChartDraft::ChangeNote(const PopStarNoteInfo& note) {
    if (!Find(note.Index)) return 0;
    _notes[note.Index - 1] = note;
    return Sort(note.Index);
}

// A way stays where it is, unless its note comes after its points: then it goes along.
int PopStarChartDraft::MoveNote(int index, float xPosition, int midiPosition) {
    const PopStarNoteInfo* known = Find(index);
    if (!known) return 0;
    // A copy, because ChangeNote checks and overwrites the original in the list.
    PopStarNoteInfo note = *known;
    std::vector<int>& ticks = note.TrackingMidiPosition;
    // A note at 960 with points at 1080 and 1200 moves to 1100: 1080 would no longer lie ahead, so
    // both go on by 140, to 1220 and 1340. Moved to 1000, they stay. The old start is needed for
    // this, so it is replaced afterwards.
    if (!ticks.empty() && ticks.front() <= midiPosition)
        for (int& tick : ticks) tick += midiPosition - note.StartMidiPosition;
    note.XPos = xPosition;
    note.StartMidiPosition = midiPosition;
    return ChangeNote(note);
}

void PopStarChartDraft::DeleteNote(int index) {
    std::erase_if(_notes, [=](const PopStarNoteInfo& note) { return note.Index == index; });
    // No number is sought here; this closes the gap in the numbering.
    Sort(0);
}

int PopStarChartDraft::MaxPage() const {
    if (_notes.empty()) return 0;
    // Rounds up: with pages of 1920 ticks, an end at 2400 gives 2.
    return (_notes.back().StartMidiPosition + _notes.back().Length + TicksOfPage() - 1) / TicksOfPage();
}

std::vector<PopStarNoteInfo> PopStarChartDraft::NotesOfPage(int page) const {
    std::vector<PopStarNoteInfo> found;
    std::ranges::copy_if(_notes, std::back_inserter(found), [&](const PopStarNoteInfo& note) {
        int tick = note.StartMidiPosition - page * TicksOfPage();
        // Both borders count, so with 1920 ticks a note at 1920 is found on page 0 and on page 1.
        return tick >= 0 && tick <= TicksOfPage();
    });
    return found;
}

template <class T> static std::string Joined(const std::vector<T>& values) {
    std::ostringstream text;
    for (size_t i = 0; i < values.size(); ++i) text << (i ? "," : "") << values[i];
    // The quotes keep the commas of a list from splitting its cell; an empty list leaves the cell
    // empty.
    return values.empty() ? "" : '"' + text.str() + '"';
}

std::string PopStarChartDraft::ToText() const {
    std::ostringstream text;
    // Two lines of heading, the names of the columns and then their types.
    text << "Index,NoteType,SlideType,XPos,StartMidiPosition,Length,TrackingPosition,TrackingMidiPosition,"
            "HorizontalDivisors\n"
            "int,PopStarNoteType,PopStarSlideType,float,int,int,float[],int[],int\n";
    for (const PopStarNoteInfo& note : _notes)
        text << note.Index << ',' << EnumName(note.NoteType) << ',' << EnumName(note.SlideType) << ',' << note.XPos
             << ',' << note.StartMidiPosition << ',' << note.Length << ',' << Joined(note.TrackingPosition) << ','
             << Joined(note.TrackingMidiPosition) << ',' << HorizontalDivisors << '\n';
    return text.str();
}

// None for a name that could lead elsewhere.
static std::optional<std::string> FileOf(const std::string& name) {
    bool isValid = !name.empty() && name.size() <= 64 && std::ranges::all_of(name, [](unsigned char c) {
        // The character is unsigned because std::isalnum must not get negative values, and the
        // limit of 128 shuts out letters that depend on the locale.
        return c < 128 && (std::isalnum(c) || c == '_' || c == '-');
    });
    if (!isValid) return std::nullopt;
    return Files::Join(Files::DataFolder(), "Charts/" + name + ".csv");
}

bool PopStarChartDraft::Save(const std::string& name) const {
    std::optional<std::string> file = FileOf(name);
    if (file) Files::Write(*file, ToText());
    return file.has_value();
}

bool PopStarChartDraft::Load(const std::string& name) {
    std::optional<std::string> file = FileOf(name), text = file ? Files::Read(*file) : std::nullopt;
    // Leaves before anything is cleared, so a failed load keeps the present draft.
    if (!text) return false;
    _notes.clear();
    for (TableRow<PopStarNoteCSVData> note : CSVList<PopStarNoteCSVData>(*text)) _notes.push_back(*note);
    for (PopStarNoteInfo& note : _notes) { // a way has a time for each of its places
        const size_t points = std::min(note.TrackingPosition.size(), note.TrackingMidiPosition.size());
        note.TrackingPosition.resize(points);
        note.TrackingMidiPosition.resize(points);
    }
    // The first row speaks for the whole chart, as ToText writes the same number into each;
    // without notes it becomes 32.
    HorizontalDivisors = PopStarPage::UsableDivisors(_notes.empty() ? 0 : _notes.front().HorizontalDivisors);
    // Neither the order nor the numbers in the file are relied on.
    Sort(0);
    return true;
}
