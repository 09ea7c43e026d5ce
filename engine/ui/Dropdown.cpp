/*
 * Opens a copy of the template list on a blocker that spans the outermost canvas, and turns a tap
 * on a row into the new value. Open builds the blocker, then the list with a row per option, and
 * places it last, when its size is known. The list is a child of the blocker, so Close ends both,
 * and _blocker alone tells whether the dropdown is open.
 */
#include "engine/ui/Dropdown.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(Dropdown, (_options, Key("options")), (_value, Key("value")), (_label, Key("label")), (_icon, Key("icon")),
         (_list, Key("list")), (_ordersAbove, Key("ordersAbove")), onValueChanged)

void Dropdown::SetValue(int value) {
    int old = _value;
    SetValueWithoutNotify(value);
    // The clamped value is compared: with three options and 2 chosen, SetValue(9) stays at 2 and
    // sends no event.
    if (_value != old) onValueChanged(_value);
}

void Dropdown::SetValueWithoutNotify(int value) {
    // Without options the upper bound becomes -1, which the inner max lifts to 0.
    _value = std::clamp(value, 0, std::max<int>(_options.size() - 1, 0));
    ShowValue();
}

void Dropdown::SetOptions(std::vector<DropdownOption> options) {
    // The rows of an open list carry indices into the old options, so it has to go first.
    Close();
    _options = std::move(options);
    SetValueWithoutNotify(_value);
}

void Dropdown::SetTexts(const std::vector<std::string>& texts) {
    std::vector<DropdownOption> options;
    for (const std::string& text : texts) options.push_back({text});
    SetOptions(std::move(options));
}

void Dropdown::ShowValue() { (_options.empty() ? DropdownOption() : _options[_value]).ShowIn(_label, _icon); }

void Dropdown::Wake() {
    Base::Wake();
    if (_list) _list->GetObject().SetActive(false);
}

void Dropdown::OnDisabled() {
    Close();
    Base::OnDisabled();
}

void Dropdown::OnFieldsSet() {
    Base::OnFieldsSet();
    SetValueWithoutNotify(_value);
}

void Dropdown::OnPointerClick(PointerEventData&) {
    if (IsInteractable()) Open();
}

void Dropdown::Open() {
    Ref<Canvas> canvas = Canvas::Of(GetObject());
    if (IsOpen() || !canvas || !_list || _options.empty()) return;
    _blocker = MakeBlocker(canvas->Outermost());
    PlaceList(MakeList(*_blocker), _blocker->GetRect());
}

void Dropdown::Close() {
    // _blocker is cleared before DestroyBlocker runs, so an override already finds the dropdown
    // closed.
    if (IsOpen()) DestroyBlocker(std::exchange(_blocker, nullptr));
}

void Dropdown::DestroyBlocker(const Ref<SceneObject>& blocker) { DestroyNow(blocker); }

void Dropdown::Choose(int value) {
    // Closing comes first, so whoever hears onValueChanged finds no open list.
    Close();
    SetValue(value);
}

SceneObject& Dropdown::MakeBlocker(Canvas& canvas) {
    SceneObject& blocker = SceneObject::CreateRect("Blocker", &canvas.GetObject());
    RectTransform& rect = blocker.GetRect();
    rect.SetAnchorMin({0, 0});
    rect.SetAnchorMax({1, 1});
    rect.SetSizeDelta({0, 0});
    Ref<Canvas> own = blocker.AddComponent<Canvas>();
    own->SetOverridesSorting(true);
    own->SetSortingLayerId(canvas.SortingLayerId());
    own->SetSortingOrder(canvas.SortingOrder() + _ordersAbove);
    blocker.AddComponent<Image>()->SetAlpha(0);
    blocker.AddComponent<Button>()->onClick.Add(this, &Dropdown::Close);
    return blocker;
}

// It lies in the blocker, where nothing around the dropdown cuts it off, but is where the template is.
RectTransform& Dropdown::MakeList(SceneObject& blocker) {
    SceneObject& list = Instantiate(_list->GetObject(), _list->GetObject().Parent());
    if (Ref<DropdownItem> first = list.GetComponentInChildren<DropdownItem>(/*withInactive=*/true)) FillList(*first);
    RectTransform& rect = list.GetRect();
    // Size and place are read while the copy still has the template's parent; under the blocker,
    // stretched anchors would give other values.
    Vector2 size = rect.Size();
    Vector3 place = rect.Position();
    list.SetParent(&blocker);
    rect.SetAnchorMin({0.5f, 0.5f});
    rect.SetAnchorMax({0.5f, 0.5f});
    rect.SetSizeDelta(size);
    rect.SetPosition(place);
    list.SetActive(true);
    return rect;
}

void Dropdown::FillList(DropdownItem& first) {
    for (int i = 0; i < static_cast<int>(_options.size()); ++i) {
        Ref<DropdownItem> item = Instantiate(Ref<DropdownItem>(first), first.GetObject().Parent());
        item->Show(_options[i], i == _value);
        item->onClick.Add(this, [this, i] { Choose(i); });
    }
    // It is the source of all the copies, so it goes after the last one is made.
    DestroyNow(first.GetObject());
}

// Above the dropdown where there is too little room below, and no longer than its rows or that room.
void Dropdown::PlaceList(RectTransform& list, const RectTransform& area) const {
    // The new rows must be laid out before any size or edge below is read.
    Layouts::Refresh(list);
    auto edge = [&](const RectTransform& rect, int corner) { return area.ToLocal(rect.WorldCorners()[corner]).y; };
    // The gap is the distance that the template keeps below the dropdown; a list that opens
    // upwards keeps the same one.
    float top = edge(GetRect(), 1), bottom = edge(GetRect(), 0), gap = bottom - edge(list, 1);
    float above = area.GetRectangle().YMax() - top - gap, below = bottom - gap - area.GetRectangle().y;
    float height = list.Size().y;
    Ref<ScrollView> view = list.GetComponentInChildren<ScrollView>();
    if (view && view->Content()) {
        float frame = height - (view->Viewport() ? *view->Viewport() : view->GetRect()).Size().y;
        // With a template height of 200, a frame of 10, content of 90 and rooms of 150 and 60,
        // this is min(200, 100, 150) = 100.
        height = std::min({height, frame + view->Content()->Size().y, std::max(above, below)});
        list.SetHeight(height);
    }
    // A height of 100 with 60 below and 150 above goes up; with 120 below it stays there.
    bool isAbove = height > below && above > below;
    // From the wanted lower edge to the present one, which is measured after the height was set.
    float shift = (isAbove ? top + gap : bottom - gap - height) - edge(list, 0);
    list.SetAnchoredPosition(list.AnchoredPosition() + Vector2{0, shift});
    // As far down the list as its row, which is seen then.
    if (view && view->Content() && _options.size() > 1)
        view->SetVerticalNormalizedPosition(1 - static_cast<float>(_value) / (_options.size() - 1));
}
