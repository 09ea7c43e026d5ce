#pragma once

#include "server/Caller.h"

// One of the rows, each as likely as its weight says. None when no row has any.
template <class Row, class Weight>
TableRow<Row> Draw(Caller& caller, const std::vector<TableRow<Row>>& rows, Weight Row::* weight) {
    double total = 0;
    for (const TableRow<Row>& row : rows) total += (*row).*weight;
    constexpr int Steps = 1'000'000'000;
    double point = total * caller.Random(Steps) / Steps;
    for (const TableRow<Row>& row : rows) {
        if (point < (*row).*weight) return row;
        point -= (*row).*weight;
    }
    return {};
}
template <class Row> TableRow<Row> Draw(Caller& caller, const std::vector<TableRow<Row>>& rows) {
    return Draw(caller, rows, &Row::ProbWeight);
}
