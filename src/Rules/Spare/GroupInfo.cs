using Game.Characters;

namespace Game.Spare;

/// A player's tier and rank in the former league.
public sealed record GroupInfo(CharacterStarRanks tier = default, int rank = 0);
