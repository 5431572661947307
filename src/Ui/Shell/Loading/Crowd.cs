using System.Numerics;
using Engine;

namespace Game.Shell.Loading;

/// Those on the land become smaller where the stage is low: the name of the game stays free.
sealed class Crowd : Component, ILayout
{
    const float Height = 700, Name = 290;

    public void LayOut()
    {
        var column = Object.Parent!.Parent!;
        var room = (column.Parent!.Size.Y - Name) / column.Scale.Y - Object.Position.Y;
        Object.Scale = new Vector2(Math.Min(1, room / Height));
    }
}
