namespace Infrastructure.Cloud;

/// Which offers there are at any time, which the game's tables hold for the server.
public interface IOfferCatalog
{
    /// The stretches of time that are open at this moment, by their names.
    IReadOnlyList<string> WindowsAt(long now);

    /// All that is offered in these, each for a player of the given level, in JSON. For the same player it is always the same.
    string OffersIn(IReadOnlyDictionary<string, int> levelPerWindow, string userId, string languageCode);
}
