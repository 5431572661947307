using Game.Players;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Ratings;

/// Requests the number of ratings for each hero from the server, once per start of the game. The numbers are written with the next save.
public sealed class HeroRatingsDataManager(IHeroRatingsBackendServices backend, ILocalPlayerProvider players) : IHeroRatingsDataManager, IInitializable
{
    public void Initialize() => players.RunWhenLocalPlayerReady(_ => Refresh().Forget());

    public int GetRatingsCountForCharacter(int characterId) => players.LocalPlayer?.data.RatingsPerCharacter.GetValueOrDefault(characterId) ?? 0;

    public void UpdateRatingsCountForCharacter(int characterId, int count) => players.LocalPlayer?.data.RatingsPerCharacter[characterId] = count;

    async Task Refresh()
    {
        var answer = await backend.GetAllCharactersRatingsCount(CancellationToken.None);
        if (answer.IsOk) players.LocalPlayer?.data.ratingsPerCharacter = answer.Value.ratingsPerCharacter;
        else VududuzLogger.LogError($"Failed to get hero ratings from backend: {answer.Error}");
    }
}
