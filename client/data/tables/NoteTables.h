#pragma once

#include "protocol/Enums.h"

// Directions of the arrow keys, as they lie on a key pad.
enum class NoteKey : uint8_t { Key_None, Key_1, Key_2, Key_3, Key_4, Key_6 = 6, Key_7, Key_8, Key_9 };
DESCRIBED_ENUM(NoteKey)

// A row of arrows to be entered within a bar.
struct KeyNoteCSVData {
    RECORD(KeyNoteCSVData)
    int Index = 0;
    std::string Note; // a digit for each key
    KeyNoteType NoteType{};

    std::vector<NoteKey> KeyNoteList() const;
    int NoteLevel() const { return static_cast<int>(Note.size()); } // the number of keys
};

struct FreeStyleKeyNoteCSVData : KeyNoteCSVData {
    RECORD(FreeStyleKeyNoteCSVData, KeyNoteCSVData)
    bool IsFinish = false;
    int DanceMotionIndex = 0;
};

// Charts of the touch modes, a file for each song. Positions are in ticks, 1920 to a bar.

enum class MaxBeatInputKeyType : uint8_t { None, Key_Z, Key_X, Key_N, Key_M, Key_Space };
DESCRIBED_ENUM(MaxBeatInputKeyType)
enum class MaxBeatMajorNoteType : uint8_t { None, ShortNote, LongNote };
DESCRIBED_ENUM(MaxBeatMajorNoteType)
enum class MaxBeatNoteType : uint8_t { None, Normal, Slide, Finish };
DESCRIBED_ENUM(MaxBeatNoteType)
enum class MaxBeatSlideType : uint8_t { None, Left, Right, Up, Down };
DESCRIBED_ENUM(MaxBeatSlideType)
enum class PopStarNoteType : uint8_t { None, Normal, Slide, Hold, Tracking };
DESCRIBED_ENUM(PopStarNoteType)
enum class PopStarSlideType : uint8_t { None, Right, Down, Left, Up };
DESCRIBED_ENUM(PopStarSlideType)

struct MaxBeatNoteCSVData {
    RECORD(MaxBeatNoteCSVData)
    int Index = 0, StartPosition = 0, Length = 0;
    MaxBeatInputKeyType InputKeyType{};
    MaxBeatMajorNoteType MajorNoteType{};
    MaxBeatNoteType NoteType{};
    MaxBeatSlideType SlideNoteType{};
    std::vector<MaxBeatInputKeyType> MoveLongNotePath; // from one lane to another, or empty
};

struct PopStarNoteCSVData {
    RECORD(PopStarNoteCSVData)
    int Index = 0;
    PopStarNoteType NoteType{};
    PopStarSlideType SlideType{};
    float XPos = 0; // 0 to 1
    int StartMidiPosition = 0, Length = 0;
    std::vector<float> TrackingPosition; // points after the first, and when they are reached
    std::vector<int> TrackingMidiPosition;
    int HorizontalDivisors = 0;
};
