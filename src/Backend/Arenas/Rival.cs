namespace Backend.Arenas;

/// A player's score and rank. A class, because the runtime would compile each query over a struct anew, which takes long at the first opening.
sealed record Rival(string Id, int Score, int Rank = 0);
