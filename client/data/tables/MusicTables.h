#pragma once

#include "protocol/Enums.h"

enum class MusicTag : uint8_t { None, New, Hot };
DESCRIBED_ENUM(MusicTag)
enum class DanceMotionType : uint8_t { None, Normal, Finish };
DESCRIBED_ENUM(DanceMotionType)

struct MusicCSVData {
    RECORD(MusicCSVData)
    int Index = 0;
    bool IsView = false; // listed where players choose a song
    std::string _musicNameCode, _artistNameCode;
    float BPM = 0;
    int StartMadi = 0, EndMadi = 0; // the first and the last bar that is danced
    float MusicTime = 0;            // seconds
    MusicTag Tag{};
    std::string MusicFileName;
    bool IsBGM = false; // in the playlist of the lobby
    bool IsLicense = false, IsDefaultResource = false;

    std::string MusicName() const;
    std::string ArtistName() const;
    std::string BPMString() const;
    std::string MusicTimeToString() const; // 02:05
};

// Songs that have charts for a touch mode.
struct ChartMusicCSVData {
    RECORD(ChartMusicCSVData)
    int MusicIndex = 0;
    bool IsView = false, IsDefaultResource = false;
    std::string Folder, ChartFileName;
};
using MaxBeatMusicCSVData = ChartMusicCSVData;
using PopStarMusicCSVData = ChartMusicCSVData;

// A level of the option that turns arrows around.
struct ReverseNoteCSVData {
    RECORD(ReverseNoteCSVData)
    int Index = 0;
    std::vector<GameCategory> Categorys; // that offer it; only those of the first row count
    int Level = 0, ValueUI = 0;
    float Value = 0;
};

// Where a dance takes place.
struct StageCSVData {
    RECORD(StageCSVData)
    int StageIndex = 0;
    std::string Description, StageLanguageCode, StageSprite;
    int IsView = 0; // 1: offered in dance rooms

    std::string StageName() const;
};

struct DanceMotionCSVData {
    RECORD(DanceMotionCSVData)
    int Index = 0;
    bool IsDefaultResource = false;
    DanceMotionType Type{};
    std::string DanceMotionFileName;
};
