/*
 * Formats a fixed set of sample values and fills two labels, one with the patterns and one with
 * the results, line by line in the same order.
 */
#include "tests/showcase/TextsPage.h"

#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(TextsPage, _patterns, _results)

void TextsPage::Start() {
    Component::Start();
    DateTime party(2026, 12, 31, 23, 59, 30);
    // The 93784 seconds are 1 day, 2 hours, 3 minutes and 4 seconds: 86400 + 7200 + 180 + 4.
    const std::pair<std::string, FormatValue> values[] = {
        {"{0:n0} den", 1284500},
        {"{0:0.00} %", 99.875},
        {"{0:D4}", 42},
        {"{0:yyyy-MM-dd HH:mm}", party},
        {R"({0:d\.hh\:mm\:ss})", TimeSpan::FromSeconds(93784)},
        {"{0:X8}", 0xC0FFEE},
    };
    std::string patterns, results;
    for (const auto& [pattern, value] : values) {
        patterns += (patterns.empty() ? "" : "\n") + pattern;
        results += (results.empty() ? "" : "\n") + FormatList(pattern, {value});
    }
    _patterns->SetText(patterns);
    _results->SetText(results);
}
