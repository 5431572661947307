using Game.Campaign;
using Game.Tutorials;
using Xunit;

namespace Tests.Shell;

/// The first evening in the real program, at a desk, for somebody who does what is said and shown, and else what lies nearest.
public sealed class WholeGameOpeningTests : IDisposable
{
    const string Speech = "Touch", Hand = "hand", Home = "MainBattleButtonView", Farewell = "You know the way now*";

    /// In a land and in a battle he knows what to do, also when there is nothing to tap.
    const string Land = "Leave", Battle = "Auto";

    /// In their order. Now and then he has seen enough of a battle and ends the turn.
    const string Nearest = "Around|Collect|NextPage|HomeButton|Continue|Battle|Blocking|Blocker|x1@Auto|x2@Auto|Use|target", Moves = "step|hero|End turn";
    const int MovesInATurn = 16, LongestIdle = 16, MostDeeds = 3000;

    /// The window is pulled to another size now and then, whatever goes on in it.
    const int DeedsInASize = 40;
    static readonly string[] sizes = ["1600 900", "1366 768", "500 1000"];

    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("thornvale-home-");

    public void Dispose() => home.Delete(recursive: true);

    [Fact]
    public async Task The_way_leads_from_the_last_night_home_and_through_all_lessons_of_the_first_evening()
    {
        using (var game = new WholeGame(home))
        {
            game.Tell($"size {sizes[0]}\ntap I agree\ntap New game\n{WholeGame.Prologue}");
            for (var (deeds, idle) = (0, 0); await game.See(Farewell, Home, Speech, Hand, Land, Battle, "*") is var seen && seen != Farewell; deeds++)
            {
                Assert.True(deeds < MostDeeds, "The way has no end.");
                if (deeds % DeedsInASize == 0) game.Tell($"size {sizes[deeds / DeedsInASize % sizes.Length]}");
                idle = seen == "*" ? idle + 1 : 0;
                var usual = seen == Home ? $"NextMission|{Home}" : $"{Nearest}|{(deeds % MovesInATurn == 0 ? "End turn" : Moves)}";
                game.Tell(idle > 0 && idle % LongestIdle == 0 ? "key Escape\nrest 1" : $"try {Speech}|{Hand}|{usual}\nwalk on .3");
            }
            game.Tell($"tap {Speech}\ngone {Farewell}\nrest 1");
            Assert.Equal((0, ""), await game.Close());
        }

        using var save = WholeGame.ReadSave(home);
        var progress = save.Get<IGameProgressManager>();
        Assert.All((TutorialType[])[TutorialType.Summon, TutorialType.FirstStage, TutorialType.ArtifactEquip, TutorialType.ArtifactUpgrade, TutorialType.FinalTutorial],
            lesson => Assert.True(progress.DidCompleteTutorial(lesson), $"{lesson}"));
        Assert.True(save.Get<ISagaProgressManager>().DidCompleteStage("CampaignStage-E01-S05", SagaDifficulty.Normal));
    }
}
