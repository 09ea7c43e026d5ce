#include "client/data/PreferenceDataUtility.h"

#include "client/app/ParseUtility.h"
#include "client/data/CSVTable.h"
#include "client/login/AssetBundleManager.h"
#include "engine/net/Http.h"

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
    if (text.empty()) throw DataParserException("text is nullptr.");
    CSVDictionary<std::string, PreferenceCSVData> data(text);
    if (data.Count() != CSVList<PreferenceCSVData>(text).Count())
        throw DataParserException("PreferenceData.csv: a switch stands there twice or has no name");
    PreferenceData = std::move(data);
}

} // namespace

Task<> PreferenceDataLoad(Action<void(std::string error)> errorCallback) {
    std::string url = AssetBundleManager::Instance().DownloadPreferenceDataURL() + "PreferenceData.csv";
    HttpCall call = HttpCall::Start({.url = url, .timeout = 30});
    co_await Wait::Until([call] { return call.IsDone(); });
    std::string error = call.Error();
    try {
        if (error.empty()) ReadPreferenceData(call.Body());
    } catch (const DataParserException& unreadable) {
        error = unreadable.what();
    }
    if (!error.empty()) errorCallback(error);
}

bool IsContainKey(ContentsKey contentsKey) { return PreferenceData.Contains(EnumName(contentsKey)); }

bool IsGetValue(ContentsKey contentsKey) {
    TableRow<PreferenceCSVData> row = PreferenceData.Find(EnumName(contentsKey));
    return row && ParseUtility::GetValue<bool>(row->Value);
}

} // namespace PreferenceDataUtility
