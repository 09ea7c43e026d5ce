#pragma once

#include "client/items/ObtainTableUtility.h"
#include "protocol/Models.h"

// One stack of an item that somebody owns. Which item it is never changes; the rest follows the servers, so whoever
// keeps a stack sees its new count.
class OwnObtainItemInfo {
public:
    // Of the class that its kind has; none for a kind without a table.
    static Shared<OwnObtainItemInfo> Create(ObtainType obtainType, int64_t itemId, std::string uniqueKey = "");
    OwnObtainItemInfo(ObtainType obtainType, int64_t itemId, std::string uniqueKey = "");
    explicit OwnObtainItemInfo(const Messages::ItemInfo& serverItemInfo);
    OwnObtainItemInfo(ObtainType obtainType, const Messages::CostumeInfo& serverCostumeInfo); // there is one of each
    virtual ~OwnObtainItemInfo() = default;

    const ObtainType obtainType;
    const int64_t itemId;
    const std::string uniqueKey;                     // tells stacks of one item apart
    const ObtainTableUtility::ItemRow BaseTableData; // none when the table has no such row
    int qty = 0;
    bool isInfinity = true; // never expires
    DateTime expireTime = DateTime(DateTime::MaxTicks);

    template <class T> TableRow<T> GetTableData() const { return BaseTableData.As<T>(); }
    bool CheckExpireTime() const; // it still holds
    Messages::ItemInfo ServerItemInfo() const;

    // Take over everything but which item it is.
    void SetData(const Messages::ItemInfo& serverItemInfo);
    virtual void SetData(const OwnObtainItemInfo& itemInfo);

    virtual bool ItemEquals(const OwnObtainItemInfo& itemInfo) const;
    bool ItemEquals(ObtainType obtainType, int64_t itemId) const; // whatever its key
    bool ItemEquals(ObtainType obtainType, int64_t itemId, std::string_view uniqueKey) const;
};

// A stack of a kind that adds something to it, with its row in the class of that kind.
template <class T> class OwnItemOf : public OwnObtainItemInfo {
public:
    using OwnObtainItemInfo::OwnObtainItemInfo;
    TableRow<T> TableData() const { return GetTableData<T>(); }
};
