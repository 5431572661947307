/*
 * Covers raids on the kingdom's towers, first as scene samples and then as journeys played through
 * the user interface. The samples start an attack window directly through TowerAttackOrchestrator,
 * while the journeys find the raid already there on the chosen day. The longest journey assigns
 * defenders, fights, and checks that the window closes and the team stays; the others cover a
 * missing tower and a raid that runs out of time.
 */
using Engine.Input;
using Game.Battles;
using Game.Characters;
using Game.Empire;
using Game.Empire.Dialog;
using Game.Empire.Raids;
using Game.Heroes.Displays;
using Game.Shell;
using Game.Stages;
using Game.Stages.AfterBattle;
using Tests.Screens;
using Xunit;

namespace Tests.Empire;

public sealed class RaidSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(BattleStageInfoScene.Name, game => Raid(game, "ForceTower", level: 8)) { Name = "Raid", Then = WaitForRaiders },
        new(BattleStageInfoScene.Name, game => Raid(game, "WisdomTower", level: 0)) { Name = "Raid-Blocked", Then = WaitForRaiders },
        new(EmpireStructureDialogScene.Name) { Name = "Raid-Tower", Opening = game => game.Visit("FaithTower", EmpireStructureDialogInfoViewMode.BuildOrUpgrade) },
    ];

    /// <summary>
    /// Sets the tower's level before the attack starts, then builds the view model. Create takes no
    /// arguments, so it finds the raid only through the state set up by the two calls before it.
    /// Level 0 gives the "Raid-Blocked" sample, level 8 the ordinary one.
    /// </summary>
    static ShowBattleStageInfoSignal Raid(PlayedGame game, string id, int level)
    {
        var tower = (TowerStructureManager)game.Structure(id);
        game.Kingdom.Get<IEmpireManager>().GetStructureData(tower.Instance).level = level;
        game.Kingdom.Get<TowerAttackOrchestrator>().StartAttackWindowNow(tower);
        return new(game.Kingdom.Get<TowerAttackStageInfoViewModel.Factory>().Create()!);
    }

    /// <summary>
    /// Waits until all active hero holders have their animations, so that the picture does not miss
    /// raiders that are still loading.
    /// </summary>
    static void WaitForRaiders(PlayedGame game) =>
        game.Until(() => game.Host.Scene.Root.GetAll<HeroHolder>(includeInactive: false).All(raider => raider.Animations != null), "the raiders").Host.Run(seconds: .3);
}

public sealed class RaidJourneyTests
{
    [Fact]
    public void The_Force_tower_is_staffed_and_beats_a_raid() => Play(day: 7, game =>
    {
        var (tower, raids) = ((TowerStructureManager)game.Structure("ForceTower"), game.Kingdom.Get<TowerAttackOrchestrator>());
        game.See("Under attack!").See("ForceTowerBubble").SavePicture("Raid-Home");           // the bubble is at the screen's edge, since the tower is far away
        game.Visit("ForceTower").Tap("Defenders").Tap("Edit").See("Done").Settled().Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("Done").See("Edit");
        // The two cells tapped above must have put two heroes of the Force class into this tower's
        // team.
        Assert.Equal([CharacterClasses.Force, CharacterClasses.Force], tower.AssignedTeam.Select(hero => hero.ClassId));

        GoHome(game);
        game.Tap("Raiders").See("Raiders at the wall*").Settled().Tap("Battle").See("Funnel").Settled().SavePicture("Raid-Party");
        // With auto battle on, the fight needs no input, and the test only has to wait for its
        // end.
        game.Kingdom.Get<IBattlePreferencesProvider>().GetForConfigId(RaidBattleFactory.BattleConfigKey)!.isAutoBattleEnabled = true;
        // "Funnel" belongs to the party screen, so its absence shows that the tap was taken.
        // Loading may last 120 seconds and the battle 600.
        game.Tap("Battle").Miss("Funnel").Until(() => !game.Kingdom.Get<ILoadingProgressOverlay>().IsDisplaying(), "the battle", seconds: 120).Host.Run(seconds: 4);
        game.SavePicture("Raid-Battle");
        game.Until(() => game.Host.StageInspector.Sees("Continue"), "the result", seconds: 600).Host.Run(seconds: 3);
        game.See("Attack 7 beaten back!")
            .Until(() => game.Shown<ReasonStageVictory>()!.heroesCanvasContainer.loadAvatars.Count(hero => hero.HeroAnimations != null) == 2, "the heroes")
            .Host.Run(seconds: 1);
        game.SavePicture("Raid-Won");
        // Victory must end the attack window at once, before the result screen is closed.
        Assert.False(raids.IsAttackWindowActive);

        game.Press(Key.Escape).Miss("Continue");
        GoHome(game);
        game.See("Builders").Miss("Under attack!");
        // The defenders stay assigned after the battle, so the count is still the two chosen
        // earlier.
        Assert.Equal(2, tower.AssignedTeam.Count);
    });

    [Fact]
    public void Without_a_tower_the_raid_leads_to_its_plot() => Play(day: 1, game =>
        game.Tap("Raiders").See("To fight you need:").Settled().Tap("Go").See("Needed").Miss("To fight you need:"));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Defenders_cannot_be_sent_when_the_raid_has_run_out(bool isChoosing) => Play(day: 7, game =>
    {
        game.Tap("Raiders").See("Raiders at the wall*").Settled();
        // Between one and two hours are left, and the 91 minutes passed below must outlast them
        // for the raid to end.
        Assert.Matches(@"^01:\d\d:\d\d$", game.Shown<BattleStageInfoDialogView>()!.timerText.displayText.Text);
        // Runs the time out on the party screen as well as on the raid's first screen; both must
        // give way to the "Time is up" message.
        if (isChoosing) game.Tap("Battle").See("Funnel").Settled();
        game.Pass(TimeSpan.FromMinutes(91));
        game.Miss("Funnel").See("Time is up*").Miss("Raiders at the wall*");
    });

    /// Closes all pending popups.
    static void GoHome(PlayedGame game) => game.Until(() =>
    {
        // Closing one screen can let the next come up, so this repeats until the stack is empty
        // and nothing is about to show.
        game.Stack.CloseAllScreens();
        game.Host.Run(seconds: 1);
        return game.Stack is { IsEmpty: true, IsScreenAboutToShow: false };
    }, "be at home");

    static void Play(int day, Action<PlayedGame> journey) => KingdomJourneyTests.Play(day, (game, _) => journey(game));
}
