using Engine;
using Engine.Building;
using Game.Guilds.Banners;

namespace Game.Guilds.Hall;

/// The scene with the guild hall, above or beside the panel with the screen's content. If it is beside the panel, it is scaled to the available height.
sealed class GuildHallView : Component, ILayout
{
    const float Width = 720, Height = 664, MaxDeeper = 180, TabBarHeight = 136, SignLowered = 70;

    public required VerticalSplitLayout Parts { get; init; }
    public required IReadOnlyList<GuildBanner> Banners { get; init; }

    /// The place for characters or a title in front of the guild hall: at the upper edge of the panel below it, or near the window's lower edge if the panel
    /// is beside the hall.
    public required SceneObject ForegroundAnchor { get; init; }

    /// The place for a large title in front of the guild hall.
    public required SceneObject Sign { get; init; }

    public SceneObject Lower => Parts.Lower;

    public void LayOut()
    {
        var (room, isWide) = (Object.Parent!.Size, Parts.IsSideBySide);
        var scale = isWide ? Math.Min(room.X / Width, (room.Y - TabBarHeight) / Height) : room.X / Width;
        Object.Top(Width, room.Y / scale).Scale = new(scale);
        var ledge = isWide ? Math.Min(Height + MaxDeeper, (room.Y - TabBarHeight) / scale) : (room.Y - Lower.Size.Y) / scale;
        ForegroundAnchor.Top(0, 0, y: ledge);
        Sign.Top(0, 0, y: ledge + (isWide ? SignLowered : 0));
    }
}
