namespace Infrastructure.Cloud;

/// The schedule of offers. Provided by the game's content for the backend.
public interface IOnlineOfferGenerator
{
    /// The names of the periods whose offers are available at this time, for example of a certain day or weekend.
    IReadOnlyList<string> WindowsAt(long now);

    /// The offers of the given offer periods as JSON. `levelPerWindow` contains the player level for which the offers of each period are made. Repeated calls
    /// for the same player return the same offers.
    string OffersIn(IReadOnlyDictionary<string, int> levelPerWindow, string userId, string languageCode);
}
