/*
 * Fetches a small table of switches and answers questions about them from the copy in memory.
 * PreferenceDataLoad requests the text, ReadPreferenceData parses and checks it, and the two
 * queries look up a row by the name of the enum value. Until a first load succeeds the table is
 * empty, so both answer false.
 */
#include "client/data/PreferenceDataUtility.h"

#include "client/base/ParseUtility.h"
#include "client/base/WebRequestUtility.h"
#include "client/data/CSVTable.h"
#include "client/storage/packages/AssetBundleManager.h"

DESCRIBE_ENUM(ContentsKey, None, VoiceChat, Coupon)

namespace PreferenceDataUtility {

namespace {

struct PreferenceCSVData {
    RECORD(PreferenceCSVData)
    std::string Key, Value;
};
DESCRIBE(PreferenceCSVData, Key, Value)

CSVDictionary<std::string, PreferenceCSVData> PreferenceData;

void ReadPreferenceData(const std::string& text) {
    CSVDictionary<std::string, PreferenceCSVData> data(text);
    // The dictionary leaves out rows whose key is missing or repeated, while the list keeps them.
    // Three rows with Coupon twice give 2 against 3, and the file is refused.
    if (data.Count() != CSVList<PreferenceCSVData>(text).Count())
        throw DataParserException("PreferenceData.csv: a switch stands there twice or has no name");
    // Reached only after the check, so a refused file leaves the former table untouched.
    PreferenceData = std::move(data);
}

} // namespace

Task<> PreferenceDataLoad(Action<void(std::string error)> errorCallback) {
    std::string url = AssetBundleManager::Instance().DownloadPreferenceDataURL() + "PreferenceData.csv";
    auto read = [errorCallback](const std::string& text) {
        try {
            ReadPreferenceData(text);
        } catch (const DataParserException& error) {
            errorCallback(error.what());
        }
    };
    return WebRequestUtility::RequestText(url, Action<void(std::string)>::WithoutOwner(read), errorCallback, 30);
}

bool IsContainKey(ContentsKey contentsKey) { return PreferenceData.Contains(EnumName(contentsKey)); }

bool IsGetValue(ContentsKey contentsKey) {
    TableRow<PreferenceCSVData> row = PreferenceData.Find(EnumName(contentsKey));
    return row && ParseUtility::GetValue<bool>(row->Value);
}

} // namespace PreferenceDataUtility
