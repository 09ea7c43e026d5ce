#pragma once

#include "client/ui/lists/TableViewController.h"
#include "client/ui/lists/TableViewRow.h"

// A list that shows several items side by side: as many as its cell, a TableViewRow<T>, has columns.
template <class T> class TableViewGrid : public TableViewController<std::vector<T>> {
public:
    void LoadItems(const std::vector<T>& items) {
        size_t length = this->CellBase().template GetComponent<TableViewRow<T>>()->ColumnCount();
        std::vector<std::vector<T>> rows;
        for (size_t i = 0; i < items.size(); i += length)
            rows.emplace_back(items.begin() + i, items.begin() + std::min(i + length, items.size()));
        this->LoadData(std::move(rows));
    }
};
