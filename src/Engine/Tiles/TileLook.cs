using System.Numerics;
using Engine.Drawing;

namespace Engine.Tiles;

/// A sprite at the middle of a cell, or moved from it by an offset, y upwards.
public sealed record TileLook(StaticSprite Picture, Vector2 Size, Vector2 Offset = default);
