#pragma once

#include "client/base/CommonBehaviour.h"

// The base of a list and of its cells.
class ViewController : public CommonBehaviour {
    COMPONENT(ViewController, CommonBehaviour)
public:
    RectTransform& CachedRectTransform() const { return GetRect(); }
    virtual std::string Title() const { return ""; }
    virtual void SetTitle(const std::string& title) {}
};
