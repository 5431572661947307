namespace Backend.Arenas;

/// Somebody with a score, and his place among all. Not a struct: the runtime would have to compile each query anew while the player waits for his rivals.
sealed record Rival(string Id, int Score, int Rank = 0);
