#pragma once

#include "client/ui/lists/TableCell.h"

// How functions take an item: numbers and pointers as they are, records by reference.
template <class T> using TableItem = std::conditional_t<std::is_scalar_v<T>, T, const T&>;

// Shows one item of a list. Whoever changes an item while it is shown keeps it in a std::shared_ptr, so that
// RefreshContent draws what it is now.
template <class T> class TableViewCell : public TableCell {
public:
    virtual void UpdateContent(TableItem<T> itemData) {}
    virtual void SelectContent(TableItem<T> index) {}
};
