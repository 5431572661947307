using Game.Campaign;
using Game.Campaign.Episodes;
using Tests.Players;

namespace Tests.Campaign;

/// The story of every land that the player has entered is told.
sealed class GrownStories : IGrownShare
{
    public void Grow(Household home, Pace pace) =>
        home.Player.data.lastShownCutsceneEpisodeIndex = pace.Campaign is (SagaDifficulty.Normal, var episode, _) ? episode : home.Get<IEpisodeMapLookupService>().MaxEpisodeNumber;
}
