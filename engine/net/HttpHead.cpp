/*
 * Cuts the head of an HTTP message out of a buffer that fills as bytes arrive and looks headers up
 * by name; what follows the head stays in the buffer for the caller.
 */
#include "engine/net/HttpHead.h"

#include "engine/core/Text.h"

std::string FindHeader(const std::vector<HttpHeader>& headers, std::string_view name) {
    for (const HttpHeader& header : headers)
        if (Text::EqualsIgnoreCase(header.name, name)) return header.value;
    return "";
}

std::optional<HttpHead> HttpHead::Take(std::string& arrived) {
    size_t end = arrived.find("\r\n\r\n");
    if (end == arrived.npos) return std::nullopt;
    HttpHead head;
    std::string_view rest = std::string_view(arrived).substr(0, end);
    for (bool isFirst = true; !rest.empty(); isFirst = false) {
        std::string_view line = rest.substr(0, rest.find('\n'));
        // The last line has no line break after it, so the step is capped at what is left.
        rest.remove_prefix(std::min(line.size() + 1, rest.size()));
        size_t colon = line.find(':');
        if (isFirst)
            head.firstLine = Text::Trim(line);
        else if (colon != line.npos)
            head.headers.push_back({Text::Trim(line.substr(0, colon)), Text::Trim(line.substr(colon + 1))});
    }
    arrived.erase(0, end + 4);
    return head;
}
