#include "client/data/CSVDataManager.h"

#include "client/data/TextTables.h"
#include "engine/content/Content.h"

namespace CSVDataManager {

CSVDictionary<std::string, LanguageCSVData> DEFAULT_LANGUAGE, LANGUAGE;
CSVDictionary<int, LocalNotificationCSVData> LocalNotification;

static bool _resourceLoadedDone = false;

void DefaultLoadCSVData() {
    DEFAULT_LANGUAGE = CSVDictionary<std::string, LanguageCSVData>(Content::ReadBytes("TableData/Common/Language.csv"));
}

bool LoadedDone() { return _resourceLoadedDone; }

} // namespace CSVDataManager
