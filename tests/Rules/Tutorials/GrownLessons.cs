/*
 * Sets the flag for the finished intro stage, and replaces the completed tutorials of the normal
 * saga with all values of TutorialType.
 */
using Game.Campaign;
using Game.Tutorials;
using Tests.Players;

namespace Tests.Tutorials;

/// The intro and all tutorials are completed.
sealed class GrownLessons : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        home.Player.data.didFinishIntroStage = true;
        home.Player.data.GetSagaProgressData(SagaDifficulty.Normal).completedTutorialsId = [.. Enum.GetValues<TutorialType>()];
    }
}
