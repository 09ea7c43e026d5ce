/*
 * Makes a square picture of one part. The part's kind picks a setting, which tells the direction
 * of view, what else has to stand in the picture and how much of it is shown. The part alone
 * decides the frame, while the portrait draws the helpers too. The halo is added afterwards, and
 * the edges are faded last, so that the halo fades with them.
 */
#include "tools/art/wardrobe/Thumbnail.h"

#include "tools/art/wardrobe/Portrait.h"

namespace {

constexpr int Pixels = 256;
constexpr float Margin = 1.13f, ArmDrop = 24, LeastSize = 19, MostSize = 96, Stride = 0.17f;
constexpr Color Skin = {1, 0.87f, 0.81f}, Dummy = {0.66f, 0.66f, 0.96f};

enum class Stand { None, OwnHead, BlankHead, Neck, Hand, Hair };

struct Setting {
    float turn, tilt;
    Stand stand = Stand::None;
    float size = 0; // centimetres that a round picture shows; 0: all of the part
    bool isOfOneSide = false;
};
const std::map<std::string, Setting> Settings = {
    {"Hair", {-24, 4, Stand::OwnHead}},
    {"Face", {0, 0, Stand::Hair, 33}},
    {"Jacket", {-10, 4}},
    {"Pants", {-16, 8}},
    {"Set", {-12, 4}},
    {"Shoes", {-48, 14}},
    {"Hand", {-70, 0, Stand::Hand, 0, /*isOfOneSide=*/true}},
    {"Bag", {156, 6}},
    {"HairAcc", {-28, 8, Stand::BlankHead}},
    {"FaceAcc", {-18, 2, Stand::BlankHead, 36}},
    {"Necklace", {0, 12, Stand::Neck, 23}},
    {"Earring", {-55, 0, Stand::BlankHead, 13, /*isOfOneSide=*/true}},
};

// So that what reaches out of the picture doesn't end in a hard edge.
void FadeEdges(Picture& picture, bool isRound) {
    for (int y = 0; y < Pixels; ++y)
        for (int x = 0; x < Pixels; ++x) {
            // Distance from the centre in halves of the picture: the outermost pixels are at 127.5
            // / 128, just short of 1.
            Vector2 place =
                Vector2{std::abs(x + 0.5f - Pixels / 2.0f), std::abs(y + 0.5f - Pixels / 2.0f)} / (Pixels / 2.0f);
            float kept =
                isRound ? SmoothStep(1, 0.88f, place.Length()) : SmoothStep(1, 0.92f, std::max(place.x, place.y));
            picture.At(x, y).a = static_cast<unsigned char>(picture.At(x, y).a * kept);
        }
}

// Dark clothes would be lost on the dark slots.
void AddHalo(Picture& picture) {
    constexpr int Reach = 4;
    constexpr Color Halo = {0.8f, 0.76f, 1, 1};
    std::vector<float> blurred;
    for (Color32 pixel : picture.pixels) blurred.push_back(Color(pixel).a);
    // Two rounds of a box blur along rows and columns come close to a soft round one, and reach 8
    // pixels each way. A step of 1 walks along a row, a step of Pixels down a column.
    for (int step : {1, Pixels, 1, Pixels}) {
        // Without the copy, pixels already blurred in this pass would flow into the next ones.
        std::vector<float> before = blurred;
        for (int i = 0; i < Pixels * Pixels; ++i) {
            int along = i / step % Pixels;
            blurred[i] = 0;
            // The range stops at the ends of the row or column, so nothing leaks in from the next
            // row. The sum is still divided by 9, as if the outside were transparent.
            for (int by = std::max(-Reach, -along); by <= std::min(Reach, Pixels - 1 - along); ++by)
                blurred[i] += before[i + by * step] / (2 * Reach + 1);
        }
    }
    for (size_t i = 0; i < blurred.size(); ++i) {
        Color own(picture.pixels[i]);
        // The halo only fills what the pixel leaves open, so opaque pixels don't change. With own
        // and blurred alpha at 0.5, it adds 0.175, and the pixel's own colour keeps 0.5 / 0.675 of
        // the mix.
        float halo = blurred[i] * 0.7f * (1 - own.a), both = own.a + halo;
        picture.pixels[i] = Color32((both > 0 ? Lerp(Halo, own, own.a / both) : Halo).WithAlpha(both));
    }
}

Rect FrameFor(const Setting& setting, Rect box, bool hasShoes) {
    // A small part isn't blown up to fill the picture: a box of 10 by 12 gets 19 * 1.13 = 21.5 cm.
    float size = setting.size > 0 ? setting.size : std::max({box.width, box.height, LeastSize}) * Margin;
    Vector2 centre = box.Center();
    bool isHair = setting.stand == Stand::OwnHead;
    if (isHair || (size > MostSize && !hasShoes)) { // short hair leaves room for the chin, and what is long is cut off
        // Hair 30 wide and 60 high would need 67.8 cm, but gets 54. Only its width may push the
        // size beyond that.
        size = isHair ? std::max(box.width * Margin, std::clamp(size, 42.0f, 54.0f)) : MostSize;
        // Hangs the frame from the top of the box with the usual margin, about 3.1 cm for a size
        // of 54, so whatever doesn't fit is lost at the bottom.
        centre.y = box.YMax() + size * (1 - 1 / Margin) / 2 - size / 2;
    }
    if (setting.stand == Stand::Hair) centre.y -= 3.5f;
    return {centre.x - size / 2, centre.y - size / 2, size, size};
}

} // namespace

const Part& Thumbnail::Model(const std::string& name, const std::string& slot, Figure figure) {
    Costume costume{.name = name, .slots = Split(slot, ','), .figures = {figure}};
    // The part is built only when the key is new. The slot isn't in the key, so a name has to come
    // with the same slot each time. Entries of a map don't move, so pointers to them hold while
    // others are added.
    return _models.try_emplace(name + Body::TagOf(figure), _book, costume).first->second;
}

Picture Thumbnail::Of(const Part& part) {
    const Costume& costume = part.GetCostume();
    // A kind without a setting throws here.
    Setting setting = Settings.at(costume.Kind());
    Figure figure = *costume.figures.begin();
    std::string gender = figure == Figure::Girl ? "f" : "m";
    std::vector<const Part*> parts{&part};
    if (setting.stand == Stand::OwnHead) parts.push_back(&Model(gender + "_basic_face", "Face", figure));
    if (setting.stand == Stand::Hair) parts.push_back(&Model(gender + "_basic_hair", "Hair", figure));
    if (setting.stand == Stand::BlankHead) parts.push_back(&Model("dummy_head", "Face", figure));
    if (setting.stand == Stand::Neck) parts.push_back(&Model("dummy_bust", "", figure));
    if (setting.stand == Stand::Hand) parts.push_back(&Model("dummy_hand", "", figure));

    bool isOnDummy = setting.stand == Stand::BlankHead || setting.stand == Stand::Neck;
    Portrait::View view{part.Heading().Number("seen", setting.turn), setting.tilt, ArmDrop, isOnDummy ? Dummy : Skin};
    if (costume.Fills("Pants")) view.stride = Stride;
    Portrait portrait(figure, view, parts);
    // For parts of one side, only vertices with x above 0 count, so the frame closes in on one of
    // a pair instead of spanning both.
    Rect box =
        portrait.Around(part, [&](const CutVertex& vertex) { return !setting.isOfOneSide || vertex.position.x > 0; });
    Picture picture = portrait.Draw(FrameFor(setting, box, costume.Fills("Shoes")), Pixels, Pixels);
    AddHalo(picture);
    FadeEdges(picture, /*isRound=*/setting.size > 0);
    return picture;
}
