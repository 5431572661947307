using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Spare;

/// An arrow on a tile of a map that points towards a target on another tile. Also stores the position and the bounds of the arrow's tile.
public sealed class TargetDirection : Component
{
    public required Graphic ArrowSprite { get; init; }
    public Vector2 TilePositon { get; private set; }
    public (Vector2 Min, Vector2 Max) TileBounds { get; private set; }

    public void Init(Vector2 tilePosition, (Vector2 Min, Vector2 Max) tileBounds) => (TilePositon, TileBounds) = (tilePosition, tileBounds);
}
