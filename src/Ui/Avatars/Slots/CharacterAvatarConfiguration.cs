using System.Numerics;

namespace Game.Avatars.Slots;

/// The offset and scale of an avatar in a view. Room is the size of a frame into which it must fit.
public readonly record struct CharacterAvatarConfiguration(Vector2 PositioningDelta, float Scale, Vector2? Room = null);
