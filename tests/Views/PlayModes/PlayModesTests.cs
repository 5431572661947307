using Engine.Input;
using Game.Campaign;
using Game.Currencies;
using Game.Players;
using Game.PlayModes;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.PlayModes;

public sealed class PlayModesSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples => [new(PlayModesScene.Name)];
}

public sealed class PlayModesTests
{
    /// No mode has this number, so nothing locks it.
    const PlayModeType Open = (PlayModeType)2;

    [Fact]
    public void A_mode_is_new_until_it_is_opened_and_a_locked_one_only_says_why()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7), bindings: services =>
        {
            services.BindMethod<IPlayModesListItemViewModel>(made => made.Create<Mode>(PlayModeType.TowersArena, "Towers"));
            services.BindMethod<IPlayModesListItemViewModel>(made => made.Create<Mode>(Open, "Caves"));
            services.BindMethod<IPlayModesListItemViewModel>(made => made.Create<Mode>(PlayModeType.SeasonalBoss, "Snowman"));
        });
        var (game, player, signals) = (started.Game, started.Player, started.Get<IProjectContextSignalBus>());
        Sample.OpenKingdom(game);
        var modes = game.Kingdom.Get<PlayModesListItemViewModelProvider>();
        var (caves, towers, boss) = (Find(Open), Find(PlayModeType.TowersArena), Find(PlayModeType.SeasonalBoss));
        boss.IsThere = false;

        game.Host.Scene.Loop.Post(_ => signals.Fire(new ShowPlayModesScreenSignal()), null);      // outside a frame the screen would open on another thread
        game.See("Caves").See("New").Miss("Snowman").Miss("TextTimerVisuals");
        Assert.True(modes.IsAnyNew);
        game.Settle();
        game.Host.Run(seconds: 1);
        game.Click(game.Host.Scene.Root.GetAll<PlayModesListItem>(includeInactive: false).Single(row => row.Type == PlayModeType.TowersArena));
        Assert.Equal((0, 0), (caves.Visits, towers.Visits));

        game.Tap("Caves").Tap("Caves").Miss("New").See("!");
        Assert.Equal((2, false), (caves.Visits, modes.IsAnyNew));
        Assert.Equal([Open], player.data.visitedPlayModes);

        boss.IsThere = true;
        signals.Fire(new PlayModeUpdatedSignal(PlayModeType.SeasonalBoss));
        game.Tap("Snowman").SavePicture("PlayModes");
        Assert.All(game.Host.Scene.Root.GetAll<PlayModesListItem>(includeInactive: false), row => Assert.True(row.AlphaGroup.Alpha > 0));
        game.Press(Key.Escape).Miss("Caves");

        Mode Find(PlayModeType type) => (Mode)modes.GetViewModel(type)!;
    }

    sealed class Mode(PlayModeType type, string title, IUnlockConditionsManager unlocks, IPlayModesManager visits) : PlayModesListItemViewModelBase(type, unlocks, visits)
    {
        public int Visits { get; private set; }
        public bool IsThere { get; set; } = true;
        public override string Title => title;
        public override (string Landscape, string Figure) Picture => ("volcano", "ember");
        public override bool ShouldPlayModeAppear => IsThere;
        public override bool ShouldShowNotification => true;
        public override bool ShouldShowRibbon => Visits > 0;
        public override IReadOnlyList<TopPanelCurrency> PanelCurrencies => [TopPanelCurrency.GuildEnergy, TopPanelCurrency.PhantomCrystals];
        public override Func<long> TimerRefreshMethod => () => 5000;

        protected override void InternalHandleClick() => Visits++;
    }
}
