using Engine;
using Engine.Building;
using Game.Art;
using Game.Guilds.Banners;
using Game.StaticData.Colors;

namespace Game.Guilds.Hall;

static class GuildHallElements
{
    const float HighestStage = 1600, LowestStage = 1108, BannerWidth = 146;

    /// The banner that is shown to players without a guild.
    static readonly GuildBannerPicture plain = new("M0 0L100 0L100 140L50 112L0 140Z", GameColors.ColorFromHtml("#E8504F"), Symbol: "star");

    /// Creates the guild hall with its banners, and a place for a panel below it or, in wide windows, beside it. `top` is the panel's upper edge on the
    /// narrowest screen, topWhenWide that on the widest.
    public static GuildHallView GuildHall(this SceneObject root, float top = 664, float topWhenWide = 350)
    {
        var (container, lower) = (root.Child("Scene"), root.Child("Lower"));
        var share = (top - topWhenWide) / (HighestStage - LowestStage);
        var parts = root.Add(new VerticalSplitLayout
        {
            Upper = container,
            UpperReach = float.MaxValue,
            Lower = lower,
            Height = share * HighestStage - top,
            Share = 1 - share,
            SideBySideBottomShare = 0,
        });
        var scene = container.Child("Hall");
        scene.LandscapeBesideList(new("guild") { Zoom = 1 }).Fill().BlockTouches();
        GuildBanner[] banners = [scene.GuildBanner(BannerWidth).TopLeft(x: 20, y: 146), scene.GuildBanner(BannerWidth).TopRight(x: -20, y: 146)];
        foreach (var banner in banners) banner.picture.Show(plain);
        return scene.Add(new GuildHallView { Parts = parts, Banners = banners, ForegroundAnchor = scene.Child("Ledge"), Sign = scene.Child("Sign") });
    }
}
