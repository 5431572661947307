using Engine;
using Engine.Typography;

namespace Game.Guilds.Hall;

/// The name of a guild, large, below its hall.
public sealed class GuildTitle : Component
{
    public required IReadOnlyList<ArchedLabel> letters { get; init; }

    public void Show(GuildItemData? guild)
    {
        foreach (var label in letters) label.Text = guild?.displayName ?? "";
    }
}
