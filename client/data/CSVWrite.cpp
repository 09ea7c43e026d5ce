/*
 * Builds the text of a table piece by piece for the caller to append, and writes the whole to a
 * file. SetColume has to come first, because SetData measures each row against the column count it
 * stored.
 */
#include "client/data/CSVWrite.h"

#include "engine/content/Files.h"
#include "engine/core/Text.h"

std::optional<std::string> CSVWrite::SetColume(const std::vector<std::string>& columeTitle) {
    if (columeTitle.empty()) return std::nullopt;
    _columeCount = columeTitle.size();
    return Text::Join(columeTitle, ",") + "\n";
}

std::optional<std::string> CSVWrite::SetData(const std::vector<std::string>& data, bool isLast) const {
    if (data.size() != _columeCount) return std::nullopt;
    return Text::Join(data, ",") + (isLast ? "" : "\n");
}

bool CSVWrite::SaveCSVFile(const std::string& path, const std::string& data) {
    try {
        // The last row comes without a line break, so the file gets its final one here.
        Files::Write(path, data + "\n");
        return true;
    } catch (const std::exception&) {
        return false;
    }
}
