/*
 * Follows the player from a lost or chosen boss stage to the guide and back, by taps in the
 * running game. xUnit creates the class anew for each test, so each one starts its own game in the
 * kingdom from a player of day 7, and Dispose checks that no errors were logged.
 */
using Engine.Input;
using Game.Altars;
using Game.Campaign;
using Game.Heroes.Card;
using Game.Stages;
using Tests.Campaign;
using Tests.Completion;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Guides;

public sealed class GuideJourneyTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(7));
    readonly PlayedGame game;

    public GuideJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
    }

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Whoever_loses_to_a_boss_reads_how_he_is_beaten_meets_a_hero_and_follows_the_advice()
    {
        // The second hero cell must open the card in Tavern mode, since he is looked at from a
        // guide.
        game.Present(game.DefeatAt("1-12")).Tap("Guide").See("His bell*").Tap("HeroCell#2").Until(() => game.Stack.TopScreen is HeroCardView, "Pip");
        Assert.Equal(CardViewMode.Tavern, game.Shown<HeroCardView>()!.ViewModel!.ViewMode);

        game.Press(Key.Escape).See("His bell*").Tap("Go").Until(() => game.Stack.TopScreen is AltarsView, "the altar");
        // Following the advice closes the guide and what lay beneath it. Only the altars remain on
        // the stack.
        Assert.Equal(1, game.Stack.ScreenCount);
    }

    [Fact]
    public void Only_the_dialog_of_a_boss_stage_leads_to_a_guide()
    {
        game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E02-S12", 2)).Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog");
        game.Tap("Guide").See("He strikes back*").Press(Key.Escape).Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog again");

        // Stage 12 has a guide, stage 11 of the same chapter has none.
        game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E02-S11", 2)).Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog");
        game.Miss("Guide");
    }
}
