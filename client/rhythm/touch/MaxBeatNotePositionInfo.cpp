/*
 * Looks up the path of a lane by the number of keys and the lane's key.
 */
#include "client/rhythm/touch/MaxBeatNotePositionInfo.h"

DESCRIBE(MaxBeatNotePosition, _inputKeyType, _splinePath)
DESCRIBE(MaxBeatNotePositionList, _keyNoteType, _maxBeatNotePosition)
DESCRIBE(MaxBeatNotePositionInfo, _maxBeatNotePositionList)

Ref<SplinePath> MaxBeatNotePositionInfo::GetPath(KeyNoteType keyNoteType, MaxBeatInputKeyType inputKeyType) const {
    // The first match wins; a list with the right key type but without the lane does not end the
    // search.
    for (const MaxBeatNotePositionList& list : _maxBeatNotePositionList)
        if (list._keyNoteType == keyNoteType)
            for (const MaxBeatNotePosition& lane : list._maxBeatNotePosition)
                if (lane._inputKeyType == inputKeyType) return lane._splinePath;
    return nullptr;
}
