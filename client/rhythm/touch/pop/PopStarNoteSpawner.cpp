/*
 * Filters a chart and starts its notes as the song reaches them. SetChart keeps the playable rows
 * and puts the index back to the first; Spawn then moves that index on, takes an object for each
 * due row and starts it with the values from StartOf. The rows must be in the order of their start
 * ticks, because Spawn stops at the first that isn't due. Tempo and rows of the page enter into
 * all times, so they have to be set before Spawn.
 */
#include "client/rhythm/touch/pop/PopStarNoteSpawner.h"

#include "client/rhythm/touch/pop/PopStarNoteController.h"
#include "client/rhythm/touch/pop/PopStarNotePositionContoller.h"

DESCRIBE(PopStarNoteSpawner, _popStarNotePositionContoller, _popStarNoteController, _frontJudgementTime,
         _backJudgementTime, _trackingLongJudgeMentCheckTick)

static bool IsPlayable(const PopStarNoteCSVData& note) {
    constexpr int LastTick = 1'000'000; // longer than any song
    auto isTick = [](int tick) { return tick >= 0 && tick <= LastTick; };
    // The limit also keeps start plus length in EndTick at 2,000,000 or less, far from overflow.
    if (note.NoteType == PopStarNoteType::None || !isTick(note.StartMidiPosition) || !isTick(note.Length)) return false;
    if (note.NoteType != PopStarNoteType::Tracking) return true;
    const std::vector<int>& ticks = note.TrackingMidiPosition;
    // Equal neighbours are refused as well as falling ones, so each piece of the way lasts longer
    // than zero.
    return !ticks.empty() && ticks.size() == note.TrackingPosition.size() && ticks.front() > note.StartMidiPosition &&
           std::ranges::adjacent_find(ticks, std::greater_equal()) == ticks.end();
}

void PopStarNoteSpawner::SetChart(const CSVList<PopStarNoteCSVData>& chart) {
    Notes notes;
    for (TableRow<PopStarNoteCSVData> note : chart) notes.push_back(*note);
    SetChart(notes, notes.empty() ? 0 : notes.front().HorizontalDivisors);
}

void PopStarNoteSpawner::SetChart(const Notes& chart, int horizontalDivisors) {
    _notes.clear();
    std::ranges::copy_if(chart, std::back_inserter(_notes), IsPlayable);
    _page.HorizontalDivisors = PopStarPage::UsableDivisors(horizontalDivisors);
    _prevCheckSkillIndex = 0;
}

int PopStarNoteSpawner::EndTick() const {
    return _notes.empty() ? 0 : _notes.back().StartMidiPosition + _notes.back().Length;
}

PopStarNoteStart PopStarNoteSpawner::StartOf(const PopStarNoteCSVData& note) const {
    auto place = [&](int tick, float x) {
        return _popStarNotePositionContoller->GetPosition(tick, x, _page.HorizontalDivisors);
    };
    PopStarNoteStart start{.NoteIndex = note.Index,
                           .Position = place(note.StartMidiPosition, note.XPos),
                           .JudgementDelayTime = _page.Time() - _frontJudgementTime,
                           .FrontJudgementTime = _frontJudgementTime,
                           .BackJudgementTime = _backJudgementTime,
                           .BpmSpeed = _page.Speed(),
                           .SlideType = note.SlideType,
                           .HoldTime = _page.TicksToTime(note.Length),
                           .LongJudgeMentCheckTime = _page.TicksToTime(_trackingLongJudgeMentCheckTick)};
    if (note.NoteType != PopStarNoteType::Tracking) return start;
    // Each point gets the time since the one before it, not since the start: with a start at 1920
    // and points at 2040 and 2160, both get 120 ticks, or 0.125 s at 120 BPM. The two lists must
    // be equally long.
    for (int i = 0, previous = note.StartMidiPosition; i < std::ssize(note.TrackingPosition); ++i) {
        int tick = note.TrackingMidiPosition[i];
        start.TrackingData.push_back({.TrackingIndex = i,
                                      .Position = place(tick, note.TrackingPosition[i]),
                                      .Time = _page.TicksToTime(tick - previous)});
        previous = tick;
    }
    return start;
}

void PopStarNoteSpawner::SkipTo(int tick) {
    auto first = std::ranges::find_if(_notes, [=](const auto& note) { return note.StartMidiPosition >= tick; });
    // If no note is left, this is the size of the list and Spawn does nothing.
    _prevCheckSkillIndex = static_cast<size_t>(first - _notes.begin());
}

void PopStarNoteSpawner::Spawn(float currentTime, bool playsItself) {
    for (; _prevCheckSkillIndex < _notes.size(); ++_prevCheckSkillIndex) {
        const PopStarNoteCSVData& row = _notes[_prevCheckSkillIndex];
        // At 120 BPM with 32 rows a page lasts 2 s. A note at tick 2400 sounds at 2.5 s, so it is
        // due at 0.5 s; seen at 0.52 s it is 0.02 s late, and its delay shrinks from 1.76 to 1.74
        // s.
        float late = currentTime + _page.Time() - _page.TicksToTime(row.StartMidiPosition);
        // The index stays on this row, so the next call tries it again.
        if (late < 0) return;
        Ref<PopStarNoteBase> note = _popStarNoteController->GetNoteObject(row.NoteType);
        // A row without an object is passed over for good, or it would hold up those behind it.
        if (!note) continue;
        PopStarNoteStart start = StartOf(row);
        // It was due between two frames. On the first page all are due before the song begins: each has a whole one.
        if (row.StartMidiPosition >= _page.Ticks()) start.JudgementDelayTime -= late;
        playsItself ? note->ToolNoteAnimation(start) : note->StartNote(start);
    }
}
