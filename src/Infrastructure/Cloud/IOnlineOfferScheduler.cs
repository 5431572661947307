namespace Infrastructure.Cloud;

/// The schedule of offers. Provided by the game's content for the backend.
public interface IOnlineOfferScheduler
{
    /// The names of the offer periods that are open at this time.
    IReadOnlyList<string> WindowsAt(long now);

    /// The offers of these periods as JSON, each for a player of the given level. The same for repeated calls of the same player.
    string OffersIn(IReadOnlyDictionary<string, int> levelPerWindow, string userId, string languageCode);
}
