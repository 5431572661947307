using Game.Characters;

namespace Game.Arena;

/// A player's position in the arena. Letters contain the old and the new one.
public sealed record GroupInfo(CharacterStarRanks tier = default, int rank = 0);
