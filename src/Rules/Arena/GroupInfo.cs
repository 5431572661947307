using Game.Characters;

namespace Game.Arena;

/// Where a player stands in the arena; a letter tells of the old place and the new one.
public sealed record GroupInfo(CharacterStarRanks tier = default, int rank = 0);
