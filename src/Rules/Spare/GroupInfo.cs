using Game.Characters;

namespace Game.Spare;

/// A player's tier and rank in the arena. The inbox message after the end of an arena cycle contains his old and his new one.
public sealed record GroupInfo(CharacterStarRanks tier = default, int rank = 0);
