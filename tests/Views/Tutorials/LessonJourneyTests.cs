using Engine.Input;
using Game.Campaign;
using Game.Characters;
using Game.Tutorials;
using Tests.Screens;
using Xunit;

namespace Tests.Tutorials;

/// Whoever has just come home is led through the lessons by the light.
public sealed class LessonJourneyTests : IDisposable
{
    readonly StartedGame started = new();

    PlayedGame Game => started.Game;

    public void Dispose() => started.Dispose();

    [Fact]
    public void Tilda_leads_to_the_first_guest()
    {
        ComeHome(wonStages: 3);
        Game.See("There you are*").Settled().SavePicture("Lesson-Tavern");
        Game.Press(Key.Enter).See("Come in*").Press(Key.Enter);
        for (var i = 0; i < 6; i++)
        {
            Game.Until(() => Game.Host.Onlooker.PointOf("InTheLight") is not null, $"click {i}").Settled().SavePicture($"Lesson-Summon{i}");
            Game.Tap("InTheLight");
        }
        Game.Until(() => !started.Get<TutorialService>().IsTutorialPlaying, "the end").Settled().SavePicture("Lesson-End");
        Assert.Equal(4, started.Player.AllCharacters.Count);
        Assert.True(started.Get<TutorialService>().TutorialWasPlayed(TutorialType.Summon));
        Assert.Empty(Game.Host.Errors);
    }

    void ComeHome(int wonStages)
    {
        Game.Host.Run(() => Task.FromResult(started.Player));
        foreach (var hero in (string[])["aldric", "pip", "lioba"])
            started.Player.AddCharacterToPlayer(started.Get<ICharacterFactory>().CreateWithBaseInitials(RealContent.IdOf(hero), started.Player)!);
        for (var stage = 1; stage <= wonStages; stage++)
            started.Get<ISagaProgressManager>().HandleStageCompletion(EpisodeType.Story, $"CampaignStage-E01-S{stage:00}", SagaDifficulty.Normal, StageStars.ThreeStars, null, null, null);
        Sample.OpenKingdom(Game);
    }
}
