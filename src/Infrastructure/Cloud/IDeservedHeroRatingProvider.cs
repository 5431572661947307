namespace Infrastructure.Cloud;

/// The heroes who can be rated. Provided by the game's content for the backend.
public interface IDeservedHeroRatingProvider
{
    /// The average number of stars that each hero deserves in the ratings by players, by hero id, then by the number of the rated game mode.
    IReadOnlyDictionary<int, IReadOnlyDictionary<int, float>> Scores { get; }
}
