using Game.Campaign;
using Game.Campaign.Episodes;
using Tests.Players;

namespace Tests.Campaign;

/// The stories of all lands that the player has entered have been shown.
sealed class GrownStories : IGrownShare
{
    public void Grow(Household home, Pace pace) =>
        home.Player.data.lastShownCutsceneEpisodeIndex = pace.Campaign is (SagaDifficulty.Normal, var episode, _) ? episode : home.Get<IEpisodeMapLookupService>().MaxEpisodeNumber;
}
