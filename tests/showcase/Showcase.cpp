/*
 * Keeps a single page, made from the template named after the tab that is on. OnTab also runs at
 * the start, to show the first page.
 */
#include "tests/showcase/Showcase.h"

#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Toggle.h"

DESCRIBE(Showcase, _tabs, _place, OnTab)

void Showcase::Start() {
    Component::Start();
    OnTab();
}

void Showcase::OnTab() {
    for (const Ref<Toggle>& tab : _tabs) {
        // Choosing the same tab again keeps its page as it is.
        if (!tab->IsOn() || (_page && _page->Name() == tab->Name())) continue;
        if (_page) DestroyNow(_page);
        _page = &Instantiate(*ObjectTemplate::Load("Showcase/" + tab->Name()), _place.Get());
    }
}
