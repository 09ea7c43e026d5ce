#pragma once

#include "server/Caller.h"

// One of the rows, each as likely as its weight says. None when no row has any.
template <class Row> TableRow<Row> Draw(Caller& caller, const std::vector<TableRow<Row>>& rows) {
    double total = 0;
    for (const TableRow<Row>& row : rows) total += row->ProbWeight;
    constexpr int Steps = 1'000'000'000;
    double point = total * caller.Random(Steps) / Steps;
    for (const TableRow<Row>& row : rows) {
        if (point < row->ProbWeight) return row;
        point -= row->ProbWeight;
    }
    return {};
}
