#pragma once

#include "client/data/CSVTable.h"
#include "client/rhythm/touch/pop/PopStarNoteBase.h"
#include "client/rhythm/touch/pop/PopStarPage.h"

class PopStarNoteController;
class PopStarNotePositionContoller;

// Brings the notes of a chart onto the field, each a page before its time.
class PopStarNoteSpawner : public CommonBehaviour {
    COMPONENT(PopStarNoteSpawner, CommonBehaviour)
public:
    using Notes = std::vector<PopStarNoteCSVData>;

    // Notes that nobody could play are left out: of an unknown kind, or traced along a way that goes back in time.
    void SetChart(const CSVList<PopStarNoteCSVData>& chart);
    void SetChart(const Notes& chart, int horizontalDivisors);
    void SetBPM(float bpm) { _page.BPM = bpm; }

    const PopStarPage& Page() const { return _page; }
    int FirstTick() const { return _notes.empty() ? 0 : _notes.front().StartMidiPosition; }
    int EndTick() const; // of the last note
    float ExactRate() const { return _frontJudgementTime / (_frontJudgementTime + _backJudgementTime); }

    void Spawn(float currentTime, bool playsItself = false); // those that are due by now
    void SkipTo(int tick);                                   // earlier ones don't come
    // How a note lies on the field; its times are counted from the page before it.
    PopStarNoteStart StartOf(const PopStarNoteCSVData& note) const;

private:
    Ref<PopStarNotePositionContoller> _popStarNotePositionContoller;
    Ref<PopStarNoteController> _popStarNoteController;
    float _frontJudgementTime = 0.24f, _backJudgementTime = 0.24f; // seconds in which a note can be hit
    int _trackingLongJudgeMentCheckTick = 120;                     // in which tracing is counted

    Notes _notes;
    PopStarPage _page;
    size_t _prevCheckSkillIndex = 0; // the next one
};
