using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Infrastructure.Wiring;

namespace Game.Guilds.Banners;

/// The banner of a guild, wherever a guild is shown.
public sealed class GuildBanner : Component
{
    const float Rolled = .16f, UnrollSeconds = .9f;

    [Inject] readonly IGuildSpritesProvider sprites = null!;

    public required SpriteGraphic picture { get; init; }

    /// Until it is unrolled, only its pole is seen.
    public void Roll() => picture.Amount = Rolled;

    public void Unroll() => Object.Add(new Animator { IsUnscaled = true })
        .State("Unroll", new Clip(UnrollSeconds).Track(part => picture.Amount = part, (0, Rolled), (UnrollSeconds * .8f, 1), (UnrollSeconds, 1)));

    /// Without one it stays as it is.
    public void DisplayBanner(GuildBannerData? guildBanner)
    {
        if (guildBanner is null) return;
        var parts = sprites.BannerSprites;
        picture.Show(new GuildBannerPicture(
            parts.GetShapeByValue(guildBanner.shape).Outline,
            GuildBannerSprites.GetColorFromGuildBannerColorString(guildBanner.color),
            parts.GetSymbolByValue(guildBanner.symbol).Sprite));
    }
}

public static class GuildBannerExtensions
{
    extension(ISceneElement at)
    {
        /// Empty until it is told whose.
        public GuildBanner GuildBanner(float width)
        {
            var picture = at.Child("GuildBanner").Add(new SpriteGraphic { FillsFrom = FillOrigin.Top }).Center(width, width * GuildBannerPicture.Shape);
            return picture.Object.Add(new GuildBanner { picture = picture });
        }
    }
}
