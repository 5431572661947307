/*
 * Plays the kingdom at random over several runs and checks after each turn that the player's
 * wealth has not changed, with mined goods passed to KingdomBooks for the reckoning. Each run
 * starts a new game from a copy of the previous run's disk and moves the clock to where that run
 * stopped. Wealth and building state must then match what was noted before the restart. Act picks
 * one move per turn: leave a foreign screen, pass time, click a button or visit a building.
 */
using Engine.Input;
using Game.Empire;
using Game.Empire.Builders;
using Game.Empire.Production;
using Game.Rewards;
using Game.Rewards.Items;
using Infrastructure.Clocks;
using Tests.Players;
using Xunit;

namespace Tests.Empire;

/// Uses the buttons of the kingdom's dialogs at random, while the clock changes and the game is killed in between.
public sealed class RandomRulerTests
{
    const int Runs = 3, Turns = 60;

    static readonly string[] buttons = ["Build", "Upgrade", "At once", "Speed up", "Stop", "Quick use", "Use", "More", "Less", "Go", "Confirm", "OK", "Collect", "Continue"];

    /// Only buttons of these features are used, since others would buy or give something. How far a click leads depends on the machine's speed.
    static readonly string[] workplaces = ["Game.Empire", "Game.GetMore", "Game.QuickGo", "Game.Screens.Dialogs", "Game.Completion"];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Loses_and_gains_nothing_but_what_is_built_and_mined(int seed)
    {
        var (random, disk, now) = (new Random(seed), GrownPlayer.Disk(day: 1), default(DateTime?));
        // These live outside the loop because they carry over from run to run; wealth and state
        // are null only before the first run has set them.
        var (mined, wealth, state, risen) = (default(ResourcesTriplet), default(ResourcesTriplet?), default(string), 0);
        for (var run = 0; run < Runs; run++)
        {
            using var started = new StartedGame(disk: disk);
            var (game, clock) = (started.Game, started.Get<ITimeProvider>());
            // Brings the new game's clock to the time at which the last run ended, before any
            // state is compared.
            if (now is { } then) game.Pass(then - clock.Now);
            var (player, empire) = (game.Host.Run(() => Task.FromResult(started.Player)), started.Get<IEmpireManager>());
            Assert.Equal(state ?? State(), State());
            // The gifts are given once, before the first reckoning, so they count as part of the
            // starting wealth.
            if (run == 0) game.Open(Endow);

            var before = KingdomBooks.Wealth(player, empire, mined);
            Assert.Equal(wealth ?? before, before);
            // Reading this property has effects: it starts the kingdom, which can pay out goods.
            // The comparison with the last run therefore comes before it, and the new baseline
            // after it.
            _ = game.Kingdom;
            wealth = KingdomBooks.Wealth(player, empire, mined);  // the start of the game gives what is due
            // Adds to the total what a mine hands out, so that production can be told apart from
            // an unexplained gain.
            foreach (var mine in empire.Structures.OfType<IProducingStructureManager>()) mine.OnShowRewardNeeded += goods => mined += KingdomBooks.Of(goods);
            foreach (var structure in empire.Structures) structure.OnConstructionComplete += () => risen++;

            for (var turn = 0; turn < Turns; turn++)
            {
                var letters = player.data.msgCache.Count;
                Act(game, empire, random);
                if (player.data.msgCache.Count > letters) wealth = KingdomBooks.Wealth(player, empire, mined);      // there was a raid, which can take gold
                Assert.Equal(wealth, KingdomBooks.Wealth(player, empire, mined));
                Assert.Empty(game.Host.Errors);
            }

            game.Settled();
            // The disk is copied only after its writes have finished, since the next run starts
            // from that copy.
            started.LetDiskFinish();
            (wealth, state, disk, now) = (KingdomBooks.Wealth(player, empire, mined), State(), disk.Copy(), clock.Now);

            string State() => $"{player.diamonds} {string.Join(' ', empire.Structures.Select(one => (one.Level, one.ConstructionAssignedBuilderSlot)))}";

            Task Endow()
            {
                PlayerReward[] gifts = [new(RewardType.diamond, 2000), KingdomResourceExtensions.Gold(50_000), KingdomResourceExtensions.Wood(20_000), KingdomResourceExtensions.Iron(5_000)];
                player.CollectRewards([.. gifts, .. ConsumableItemSystem.ALL_CONSTRUCTION_SPEEDUP_ITEMS.Select(id => new SpeedupItemStack(id, 2).ToReward())], new("Test"));
                return Task.CompletedTask;
            }
        }

        // Keeps the test from passing when the random moves achieve next to nothing: at least five
        // constructions must complete over all runs.
        Assert.InRange(risen, 5, int.MaxValue);
    }

    static void Act(PlayedGame game, IEmpireManager empire, Random random)
    {
        // Nothing is offered while no dialog is open. Besides the listed words, a button counts if
        // one of its texts is all digits, such as "12".
        var offered = game.Stack.IsEmpty ? [] : game.Host.StageInspector.TapTargets.Where(button => button.Words.Any(text => buttons.Contains(text) || text.All(char.IsDigit))).ToList();
        // A building in progress is visited only from level 1 on, so a first construction is left
        // out; an idle one must be ready to upgrade.
        var open = empire.Structures.Where(one => one.IsUnderConstruction ? one.Level > 0 : one.IsUpgradable && one.IsMeetingRequirementsForNextLevel).ToList();
        if (game.Stack.TopScreen is { } screen && !workplaces.Any(screen.GetType().Namespace!.StartsWith)) game.Host.Keyboard.Press(Key.Escape);
        else if (random.Next(10) == 0) game.Pass(TimeSpan.FromSeconds(random.Next(-100, 1500)));
        else if (offered.Count > 0 && random.Next(8) > 0 && offered[random.Next(offered.Count)].Point is var point) game.Click(point.X, point.Y);
        else if (open.Count > 0) game.Visit(open[random.Next(open.Count)].StructureId, EmpireStructureDialogInfoViewMode.BuildOrUpgrade);
        game.Settled();
    }
}
