/*
 * Keeps HTTP headers by kind: each kind is translated to its header name, and entries are found by
 * that name.
 */
#include "client/net/NetHeader.h"

static const char* HeaderKey(ExtHeader kind) {
    switch (kind) {
    case ExtHeader::Auth: return "Authorization";
    case ExtHeader::Session: return "X-Ext-Session";
    case ExtHeader::Custom: return "X-Ext-Custom";
    case ExtHeader::Test1: return "X-Ext-Test1";
    default: return "";
    }
}

bool ExtHeaderList::AddHeader(ExtHeader kind, std::string text) {
    std::string key = HeaderKey(kind);
    // None, Test2 and Max have no name, so they are refused and the list stays as it was.
    if (key.empty()) return false;
    auto found = std::ranges::find(_headerList, key, &HttpHeader::name);
    if (found == _headerList.end()) found = _headerList.insert(found, {key, ""});
    found->value = std::move(text);
    return true;
}

void ExtHeaderList::RemoveHeader(ExtHeader kind) {
    std::erase_if(_headerList, [&](const HttpHeader& header) { return header.name == HeaderKey(kind); });
}
