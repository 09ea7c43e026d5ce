/*
 * Ties the music, stage and dance motion tables to their columns and turns raw fields into text
 * for display. The DESCRIBE lists pair each field with a column, and Key names the column where it
 * differs from the field. Names of songs, artists and stages are stored as language codes and
 * looked up on each call, so the rows themselves hold no translated text.
 */
#include "client/data/tables/MusicTables.h"

#include "client/app/language/LanguageUtility.h"

DESCRIBE_ENUM(MusicTag, None, New, Hot)
DESCRIBE_ENUM(DanceMotionType, None, Normal, Finish)

DESCRIBE(MusicCSVData, Index, IsView, (_musicNameCode, Key("MusicName")), (_artistNameCode, Key("ArtistName")), BPM,
         StartMadi, EndMadi, (MusicTime, Key("Time")), (Tag, Key("MusicTag")), MusicFileName, IsBGM, IsLicense,
         IsDefaultResource)
DESCRIBE(ChartMusicCSVData, MusicIndex, IsView, IsDefaultResource, Folder, ChartFileName)
DESCRIBE(ReverseNoteCSVData, Index, (Categorys, Key("AvailableCategory")), (Level, Key("NoteLevel")),
         (ValueUI, Key("NoteLevelValue")), (Value, Key("NoteLevelEffectValue")))
DESCRIBE(StageCSVData, StageIndex, Description, StageLanguageCode, StageSprite, IsView)
DESCRIBE(DanceMotionCSVData, Index, IsDefaultResource, (Type, Key("DanceMotion_Type")), DanceMotionFileName)

std::string MusicCSVData::MusicName() const { return LanguageUtility::GetDescription(_musicNameCode); }
std::string MusicCSVData::ArtistName() const { return LanguageUtility::GetDescription(_artistNameCode); }
// F0 rounds to a whole number for display only; BPM itself keeps its fraction.
std::string MusicCSVData::BPMString() const { return Format("{0:F0}", BPM); }
// The fraction of a second is cut off before the split: 125.9 becomes 125, then 2 and 5, shown as
// 02:05. Minutes don't roll over into hours, so 3600 gives 60:00.
std::string MusicCSVData::MusicTimeToString() const {
    int seconds = static_cast<int>(MusicTime);
    return Format("{0:00}:{1:00}", seconds / 60, seconds % 60);
}

std::string StageCSVData::StageName() const { return LanguageUtility::GetDescription(StageLanguageCode); }
