/*
 * Plays the prologue from the first guided blow to the road, and also leaves it at two moments to
 * see where the next start resumes. The same Computer is closed and started again within a test,
 * so the second start meets what the first one left behind. Begin passes the agreement and chooses
 * a new game, the Hand leads through the battle, and CheckNothingWasKept compares the player with
 * the expected fresh state.
 */
using Engine;
using Engine.Input;
using Game.Battles.Board;
using Game.Campaign;
using Game.Characters;
using Game.Explore;
using Game.Shell;
using Game.Shell.Navigation;
using Game.Sounds;
using Game.Tutorials;
using Game.Tutorials.Timelines;
using Game.Widgets.Audio;
using Tests.Explore;
using Tests.Screens;
using Tests.Shell;
using Xunit;

namespace Tests.Tutorials;

[TestsScene(FireWallScene.Name)]
public sealed class PrologueTests : IDisposable
{
    /// <summary>
    /// The guided clicks in the battle. After the last one, BattleIntroStage becomes completed.
    /// </summary>
    const int Clicks = 7;
    readonly Computer pc = new();

    PlayedGame Game => pc.Game;
    /// <summary>
    /// Looked up anew on each access and null while no battle scene is loaded, so waiting for "Hand
    /// is { IsOn: true }" covers both the loading and the hand's appearance.
    /// </summary>
    TutorialHandObject? Hand => pc.Get<ISceneNavigationService>().GetLoadedSceneContainer(IGameSceneManager.BATTLE_SCENE)?.Get<BattleMapVisuals>().tutorialHandContainer.hand;

    public void Dispose() => pc.Dispose();

    [Fact]
    public void Three_blows_a_wall_of_fire_and_seven_years_lead_to_the_road()
    {
        Begin();
        for (var click = 1; click <= Clicks; click++)
        {
            Game.Until(() => Hand is { IsOn: true }, "be led").Settled().SavePicture($"Prologue-{click}", pixelsPerUnit: 1);
            Game.Click(Hand!);
        }
        Game.See("Ha ha ha*", seconds: 300).SavePicture("Prologue-8-farewell", pixelsPerUnit: 1);
        Game.Click(Game.Host.Stage.Width / 2, Game.Host.Stage.Height / 2);
        Game.Until(() => pc.Get<Scenes>().Find(FireWallScene.Name) is not null, "see fire").Host.Run(seconds: 1.6);
        Game.SavePicture("Prologue-9-fire", pixelsPerUnit: 1);
        // HasNoHomeTune stands first, so the music is checked on each poll, even while the awaited
        // scene is still missing.
        Game.Until(() => HasNoHomeTune() && pc.Get<Scenes>().Find(YearsLaterScene.Name) is not null, "wait seven years").Host.Run(seconds: 6);
        Game.SavePicture("Prologue-A-later", pixelsPerUnit: 1);

        Game.Until(() => HasNoHomeTune() && Game.Shown<ExploreMapScreen>() is not null, "walk").AwaitLand().SavePicture("Prologue-B-road", pixelsPerUnit: 1);
        Assert.Null(pc.Get<Scenes>().Find(FireWallScene.Name));
        CheckNothingWasKept();

        pc.Close();
        // A start after the prologue has to reach the land again without any guided click.
        pc.Start(hasPrologue: true).AwaitLand();
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_begins_it_again()
    {
        Begin();
        Game.Until(() => Hand is { IsOn: true }, "be led").Press(Key.Escape).See("Leave Thornvale?");
        Assert.False(Hand!.IsOn);                                 // the hand doesn't point at an answer
        // The second Escape dismisses the question, and the hand has to return to the same battle.
        // The click then makes some progress, which the restart below must not continue from.
        Game.Settled().Press(Key.Escape).Until(() => Hand.IsOn, "be led on").Click(Hand);
        pc.Close();

        pc.Start(hasPrologue: true).Until(() => Hand is { IsOn: true }, "be led from the first blow on");
        CheckNothingWasKept();
    }

    [Fact]
    public void Whoever_leaves_after_his_last_blow_goes_on_with_the_fire()
    {
        Begin();
        for (var click = 1; click <= Clicks; click++) Game.Until(() => Hand is { IsOn: true }, "be led").Settled().Click(Hand!);
        // Must be awaited before closing: this completed lesson is what sets the case apart from
        // leaving in the middle, where the battle begins again.
        Game.Until(() => pc.Get<IGameProgressManager>().DidCompleteTutorial(TutorialType.BattleIntroStage), "have struck");
        pc.Close();

        pc.Start(hasPrologue: true).Until(() => pc.Get<Scenes>().Find(YearsLaterScene.Name) is not null, "see it");
        Assert.Null(pc.Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE));
        Game.AwaitLand();
        CheckNothingWasKept();
    }

    /// Otherwise the kingdom's music would be heard for a moment between two scenes.
    bool HasNoHomeTune()
    {
        // Asserts instead of returning false, so that a wrong tune fails at once and isn't waited
        // away. The constant result only lets it stand in a condition.
        Assert.NotEqual(MusicTracks.Kingdom, pc.Get<AudioManager>().MusicAudioSource.Clip);
        return true;
    }

    void Begin() => pc.Start(hasPrologue: true).Tap("I agree").See("New game").Press(Key.Enter);

    void CheckNothingWasKept()
    {
        var player = pc.Player!;
        // Single fails for no hero as well as for two, so nobody from the battle may have stayed
        // with the player.
        Assert.Equal((18, 3000), (Assert.Single(player.AllCharacters).BaseId, player.gold));
        Assert.Empty(player.AllDragons);
        Assert.Empty(Game.Host.Errors);
    }
}
