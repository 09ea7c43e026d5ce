#include "engine/ui/ContentFitter.h"

DESCRIBE(ContentFitter, (_fitsWidth, Key("fitsWidth")), (_fitsHeight, Key("fitsHeight")))

void ContentFitter::SetFits(bool width, bool height) {
    if (width == _fitsWidth && height == _fitsHeight) return;
    _fitsWidth = width;
    _fitsHeight = height;
    GetObject().MarkChanged();
}
