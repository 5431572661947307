namespace Infrastructure.Cloud;

/// Who can be summoned and what is on when, which the game's tables hold for the server.
public interface ISummonCatalog
{
    /// False for a hero or dragon whom the game has lost since, or who comes another way now. What other summons give is theirs to know.
    bool IsKnown(int summonId, int characterId);

    /// A JSON array of all that runs at some moment between these two, in Unix milliseconds. For the same world it is always the same.
    string EventsBetween(long start, long end, int worldSeed);
}
