/*
 * Brings sizes and places up to date in two walks over a tree, widths before heights. On the way
 * down each object first fits itself, then its group arranges the children, and only then are
 * those visited, so they work with the sizes they were just given. The size queries below serve
 * both the fitters and the groups.
 */
#include "engine/ui/Layouts.h"

#include "engine/ui/ContentFitter.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/UINode.h"

// Walks a tree from the top, once for each axis. Branches that are as the last walk left them are passed over.
class LayoutPass {
public:
    explicit LayoutPass(Axis axis) : _axis(axis) {}

    void Walk(SceneObject& object, bool isInGroup) const {
        if (!object.IsActive()) return;
        RectTransform* rect = object.HasRect() ? &object.GetRect() : nullptr;
        // Both the change count and the size must match, since a parent may have resized the
        // object.
        if (rect && rect->_laidOutChanges == object.ChangeCount() && rect->_laidOutSize == rect->Size()) return;
        UINode node(object);
        if (rect) {
            // A child that ignores layouts gets no size from the group, so its own fitter has to
            // act.
            if (node.element && node.element->IgnoresLayout()) isInGroup = false;
            // A group asks the fitters of its children itself.
            if (node.fitter && node.fitter->Fits(_axis) && !isInGroup) SetSize(*rect, Layouts::OwnSize(*rect, _axis));
            if (node.layout) node.layout->Arrange(_axis);
        }
        for (SceneObject* child : object.Children()) Walk(*child, node.layout);
        // Noted only in the second walk, since after the first the heights are still to come and
        // the branch would be skipped. The count is read after the children, so that changes which
        // the walk itself caused on this object don't look new next time.
        if (rect && _axis == Axis::Vertical) {
            rect->_laidOutChanges = object.ChangeCount();
            rect->_laidOutSize = rect->Size();
        }
    }

private:
    void SetSize(RectTransform& rect, float size) const {
        if (_axis == Axis::Horizontal)
            rect.SetWidth(size);
        else
            rect.SetHeight(size);
    }

    Axis _axis;
};

void Layouts::Refresh(SceneObject& object) {
    // The walk may start below a group, whose children must not fit themselves.
    bool isInGroup = object.Parent() && UINode(*object.Parent()).layout;
    LayoutPass(Axis::Horizontal).Walk(object, isInGroup);
    LayoutPass(Axis::Vertical).Walk(object, isInGroup);
}

std::optional<LayoutSize> Layouts::WantedSize(const SceneObject& object, Axis axis) {
    UINode node(object);
    std::optional<LayoutSize> size;
    if (node.layout) size = node.layout->Measure(axis);
    if (node.graphic) {
        float preferred = axis == Axis::Horizontal ? node.graphic->PreferredWidth() : node.graphic->PreferredHeight();
        // A negative size from the graphic means no wish. Otherwise the larger preferred size
        // counts: 80 from the group and 100 from the graphic give 100.
        if (preferred >= 0) size = {size ? size->min : 0, std::max(preferred, size ? size->preferred : 0)};
    }
    if (node.element) node.element->Override(axis, size);
    return size;
}

float Layouts::OwnSize(const RectTransform& rect, Axis axis) {
    UINode node(rect.GetObject());
    // A fitter whose content has no wish leaves the current size as it is.
    if (node.fitter && node.fitter->Fits(axis))
        if (std::optional<LayoutSize> wanted = WantedSize(rect.GetObject(), axis)) return wanted->preferred;
    return Along(axis, rect.Size());
}
