using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Infrastructure.Wiring;

namespace Game.Guilds.Banners;

public sealed class GuildBanner : Component
{
    const float Rolled = .16f, UnrollSeconds = .9f;

    [Inject] readonly IGuildSpritesProvider sprites = null!;

    public required SpriteGraphic picture { get; init; }

    /// Rolls the banner up, so that only its pole is visible.
    public void Roll() => picture.Amount = Rolled;

    public void Unroll() => Object.Add(new Animator { IsUnscaled = true })
        .State("Unroll", new Clip(UnrollSeconds).Track(part => picture.Amount = part, (0, Rolled), (UnrollSeconds * .8f, 1), (UnrollSeconds, 1)));

    /// Shows a banner. Null leaves the current one unchanged.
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
    extension(ISceneElement parent)
    {
        /// Creates a guild's banner. It is empty until DisplayBanner is called.
        public GuildBanner GuildBanner(float width)
        {
            var picture = parent.Child("GuildBanner").Add(new SpriteGraphic { FillsFrom = FillOrigin.Top }).Center(width, width * GuildBannerPicture.Shape);
            return picture.Object.Add(new GuildBanner { picture = picture });
        }
    }
}
