#pragma once

#include <string_view>
#include <vector>

// Cuts the text of a table into lines and fields. The game's tables are written for exactly these rules: every line is
// a record and commas divide its fields. A field that begins with " or ' ends where the same quote stands before a
// comma or the end of the line. Nothing is escaped or trimmed. A quoted field that never ends is lost with the rest of
// its line.
class CSVParser {
public:
    // A few kilobytes of a package can unpack to millions of lines, and each takes the room of a record.
    static constexpr size_t MaxRows = 1'000'000;
    explicit CSVParser(std::string_view text); // a DataParserException for more than that

    bool NextLine(); // false at the end; empty ones don't count. The same error for an endless one
    const std::vector<std::string_view>& Fields() const { return _fields; } // of the line, pointing into the text
    size_t LinesLeft() const { return _lines.size() - _next; }

private:
    void CollectLineData(std::string_view line);

    std::vector<std::string_view> _lines, _fields;
    size_t _next = 0;
};
