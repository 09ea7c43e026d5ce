/*
 * Writes cells as a small CSV text and has CSVList parse it, so that a test's row goes through the
 * same reading as a table's.
 */
#pragma once

#include "client/data/CSVTable.h"

// A row of a table whose cells are given as "Column=value;…".
template <class T> TableRow<T> MakeRow(std::string_view cells) {
    std::string names, types, values;
    for (size_t start = 0; start < cells.size();) {
        // The last cell needs no semicolon, as the end is cut to the length.
        size_t end = std::min(cells.find(';', start), cells.size()), equals = cells.find('=', start);
        names += std::string(cells.substr(start, equals - start)) + ",";
        // The second line is the one for types; "A=1;B=2" becomes the lines A,B, and ,, and
        // "1","2",.
        types += ",";
        values += "\"" + std::string(cells.substr(equals + 1, end - equals - 1)) + "\",";
        start = end + 1;
    }
    return CSVList<T>(names + "\n" + types + "\n" + values)[0];
}
