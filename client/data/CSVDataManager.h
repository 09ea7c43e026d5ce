#pragma once

#include "client/data/CSVTable.h"

struct LanguageCSVData;
struct LocalNotificationCSVData;

// All game tables. They are empty until they are loaded; the headers of their rows are named after the features.
namespace CSVDataManager {

extern CSVDictionary<std::string, LanguageCSVData> DEFAULT_LANGUAGE; // built in: what can show before the download
extern CSVDictionary<std::string, LanguageCSVData> LANGUAGE;         // TextTables.h
extern CSVDictionary<int, LocalNotificationCSVData> LocalNotification;

void DefaultLoadCSVData(); // the built-in texts, when the game starts
bool LoadedDone();         // the downloaded tables are there

} // namespace CSVDataManager
