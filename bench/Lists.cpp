// Scrolling a list of 10,000 rows, against one of 100. At most a fifth longer: both keep the same few cells.
#include "bench/Bench.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/app/Engine.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextLabel.h"

#include <numeric>

class BenchCell : public TableViewCell<int> {
    COMPONENT(BenchCell, TableViewCell<int>)
public:
    void UpdateContent(int number) override {
        // Shows only the last two digits, so row 9,950 has the same text as row 50 and neither
        // list has longer labels to draw.
        GetComponent<TextLabel>()->SetText("Row " + std::to_string(number % 100));
    }
};
DESCRIBE(BenchCell)

class BenchList : public TableViewController<int> {
    COMPONENT(BenchList, TableViewController<int>)
};
DESCRIBE(BenchList)

static SceneObject& MakeRect(const char* name, SceneObject& parent, Vector2 size) {
    SceneObject& object = SceneObject::CreateRect(name, &parent);
    // Anchors and pivot lie in the upper left corner, so a positive y moves the content up and
    // shows later rows.
    object.GetRect().SetAnchorMin({0, 1});
    object.GetRect().SetAnchorMax({0, 1});
    object.GetRect().SetPivot({0, 1});
    object.GetRect().SetSizeDelta(size);
    return object;
}

// Moves up and down around the middle of its rows, 20 frames at a time.
class Scroller {
public:
    // The middle is at 3,200 for 100 rows and at 320,000 for 10,000. Both lists are built alike
    // around it and differ only in their number of rows.
    Scroller(SceneObject& canvas, int count) : _middle(count * 32.0f) {
        SceneObject& view = MakeRect("List", canvas, {600, 600});
        SceneObject& content = MakeRect("Content", view, {600, 0});
        SceneObject& cell = MakeRect("Cell", content, {600, 60});
        // The label has to be there before the cell fills it in UpdateContent.
        cell.AddComponent<TextLabel>();
        cell.AddComponent<BenchCell>();
        view.AddComponent<ScrollView>()->SetContent(content.GetRect());
        std::vector<int> rows(count);
        std::iota(rows.begin(), rows.end(), 0);
        view.AddComponent<BenchList>()->LoadData(std::move(rows));
        _content = content.GetRect();
    }
    // Moves 20 * 32 = 640 per call and keeps its place for the next one.
    void Run() {
        // Turns back towards the middle after passing 1,000 on either side. From 0 the calls end
        // at 640, 1280, 640, 0, -640, -1280 and so on, which keeps the list away from its ends.
        if (std::abs(_place) > 1000) _way = std::copysign(_way, -_place);
        for (int frame = 0; frame < 20; ++frame) {
            _place += _way;
            _content->SetAnchoredPosition({0, _middle + _place});
            Engine::Step(0.01);
        }
    }

private:
    Ref<RectTransform> _content;
    float _middle, _place = 0, _way = 32;
};

int main() {
    Engine::Start({.title = "bench", .hasWindow = false, .hasGraphics = false});
    SceneObject::Create("Camera").AddComponent<Camera>();
    SceneObject& canvas = SceneObject::CreateRect("Canvas");
    canvas.AddComponent<Canvas>();
    // Both lists stay in the one canvas, so a frame carries the same load whichever of them is
    // moving.
    Scroller few(canvas, 100), many(canvas, 10'000);
    double ratio = Bench::MeasureRatio([&] { many.Run(); }, [&] { few.Run(); });
    Bench::PrintRatio("scrolling 10,000 rows / 100 rows", ratio, 1, 1.2);
    Engine::Shutdown();
}
