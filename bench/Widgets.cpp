// A still screen of 1,000 widgets: no heap allocation in a frame, and at most half a millisecond of our own code.
#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

#include <cstdlib>
#include <new>

// Raised by each call of the operator new below and never lowered, so the difference of two
// readings is the number of allocations in between, including memory that was freed again.
static size_t allocations = 0;
void* operator new(size_t size) {
    ++allocations;
    // This form of operator new must not return null, so a failed malloc has to become an
    // exception.
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }

static void MakeWidget(SceneObject& canvas, int index) {
    SceneObject& button = SceneObject::CreateRect("Button", &canvas);
    button.GetRect().SetSizeDelta({36, 20});
    // Lays the buttons out in rows of 32, 40 units apart across and 22 between rows: index 33 is
    // column 1 of row 1, at (-580, -318).
    button.GetRect().SetAnchoredPosition({index % 32 * 40 - 620.0f, index / 32 * 22 - 340.0f});
    button.AddComponent<Image>();
    button.AddComponent<Button>();
    SceneObject::CreateRect("Text", &button).AddComponent<TextLabel>()->SetText(std::to_string(index));
}

int main() {
    Engine::Start({.title = "bench", .hasWindow = false, .hasGraphics = false});
    SceneObject::Create("Camera").AddComponent<Camera>();
    SceneObject& canvas = SceneObject::CreateRect("Canvas");
    canvas.AddComponent<Canvas>();
    for (int i = 0; i < 1000; ++i) MakeWidget(canvas, i);
    auto frame = [] {
        Engine::Step(0.01);
        Drawing::DrawAll(); // as far as the graphics card, which isn't ours
    };
    // Three frames go first, so that what is allocated only at the beginning stays out of the
    // count.
    for (int i = 0; i < 3; ++i) frame();

    size_t before = allocations;
    frame();
    std::printf("heap allocations in a still frame: %zu (none allowed)\n", allocations - before);
    Bench::PrintTime("a still frame of 1,000 widgets", Bench::Measure(frame), 0.0005);
    Engine::Shutdown();
}
