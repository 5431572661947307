using Game.Tutorials;

namespace Tests.Players;

/// Every feature has introduced itself.
sealed class GrownIntros : IGrownShare
{
    public void Grow(Household home, Pace pace) => home.Player.data.CompletedIntroTutorials.AddRange(Enum.GetValues<IntroTutorialType>());
}
