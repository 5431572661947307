/*
 * Lets a Newcomer play a fresh game up to the farewell, closes the game, then reads the save it
 * left on disk. The lessons and the stage are checked in that save and not on the screen, so the
 * test also proves that they were stored.
 */
using Game.Campaign;
using Game.Tutorials;
using Xunit;

namespace Tests.Shell;

/// Plays the first evening in the real program. "bench -- journey" continues from there.
public sealed class WholeGameOpeningTests : IDisposable
{
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("thornvale-home-");

    public void Dispose() => home.Delete(recursive: true);

    [Fact]
    public async Task The_way_leads_from_the_last_night_home_and_through_all_lessons_of_the_first_evening()
    {
        // The block ends the game before its save is read.
        using (var game = new WholeGame(home))
        {
            var newcomer = new Newcomer(game);
            newcomer.Begin();
            await newcomer.PlayTo(Newcomer.Farewell);
            // The farewell has to be tapped away and gone before the game is closed.
            game.Tell($"tap {Newcomer.Speech}\ngone {Newcomer.Farewell}\nrest 1");
            Assert.Equal((0, ""), await game.Close());
        }

        using var save = WholeGame.ReadSave(home);
        var progress = save.Get<IGameProgressManager>();
        Assert.All((TutorialType[])[TutorialType.Summon, TutorialType.FirstStage, TutorialType.ArtifactEquip, TutorialType.ArtifactUpgrade, TutorialType.FinalTutorial],
            lesson => Assert.True(progress.DidCompleteTutorial(lesson), $"{lesson}"));
        Assert.True(save.Get<ISagaProgressManager>().DidCompleteStage("CampaignStage-E01-S04", SagaDifficulty.Normal));
    }
}
