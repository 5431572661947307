using Engine;
using Game.Guilds.Banners;
using Game.Kit;

namespace Game.Guilds.Hall;

/// A guild's banners and name at its hall.
public sealed class GuildHeaderView : Component
{
    public required IReadOnlyList<GuildBanner> banners { get; init; }

    public void Show(GuildItemData? guild)
    {
        Object.ShowTitle(guild?.displayName ?? "");
        foreach (var banner in banners) banner.DisplayBanner(guild?.banner);
    }
}
