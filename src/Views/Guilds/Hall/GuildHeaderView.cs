using Engine;
using Engine.Typography;
using Game.Guilds.Banners;

namespace Game.Guilds.Hall;

/// A guild's banners and name at its hall.
public sealed class GuildHeaderView : Component
{
    public required IReadOnlyList<GuildBanner> banners { get; init; }
    public required IReadOnlyList<ArchedLabel> letters { get; init; }

    public void Show(GuildItemData? guild)
    {
        foreach (var label in letters) label.Text = guild?.displayName ?? "";
        foreach (var banner in banners) banner.DisplayBanner(guild?.banner);
    }
}
