#pragma once

#include <optional>
#include <string>
#include <vector>

// Spare: no screen uses it yet.
// Writes a table. It quotes nothing, so no value may hold a comma.
//
//     CSVWrite writer;
//     std::string text = *writer.SetColume({"Key", "Value"});
//     text += *writer.SetData({"Lives", "3"}, /*isLast=*/true);
//     CSVWrite::SaveCSVFile(folder + "/Rules" + CSVWrite::Extension, text);
class CSVWrite {
public:
    static constexpr const char* Extension = ".csv";

    std::optional<std::string> SetColume(const std::vector<std::string>& columeTitle); // none without any title
    // None unless there is a value for each title.
    std::optional<std::string> SetData(const std::vector<std::string>& data, bool isLast) const;
    static bool SaveCSVFile(const std::string& path, const std::string& data); // false when it can't be written

private:
    size_t _columeCount = 0;
};
