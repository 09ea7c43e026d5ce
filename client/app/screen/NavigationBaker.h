#pragma once

#include "client/base/CommonBehaviour.h"

class NavigationSurface;

// Finds out where somebody can walk in what has just been put up.
class NavigationBaker : public CommonBehaviour {
    COMPONENT(NavigationBaker, CommonBehaviour)
public:
    std::vector<Ref<NavigationSurface>> surfaces;

protected:
    void Wake() override;
};
