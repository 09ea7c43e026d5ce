#pragma once

#include "client/data/tables/NoteTables.h"

#include <optional>

using PopStarNoteInfo = PopStarNoteCSVData;

// A chart that is being written. Its notes are always in the order of their times, and numbered from 1 on.
class PopStarChartDraft {
public:
    int HorizontalDivisors = 32; // rows of a page, and of the whole chart
    const std::vector<PopStarNoteInfo>& NoteInfoList() const { return _notes; }
    const PopStarNoteInfo* Find(int index) const; // none when there is no such note

    // Each returns the note's new number.
    int AddNote(PopStarNoteInfo note);
    int ChangeNote(const PopStarNoteInfo& note); // the one of its number
    int MoveNote(int index, float xPosition, int midiPosition);
    void DeleteNote(int index);

    int MaxPage() const; // the first one without notes
    std::vector<PopStarNoteInfo>
    NotesOfPage(int page) const; // with those on its last line, which the next one begins with

    // As a file of charts in the data folder. A name holds only letters, digits, "_" and "-"; with another one, or
    // without such a file, they do nothing and say false.
    bool Save(const std::string& name) const;
    bool Load(const std::string& name);
    std::string ToText() const;

private:
    int TicksOfPage() const;
    int Sort(int index);

    std::vector<PopStarNoteInfo> _notes;
};
