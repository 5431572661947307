namespace Infrastructure.Cloud;

/// The heroes that can be summoned, and the schedule of summon events. Provided by the game's content for the backend.
public interface ISummonEventScheduler
{
    /// False if this summon can no longer give this hero or dragon. Always true for summons that the catalog doesn't know.
    bool IsKnown(int summonId, int characterId);

    /// A JSON array of all summon events that run at some time between `start` and `end`, in Unix milliseconds. Always the same for the same world.
    string EventsBetween(long start, long end, int worldSeed);
}
