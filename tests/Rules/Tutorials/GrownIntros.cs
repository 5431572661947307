/*
 * Appends each value of IntroTutorialType to the player's completed introductions; the pace isn't
 * used.
 */
using Game.Tutorials;
using Tests.Players;

namespace Tests.Tutorials;

/// All introductions have been shown.
sealed class GrownIntros : IGrownShare
{
    public void Grow(Household home, Pace pace) => home.Player.data.CompletedIntroTutorials.AddRange(Enum.GetValues<IntroTutorialType>());
}
