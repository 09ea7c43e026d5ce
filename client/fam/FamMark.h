#pragma once

#include "protocol/Models.h"

// Spare: no screen uses it yet.
// The sign of a fam: three items, one above the other. Fams have none yet.
class FamMark {
public:
    int64_t Pattern() const { return _netFamMark.MarkPattern; }
    int64_t Background() const { return _netFamMark.MarkBackground; }
    int64_t Accent() const { return _netFamMark.MarkAccent; }
    void SetFamMark(const Messages::FamMark& mark) { _netFamMark = mark; }

private:
    Messages::FamMark _netFamMark;
};
