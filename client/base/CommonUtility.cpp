/*
 * Collects free helpers for delayed calls, short number texts, colours, emojis and layers. The
 * delayed calls are coroutines that wait and then run the action; the Invoke functions start them
 * as global tasks and return null for an empty action. Nothing here keeps state between calls.
 */
#include "client/base/CommonUtility.h"

#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/OperatingSystem.h"
#include "engine/scene/Layers.h"
#include "engine/task/TaskRunner.h"

namespace {

Task<> CallAfterFrames(Action<void()> action, int frames) {
    for (int i = 0; i < frames; ++i) co_await Wait::NextFrame();
    action();
}

Task<> CallRepeatedly(Action<bool()> func, float delay, int count) {
    for (int i = 1;; ++i) {
        co_await Wait::Seconds(delay);
        // The wait comes before the first call too. Since i starts at 1, a count of 0 or less
        // never matches; with a count of 3 the third call is the last, whatever it returns.
        if (!func() || i == count) break;
    }
}

} // namespace

Task<> CommonUtility::CallAfter(Wait wait, Action<void()> action) {
    co_await wait;
    action();
}

TaskHandle CommonUtility::Invoke(Action<void()> action, InvokeDelayType type) {
    if (!action) return nullptr;
    switch (type) {
    case InvokeDelayType::NextFrame: return StartGlobalTask(CallAfter(Wait::NextFrame(), std::move(action)));
    case InvokeDelayType::EndOfFrame: return StartGlobalTask(CallAfter(Wait::EndOfFrame(), std::move(action)));
    case InvokeDelayType::FixedStep: return StartGlobalTask(CallAfter(Wait::FixedStep(), std::move(action)));
    }
    // Reached only by a value outside the enum; zero frames means that the action runs at once.
    return Invoke(std::move(action), 0);
}

TaskHandle CommonUtility::Invoke(Action<void()> action, int skipFrame) {
    return action ? StartGlobalTask(CallAfterFrames(std::move(action), skipFrame)) : nullptr;
}

TaskHandle CommonUtility::InvokeDelayRepeat(Action<bool()> func, float delay, int count) {
    return func ? StartGlobalTask(CallRepeatedly(std::move(func), delay, count)) : nullptr;
}

std::string CommonUtility::ConvertToSimbolNumber(int64_t count) {
    std::string digits = std::to_string(count);
    size_t length = digits.size();
    if (length <= 3) return digits;
    // Ten digits or more are capped, as there is no unit above M.
    if (length >= 10) return "999M";
    // Digits before the unit, 1 to 3. For 1234567 the length is 7, so leading is 1 and the text is
    // "1.2M"; 1049 gives "1K", because a zero after the point is left out.
    size_t leading = (length - 1) % 3 + 1;
    std::string text = digits.substr(0, leading);
    if (leading == 1 && digits[1] != '0') text += std::string(".") + digits[1];
    return text + (length <= 6 ? "K" : "M");
}

std::string CommonUtility::ColorToStringRGB(const Color& color) {
    // Clamping keeps each channel within two hex digits; 0.5 becomes 127.5, then 128, written
    // "80".
    auto channel = [](float value) { return static_cast<int>(std::nearbyint(Clamp01(value) * 255)); };
    return Format("{0:X2}{1:X2}{2:X2}", channel(color.r), channel(color.g), channel(color.b));
}

Color CommonUtility::StringToColor(std::string_view text) {
    Color color;
    std::string digits = (text.starts_with('#') ? "" : "#") + std::string(text);
    return ParseText(TypeOf<Color>(), digits, &color) ? color : Color();
}

static bool IsEmoji(char32_t c) { return c > 0xFFFF; }

bool CommonUtility::CheckEmoji(std::string_view text) { return std::ranges::any_of(Text::ToCodePoints(text), IsEmoji); }

std::string CommonUtility::ReplaceEmoji(std::string_view text) {
    constexpr char32_t Joiner = 0x200D, AsPicture = 0xFE0F; // of emojis that have several parts
    std::string rest;
    // Joiners and picture marks go too, or they would stay behind unseen between the remaining
    // characters.
    for (char32_t c : Text::ToCodePoints(text))
        if (!IsEmoji(c) && c != Joiner && c != AsPicture) rest += Text::FromCodePoint(c);
    return rest;
}

int CommonUtility::GetSortingLayerIndex(std::string_view name) {
    const std::vector<std::string>& layers = Layers::SortingLayers();
    auto found = std::ranges::find(layers, name);
    // An unknown name gets the same place as the first layer.
    int place = found == layers.end() ? 0 : static_cast<int>(found - layers.begin());
    // Integer steps: with four layers each gets 34900 / 4 = 8725, so the third begins at 100 + 2 *
    // 8725 = 17550. The max avoids a division by zero when there are no layers.
    return 100 + place * (static_cast<int>(CameraMaxClipPlane) / std::max(1, static_cast<int>(layers.size())));
}

void CommonUtility::SetLayer(SceneObject& object, int layerIndex, bool child) {
    object.SetLayer(layerIndex);
    if (!child) return;
    // An inactive child is skipped with everything below it, so it keeps its old layer when it is
    // activated later.
    for (SceneObject* below : object.Children())
        if (below->IsActive()) SetLayer(*below, layerIndex, /*child=*/true);
}

void CommonUtility::CopyToClipboard(const std::string& text) { Device::System().SetClipboard(text); }
