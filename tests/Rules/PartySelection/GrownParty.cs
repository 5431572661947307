/*
 * Saves one party, the strongest heroes by power without dragons, for the story episodes a grown
 * player has reached.
 */
using Game.Campaign;
using Game.Characters;
using Game.PartySelection;
using Game.Players;
using Tests.Players;

namespace Tests.PartySelection;

/// The best five heroes are the party of every land.
static class GrownParty
{
    public static void Form(Household home)
    {
        var (saga, progress) = (home.Get<ISagaProgressManager>(), home.Get<IGameProgressManager>());
        List<CharacterAssignment> party = [.. home.Player.AllCharacters.Where(hero => !hero.IsDragon).OrderByDescending(hero => hero.Power).Take(IPlayer.PARTY_MAX_SIZE)
            .Select((hero, index) => new CharacterAssignment(hero.SerialId, index))];
        // Difficulties which weren't visited get no party. In the others the episodes from the
        // current one down to 1 each have their own key, and the party goes into preset 0.
        foreach (var difficulty in SagaDifficultyExtensions.SortedDifficulties.Where(each => saga.GetSagaProgressData(each).DidVisitDifficulty))
            for (var episode = progress.GetCurrentEpisodeNumber(EpisodeType.Story, difficulty); episode > 0; episode--)
                progress.PersistParty(PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(episode, difficulty), 0, party);
    }
}
