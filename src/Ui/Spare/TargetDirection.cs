using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Spare;

/// An arrow on a tile that shows the direction of a target, with the position and the bounds of that tile.
public sealed class TargetDirection : Component
{
    public required Graphic ArrowSprite { get; init; }
    public Vector2 TilePositon { get; private set; }
    public (Vector2 Min, Vector2 Max) TileBounds { get; private set; }

    public void Init(Vector2 tilePosition, (Vector2 Min, Vector2 Max) tileBounds) => (TilePositon, TileBounds) = (tilePosition, tileBounds);
}
