/*
 * Runs a small chat in which words that are sent become a bubble, and a reply follows half a
 * second later. Add makes each bubble from a pattern, fits it to its words and scrolls to the end.
 */
#include "tests/showcase/LayoutsPage.h"

#include "engine/tween/Tween.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(LayoutsPage, _list, _others, _own, _field, OnSend, OnTapSend)

void LayoutsPage::Start() {
    Component::Start();
    Add(_others, "Hi!");
    Add(_others, "Are you coming to the party tonight?");
    Add(_own, "Of course. I only need new shoes 👟");
    Add(_others, "แล้วเจอกันที่ฟลอร์เต้นรำนะ");
}

// Passes a copy, since OnSend clears the field before it uses the words.
void LayoutsPage::OnTapSend() { OnSend(std::string(_field->Text())); }

void LayoutsPage::OnSend(const std::string& words) {
    if (words.empty()) return;
    _field->SetText("");
    Add(_own, words);
    Tween::DelayedCall(this, 0.5f, [this] { Add(_others, "👍"); });
}

void LayoutsPage::Add(const Ref<SceneObject>& bubble, const std::string& words) {
    constexpr float widest = 250;
    SceneObject& added = Instantiate(*bubble, bubble->Parent());
    added.SetActive(true);
    Ref<TextLabel> label = added.GetComponentInChildren<TextLabel>();
    label->SetText(words);
    // The width can be asked only once the words are set. It is rounded up so that a missing
    // fraction doesn't break the line.
    label->GetComponent<LayoutElement>()->SetPreferredSize({std::min(std::ceil(label->PreferredWidth()), widest), -1});
    Layouts::Refresh(*_list); // the end lies where it will be with the new bubble
    _list->SetVerticalNormalizedPosition(0);
}
