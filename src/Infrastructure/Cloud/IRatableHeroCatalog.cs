namespace Infrastructure.Cloud;

/// The heroes who can be rated. Provided by the game's content for the backend.
public interface IRatableHeroCatalog
{
    /// The average number of stars that a hero deserves, by hero id, then by area.
    IReadOnlyDictionary<int, IReadOnlyDictionary<int, float>> Scores { get; }
}
