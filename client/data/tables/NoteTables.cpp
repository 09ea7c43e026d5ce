/*
 * Ties the arrow rows and the charts of the touch modes to their columns, and unpacks a row of
 * arrows from its digits. The text stays the stored form, and the list of keys is built anew on
 * each call.
 */
#include "client/data/tables/NoteTables.h"

DESCRIBE_ENUM(NoteKey, Key_None, Key_1, Key_2, Key_3, Key_4, Key_6, Key_7, Key_8, Key_9)
DESCRIBE_ENUM(MaxBeatInputKeyType, None, Key_Z, Key_X, Key_N, Key_M, Key_Space)
DESCRIBE_ENUM(MaxBeatMajorNoteType, None, ShortNote, LongNote)
DESCRIBE_ENUM(MaxBeatNoteType, None, Normal, Slide, Finish)
DESCRIBE_ENUM(MaxBeatSlideType, None, Left, Right, Up, Down)
DESCRIBE_ENUM(PopStarNoteType, None, Normal, Slide, Hold, Tracking)
DESCRIBE_ENUM(PopStarSlideType, None, Right, Down, Left, Up)

DESCRIBE(KeyNoteCSVData, Index, Note, (NoteType, Key("KeyNoteType")))
DESCRIBE(FreeStyleKeyNoteCSVData, IsFinish, DanceMotionIndex)
DESCRIBE(MaxBeatNoteCSVData, Index, (StartPosition, Key("StartMidiPosition")), Length,
         (InputKeyType, Key("NoteKey"), AcceptsDigits), (MajorNoteType, Key("NoteKeyType"), AcceptsDigits),
         (NoteType, AcceptsDigits), (SlideNoteType, AcceptsDigits), (MoveLongNotePath, MayBeEmpty, AcceptsDigits))
DESCRIBE(PopStarNoteCSVData, Index, NoteType, SlideType, XPos, StartMidiPosition, Length,
         (TrackingPosition, MayBeEmpty), (TrackingMidiPosition, MayBeEmpty), HorizontalDivisors)

std::vector<NoteKey> KeyNoteCSVData::KeyNoteList() const {
    // Keeps the order of the text and any repeats; an empty Note gives an empty list.
    std::vector<NoteKey> keys;
    // Works because each key's value equals its digit, with Key_6 set to 6 to skip the absent 5:
    // "268" gives Key_2, Key_6, Key_8. Characters aren't checked here, so Note must hold only
    // digits of named keys.
    for (char digit : Note) keys.push_back(static_cast<NoteKey>(digit - '0'));
    return keys;
}
