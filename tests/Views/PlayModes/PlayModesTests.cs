/*
 * Checks the list of play modes in a running game: which modes count as new, the music of the
 * places reached from the list, and a seasonal mode whose row appears on demand. Each test starts
 * its own StartedGame and opens the kingdom first, then reaches the list by a signal posted to the
 * frame loop. The last test instead builds a single row around its own view model, Mode, and
 * refreshes it by hand.
 */
using Engine.Building;
using Engine.Input;
using Game.Campaign;
using Game.Currencies;
using Game.Players;
using Game.PlayModes;
using Game.Sounds;
using Game.Widgets.Audio;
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
    [Fact]
    public void A_mode_is_new_until_it_is_opened_and_a_locked_one_only_says_why()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(1));
        var (game, player, signals) = (started.Game, started.Player, started.Get<IProjectContextSignalBus>());
        Sample.OpenKingdom(game);
        var modes = game.Kingdom.Get<PlayModesListItemViewModelProvider>();

        game.Host.Scene.Loop.Post(_ => signals.Fire(new ShowPlayModesScreenSignal()), null);      // outside of a frame, the screen would open on another thread
        game.See("Dungeons").See("New").Miss("TextTimerVisuals").Settled().SavePicture("PlayModes");
        Assert.True(modes.IsAnyNew);
        // The click on this locked mode must leave the list on top. It must not count as a visit
        // either, since visitedPlayModes later holds a single entry, the one for the dungeons.
        game.Click(game.Host.Scene.Root.GetAll<PlayModesListItem>(includeInactive: false).Single(row => row.Type == PlayModeType.PhantomTrials));
        game.Settled();
        Assert.IsType<PlayModesView>(game.Stack.TopScreen);

        game.Tap("Dungeons").See("Ember Maw").Press(Key.Escape).See("Phantom Portal").Miss("New").Settled();
        Assert.Equal([PlayModeType.Rovuvode], player.data.visitedPlayModes);
        Assert.False(modes.IsAnyNew);
        // Rows must be visible again after the way into the dungeons and back; an AlphaGroup left
        // at 0 would keep them active but unseen.
        Assert.All(game.Host.Scene.Root.GetAll<PlayModesListItem>(includeInactive: false), row => Assert.True(row.AlphaGroup.Alpha > 0));
        game.Press(Key.Escape).Miss("Phantom Portal");
    }

    /// From the kingdom to dungeons and portals, and back.
    [Fact]
    public void Every_place_has_its_music()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(30));
        var game = started.Game;
        Sample.OpenKingdom(game);
        var audio = game.Host.Scene.Root.GetAll<AudioManager>(includeInactive: true).Single().MusicAudioSource;
        // Kept from before the first change of music, so that the last line can compare with it
        // without naming the track.
        var kingdom = audio.Clip;
        game.Host.Scene.Loop.Post(_ => started.Get<IProjectContextSignalBus>().Fire(new ShowPlayModesScreenSignal()), null);
        game.Tap("Dungeons").See("Ember Maw").Settled();
        Assert.Equal(MusicTracks.Depths, audio.Clip);
        game.Press(Key.Escape).Settled().Tap("Arena").Settled();
        Assert.Equal(MusicTracks.Arena, audio.Clip);
        game.Press(Key.Escape).Settled().Press(Key.Escape).Settled();
        Assert.Equal(kingdom, audio.Clip);
    }

    [Fact]
    public void A_mode_of_the_season_comes_and_goes_with_it()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        var mode = game.Kingdom.Create<Mode>();
        var item = PlayModesListItem.Build(game.Host.Scene.Root.Child("Row"), mode);

        item.Refresh();
        Assert.False(item.Object.ActiveSelf);
        mode.IsThere = true;
        item.Refresh();
        game.See("New").Host.Run(seconds: 1);
        game.Click(item);
        Assert.Equal(1, mode.Visits);
        // The 5000 seconds from TimerRefreshMethod are 1 hour, 23 minutes and 20 seconds, hence a
        // text that starts with 1H.
        game.Miss("New").See("Tournament").See("1H*");
    }

    /// <summary>
    /// A mode under the test's control: IsThere decides whether Refresh shows the row, and a click
    /// only raises Visits, which in turn makes ShouldShowRibbon true. The kingdom's container
    /// supplies the two managers.
    /// </summary>
    sealed class Mode(IUnlockConditionsManager unlocks, IPlayModesManager visits) : PlayModesListItemViewModelBase(PlayModeType.SeasonalBoss, unlocks, visits)
    {
        public int Visits { get; private set; }
        public bool IsThere { get; set; }
        public override string Title => "Snowman";
        public override (string Landscape, string Figure) Picture => ("volcano", "ember");
        public override bool ShouldPlayModeAppear => IsThere;
        public override bool ShouldShowRibbon => Visits > 0;
        public override IReadOnlyList<TopPanelCurrency> PanelCurrencies => [TopPanelCurrency.GuildEnergy, TopPanelCurrency.PhantomCrystals];
        public override Func<long> TimerRefreshMethod => () => 5000;

        protected override void InternalHandleClick() => Visits++;
    }
}
