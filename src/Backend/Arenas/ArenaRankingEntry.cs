namespace Backend.Arenas;

/// A player's score and rank in the arena. A class, because the runtime would compile each query over a struct anew, which would delay the first opening of
/// the arena.
sealed record ArenaRankingEntry(string Id, int Score, int Rank = 0);
