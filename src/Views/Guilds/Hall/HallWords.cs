using System.Numerics;
using Engine;
using Engine.Building;
using Game.Art;
using Game.Guilds.Banners;
using Game.StaticData.Colors;

namespace Game.Guilds.Hall;

static class HallWords
{
    const float HighestStage = 1600, LowestStage = 1108, BannerWidth = 146;

    /// Of no guild.
    static readonly GuildBannerPicture plain = new("M0 0L100 0L100 140L50 112L0 140Z", GameColors.ColorFromHtml("#E8504F"), Symbol: "star");

    /// The guild hall, between the banners that it is shown.
    public static IReadOnlyList<GuildBanner> GuildHall(this SceneObject root)
    {
        root.Landscape("guild").Solid();
        var sides = root.Child("Banners").Tall(720);
        GuildBanner[] banners = [sides.GuildBanner(BannerWidth).TopLeft(x: 20, y: 146), sides.GuildBanner(BannerWidth).TopRight(x: -20, y: 146)];
        foreach (var banner in banners) banner.picture.Show(plain);
        return banners;
    }

    /// The part of a page below its scenery. It begins so far from the top, on the narrowest stage and on a wide one.
    public static SceneObject Lower(this SceneObject page, float top, float topWhenWide)
    {
        var share = (top - topWhenWide) / (HighestStage - LowestStage);
        var rest = top - share * HighestStage;
        var lower = page.Child("Lower").HeightShare(0, 1 - share);
        (lower.SizeDelta, lower.Position) = (new(0, -rest), new Vector2(0, -rest / 2));
        return lower;
    }
}
