#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/NoteTables.h"
#include "client/rhythm/touch/SplinePath.h"

// A lane: from its far end over the mark, which is its second point, to where the notes leave.
struct MaxBeatNotePosition {
    RECORD(MaxBeatNotePosition)
    MaxBeatInputKeyType _inputKeyType{};
    Ref<SplinePath> _splinePath;
};

struct MaxBeatNotePositionList {
    RECORD(MaxBeatNotePositionList)
    KeyNoteType _keyNoteType{};
    std::vector<MaxBeatNotePosition> _maxBeatNotePosition;
};

// The lanes of every number of keys.
class MaxBeatNotePositionInfo : public CommonBehaviour {
    COMPONENT(MaxBeatNotePositionInfo, CommonBehaviour)
public:
    Ref<SplinePath> GetPath(KeyNoteType keyNoteType,
                            MaxBeatInputKeyType inputKeyType) const; // none without such a lane

private:
    std::vector<MaxBeatNotePositionList> _maxBeatNotePositionList;
};
