/*
 * Loads text files as assets and drops a UTF-8 byte order mark at their start.
 */
#include "engine/content/TextAsset.h"

#include "engine/content/Content.h"

static std::shared_ptr<Asset> Read(const std::string& bytes, const std::string&) {
    constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
    return std::make_shared<TextAsset>(bytes.substr(bytes.starts_with(byteOrderMark) ? byteOrderMark.size() : 0));
}

// Initialising this variable is what registers the loader; its value isn't used.
[[maybe_unused]] static const bool isRegistered =
    Content::RegisterLoader(typeid(TextAsset), {".txt", ".csv", ".json"}, Read);
