using System.Numerics;

namespace Game.Avatars.Slots;

/// How an avatar stands in a view.
public readonly record struct CharacterAvatarConfiguration(Vector2 PositioningDelta, float Scale);
