#pragma once

#include "engine/ui/DropdownItem.h"

class Canvas;

// Shows the chosen one of its options, and opens a list of all with a tap. The list is a copy of an inactive child that
// holds a DropdownItem; where it scrolls, its height is the largest that it may have.
class Dropdown : public Selectable, public IPointerClickHandler {
    COMPONENT(Dropdown, Selectable)
public:
    BindableEvent<int> onValueChanged;

    int Value() const { return _value; } // the place of the chosen option; 0 without any
    void SetValue(int value);
    void SetValueWithoutNotify(int value);
    // The choice keeps its place, as far as there is one, and no event tells of it.
    void SetOptions(std::vector<DropdownOption> options);
    void SetTexts(const std::vector<std::string>& texts); // options without sprites

    bool IsOpen() const { return bool(_blocker); }
    void Open();
    void Close();

    void OnPointerClick(PointerEventData& data) override;

protected:
    // The blocker lies behind the list, over everything else, and closes the list with a tap. They end together.
    virtual void DestroyBlocker(const Ref<SceneObject>& blocker);

    void Wake() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    void ShowValue();
    void Choose(int value);
    SceneObject& MakeBlocker(Canvas& canvas);
    RectTransform& MakeList(SceneObject& blocker);
    void FillList(DropdownItem& first);
    void PlaceList(RectTransform& list, const RectTransform& area) const;

    std::vector<DropdownOption> _options;
    int _value = 0;
    Ref<TextLabel> _label; // these show the chosen option
    Ref<Image> _icon;
    Ref<RectTransform> _list; // the template
    int _ordersAbove = 99;    // how far the list lies above its canvas: windows that open later lie higher still
    Ref<SceneObject> _blocker;
};
