/*
 * Serves the banners of the main scene from a fixed table. Entering the scene and asking for the
 * banners alone both go through BannersFor, so they give the same list. The dates are worked out
 * from the current time on every request, which means that no banner runs out while the server is
 * up.
 */
#include "protocol/Player.h"
#include "server/Answers.h"

using namespace Messages;

namespace {

using enum MoveType;

struct Banner {
    int64_t Index;
    int Days; // it ends so many days from now on
    MoveType Move;
    const char* Value;
    const char* Name; // of its texts
    ::ImageType Image = ImageType::Image;
    ShoppingMallGrade Limit{};
};

constexpr Banner Banners[] = {
    {1, 30, InGame, "Item", "gifts"},
    {2, 30, InGame, "Showdancer", "show", ImageType::SkelAnim},
    {3, 7, InGame, "Shoppingmall", "mall"},
    {4, 30, InGame, "Fam", "fam"},
    {5, 30, InGame, "Event", "party"},
    {6, 30, InGame, "Shoppingmall", "members", ImageType::Image, ShoppingMallGrade::Black},
};

// Dates travel with their kind in the highest bits.
int64_t Packed(DateTime date) { return int64_t{1} << 62 | date.ticks; }

std::vector<MainbannerInfo> BannersFor(const Caller& caller) {
    std::vector<MainbannerInfo> infos;
    for (const Banner& banner : Banners) {
        // The name is the middle of both text keys: "gifts" leads to "banner_gifts_title" and
        // "banner_gifts_des". A new row in the table needs texts under such keys.
        const std::string key = std::string("banner_") + banner.Name;
        infos.push_back({.Index = banner.Index,
                         .FrDt = Packed(caller.Now() - TimeSpan::FromDays(30)),
                         .ToDt = Packed(caller.Now() + TimeSpan::FromDays(banner.Days)),
                         .MoveType = banner.Move,
                         .MoveValue = banner.Value,
                         .LimitShoppingMallGrade = banner.Limit,
                         .TitleKey = key + "_title",
                         .DescriptionKey = key + "_des",
                         .ImageType = banner.Image});
    }
    return infos;
}

} // namespace

static void MainSceneEnter(Caller& caller, const MainSceneEnterReq&, MainSceneEnterRes& answer) {
    answer.NoticeInfos = BannersFor(caller);
}

static void MainBannerInfo(Caller& caller, const MainBannerInfoReq&, MainBannerInfoRes& answer) {
    answer.NoticeInfos = BannersFor(caller);
}

static const Answers answers(&MainSceneEnter, &MainBannerInfo);
