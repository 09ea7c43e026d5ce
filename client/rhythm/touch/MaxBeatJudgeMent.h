#pragma once

#include "client/data/tables/NoteTables.h"
#include "engine/core/Action.h"

using MaxBeatJudgementType = MaxBeatJudgeMentNoteType; // Short, Slide, Finish, or Long: the time for which one was held

// What is told of a note.
struct MaxBeatJudgeMentInfo {
    MaxBeatJudgementType JudgementType{};
    ::Judgement Judgement{};
    int Length = 1; // of a held one: the ticks
};

// What happened to a note, or to one end of a long one. The game answers with a grade.
struct MaxBeatNoteJudgeMent {
    int noteIndex = 0;
    MaxBeatInputKeyType keyType{};
    MaxBeatMajorNoteType majorNoteType{};
    MaxBeatSlideType slideType{};
    MaxBeatJudgementType judgementType{};
    float judgeMentRate = 0;        // the moment within the window in which it can be hit: 0 to 1, at best 0.5
    bool isEndNote = false;         // the end of a long one
    bool judgementEnd = false;      // it wasn't touched in time
    bool isInputDown = false;       // the finger is on it
    bool isIgnoreJudgeMent = false; // only its button answers; it doesn't count
};
using MaxBeatJudgeMentCallback = Action<Judgement(const MaxBeatNoteJudgeMent&)>;
using MaxBeatLongMiddleJudgeMentCallback = Action<void(int noteIndex, Judgement judgement, int count)>;
