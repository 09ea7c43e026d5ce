/*
 * Collects the messages that MessageList objects name at startup and answers lookups by record
 * type, id or HTTP path. The constructors fill one shared vector; the first lookup then builds
 * hash maps over it, some of which point into that vector. Each list must therefore be in place
 * before the first lookup: a later one would be missing from the maps and could move the elements
 * they point to.
 */
#include "protocol/PacketHeaderTable.h"

#include "protocol/Message.h"

namespace {

// Made on first use, because the order in which globals of different source files are initialised
// isn't fixed and any MessageList may come first.
std::vector<PacketHeaderData>& Listed() {
    static std::vector<PacketHeaderData> messages;
    return messages;
}

// "/api/player/inventory" and "api/player/inventory" give the same key: the bool counts as 1 or 0
// characters to skip.
std::string_view WithoutSlash(std::string_view path) { return path.substr(path.starts_with('/')); }

template <class K, class V> void AddOnce(std::unordered_map<K, V>& map, const K& key, V value, PacketHeader header) {
    if (!map.emplace(key, value).second)
        throw std::logic_error("Two messages share a number, a path or a record: " + header.ToString());
}

struct Table {
    std::unordered_map<const TypeInfo*, const PacketHeaderData*> data;
    std::unordered_map<int, const TypeInfo*> requests, received;
    std::unordered_map<std::string_view, const TypeInfo*> paths;

    Table() {
        for (const PacketHeaderData& message : Listed()) Add(message);
    }

    void Add(const PacketHeaderData& message) {
        const TypeInfo& type = message.DataType();
        AddOnce(data, &type, &message, message.Header);
        // Only the direct base is compared, so a record that derives from another request ends up
        // in data alone.
        if (type.base == Messages::NtfBase::StaticType) {
            AddOnce(received, message.Header.Key(), &type, message.Header);
        } else if (type.base == Messages::RequestBase::StaticType) { // not for one service's form of a request
            AddOnce(requests, message.Header.Key(), &type, message.Header);
            // GetPlayerDataReq loses its last 3 letters and becomes GetPlayerDataRes. The answer
            // is filed under the request's own key, so a notification can't use that id as well.
            if (const TypeInfo* response = TypeInfo::FindByName(type.name.substr(0, type.name.size() - 3) + "Res"))
                AddOnce(received, message.Header.Key(), response, message.Header);
            if (*message.RequestUri) AddOnce(paths, WithoutSlash(message.RequestUri), &type, message.Header);
        }
    }
};

// The first caller builds the table while other threads wait; if AddOnce throws, the next call
// tries again.
const Table& GetTable() {
    static const Table table;
    return table;
}

template <class K, class V> V Find(const std::unordered_map<K, V>& map, const K& key) {
    auto found = map.find(key);
    return found == map.end() ? nullptr : found->second;
}

} // namespace

MessageList::MessageList(std::initializer_list<PacketHeaderData> messages) {
    Listed().insert(Listed().end(), messages);
}

const PacketHeaderData* PacketHeaderTable::GetHeaderData(const TypeInfo& record) {
    return Find(GetTable().data, &record);
}

const TypeInfo* PacketHeaderTable::GetTotalResType(PacketHeader header) {
    return Find(GetTable().received, header.Key());
}

const TypeInfo* PacketHeaderTable::GetReqType(PacketHeader header) { return Find(GetTable().requests, header.Key()); }

const TypeInfo* PacketHeaderTable::GetReqType(std::string_view path) {
    return Find(GetTable().paths, WithoutSlash(path));
}

const std::vector<PacketHeaderData>& PacketHeaderTable::All() { return Listed(); }
