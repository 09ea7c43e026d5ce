/*
 * Splits the whole text into its non-empty lines at once and cuts one of them into fields at each
 * NextLine, all as views: the text has to outlive the parser, and the next call replaces the
 * fields.
 */
#include "client/data/CSVParser.h"

#include "client/data/CSVRows.h"

// The names and the line after them, which CSVRows reads before its rows; MaxRows is for the rest.
constexpr size_t HeadLines = 2;
constexpr size_t MaxCells = 10'000; // of a line: each comma takes sixteen bytes

CSVParser::CSVParser(std::string_view text) {
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3); // a byte-order mark
    for (const char *begin = text.data(), *end = begin + text.size(), *c = begin;; ++c) {
        if (c != end && *c != '\n' && *c != '\r') continue;
        if (c != begin) _lines.emplace_back(begin, c);
        if (_lines.size() > HeadLines + MaxRows) throw DataParserException("it has more than a million rows");
        if (c == end) break;
        begin = c + 1;
    }
}

bool CSVParser::NextLine() {
    if (_next == _lines.size()) return false;
    CollectLineData(_lines[_next++]);
    return true;
}

void CSVParser::CollectLineData(std::string_view line) {
    _fields.clear();
    for (size_t start = 0; start < line.size();) {
        if (_fields.size() == MaxCells) throw DataParserException("a line has more than ten thousand cells");
        char quote = line[start];
        size_t end = std::min(line.find(',', start), line.size());
        // In "a,b",c the first comma has no quote before it, so the search goes on to the second
        // one and the field is a,b without its quotes.
        if (quote == '"' || quote == '\'') {
            // The quote that opened the field doesn't close it, too.
            auto isClosed = [&] { return end > start + 1 && line[end - 1] == quote; };
            while (end < line.size() && !isClosed()) end = std::min(line.find(',', end + 1), line.size());
            if (!isClosed()) break;
            _fields.push_back(line.substr(start + 1, end - start - 2));
        } else {
            _fields.push_back(line.substr(start, end - start));
        }
        start = end + 1;
    }
    // The loop stops at the end of the line, so the empty third field of a,b, is added here.
    if (line.back() == ',') _fields.emplace_back();
}
