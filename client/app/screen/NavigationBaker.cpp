/*
 * Builds the listed surfaces once, in order, as the object wakes.
 */
#include "client/app/screen/NavigationBaker.h"

#include "engine/navigation/NavigationSurface.h"

DESCRIBE(NavigationBaker, surfaces)

void NavigationBaker::Wake() {
    CommonBehaviour::Wake();
    for (const auto& surface : surfaces) surface->Build();
}
