using Engine;
using Engine.Building;
using Game.Guilds.Banners;

namespace Game.Guilds.Hall;

/// As wide as the stage. Beside a sheet it is as large as there is room above the wall with the towers.
sealed class GuildHallScene : Component, ILayout
{
    const float Width = 720, Height = 664, MostDeeper = 180, Wall = 136, SignLowered = 70;

    public required VerticalSplitLayout Parts { get; init; }
    public required IReadOnlyList<GuildBanner> Banners { get; init; }

    /// For what stands before the hall: the sheet's upper edge, or where that would be.
    public required SceneObject ForegroundAnchor { get; init; }

    /// For the large word before it.
    public required SceneObject Sign { get; init; }

    public SceneObject Lower => Parts.Lower;

    public void LayOut()
    {
        var (room, isAside) = (Object.Parent!.Size, Parts.IsAside);
        var scale = isAside ? Math.Min(room.X / Width, (room.Y - Wall) / Height) : room.X / Width;
        Object.Top(Width, room.Y / scale).Scale = new(scale);
        var ledge = isAside ? Math.Min(Height + MostDeeper, (room.Y - Wall) / scale) : (room.Y - Lower.Size.Y) / scale;
        ForegroundAnchor.Top(0, 0, y: ledge);
        Sign.Top(0, 0, y: ledge + (isAside ? SignLowered : 0));
    }
}
