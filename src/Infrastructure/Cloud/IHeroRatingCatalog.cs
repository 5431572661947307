namespace Infrastructure.Cloud;

/// The heroes who can be rated, which the game's tables hold for the server.
public interface IHeroRatingCatalog
{
    /// By hero, then by area: how many stars he deserves there.
    IReadOnlyDictionary<int, IReadOnlyDictionary<int, float>> Merits { get; }
}
