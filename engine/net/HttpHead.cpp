#include "engine/net/HttpHead.h"

namespace {

char ToLower(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + 32) : c; }

std::string_view Trim(std::string_view text) {
    size_t first = text.find_first_not_of(" \t\r");
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of(" \t\r") - first + 1);
}

} // namespace

std::string FindHeader(const std::vector<HttpHeader>& headers, std::string_view name) {
    for (const HttpHeader& header : headers)
        if (std::ranges::equal(header.name, name, {}, ToLower, ToLower)) return header.value;
    return "";
}

std::optional<HttpHead> HttpHead::Take(std::string& arrived) {
    size_t end = arrived.find("\r\n\r\n");
    if (end == arrived.npos) return std::nullopt;
    HttpHead head;
    std::string_view rest = std::string_view(arrived).substr(0, end);
    for (bool isFirst = true; !rest.empty(); isFirst = false) {
        std::string_view line = rest.substr(0, rest.find('\n'));
        rest.remove_prefix(std::min(line.size() + 1, rest.size()));
        size_t colon = line.find(':');
        if (isFirst)
            head.firstLine = Trim(line);
        else if (colon != line.npos)
            head.headers.push_back(
                {std::string(Trim(line.substr(0, colon))), std::string(Trim(line.substr(colon + 1)))});
    }
    arrived.erase(0, end + 4);
    return head;
}
