using Engine.Drawing;

namespace Game.Widgets.Pictures;

/// A picture that wants to be shown larger or smaller than its neighbours.
public sealed record SpriteWithScale(StaticSprite Sprite, float Scale = 1);
