#include "client/data/CSVParser.h"

CSVParser::CSVParser(std::string_view text) : _text(text) {
    if (_text.starts_with("\xEF\xBB\xBF")) _text.remove_prefix(3); // a byte-order mark
}

bool CSVParser::NextLine() {
    while (!_text.empty()) {
        auto end = std::ranges::find_if(_text, [](char c) { return c == '\n' || c == '\r'; });
        std::string_view line(_text.begin(), end);
        _text.remove_prefix(std::min(line.size() + 1, _text.size()));
        if (line.empty()) continue;
        CollectLineData(line);
        return true;
    }
    return false;
}

size_t CSVParser::MaxLineCount() const { return std::ranges::count(_text, '\n') + std::ranges::count(_text, '\r') + 1; }

void CSVParser::CollectLineData(std::string_view line) {
    _fields.clear();
    for (size_t start = 0; start < line.size();) {
        char quote = line[start];
        size_t end = std::min(line.find(',', start), line.size());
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
    if (line.back() == ',') _fields.emplace_back();
}
