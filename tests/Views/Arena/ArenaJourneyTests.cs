using Engine.Input;
using Game.Arena;
using Game.Arena.Results;
using Game.Battles;
using Game.Campaign;
using Game.Players.Energy;
using Tests.Guilds;
using Tests.Players;
using Xunit;

namespace Tests.Arena;

/// From the kingdom to the gate of the arena, with a party that nobody there can stop.
public sealed class ArenaJourneyTests : IDisposable
{
    const double BattleSeconds = 300;

    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly PlayedGame game;

    public ArenaJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        started.Get<IBattlePreferencesProvider>().GetForConfigId(PlayerPartyKeyProvider.RuzOriPartyKeyPrefix)!.isAutoBattleEnabled = true;
        game.GoOnline();
        Screens.Sample.OpenKingdom(game);
    }

    int Tickets => started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.RuzOriArena).EnergyRemaining;

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Whoever_has_no_defense_is_led_there_before_the_first_fight()
    {
        var arena = started.Get<RuzOriMode>();
        game.Tap("Battle").Tap("Arena").Until(() => game.Shown<ArenaScreen>() is not null, "the arena");
        game.Settled().SavePicture("Arena-Intro");
        while (game.Stack.TopScreen is not ArenaScreen) game.Press(Key.Escape).Settled();
        game.See("Fight").Settled().SavePicture("Arena-First");
        game.Tap("Fight").See("Choose heroes for your defense*").Tap("Edit").See("Your defense").Settled();
        game.Tap("AllHeroesCell#5").Tap("AllHeroesCell#6").Settled().Tap("Done").Until(() => game.Stack.TopScreen is ArenaScreen, "the gate").Settled().SavePicture("Arena-Guarded");
        Assert.Contains(game.Player.AllCharacters, hero => hero.Status == Game.Characters.CharacterWorldStatus.RuzOriArena);

        game.Tap("Fight").See("Opponents").Settled();
        var tickets = Tickets;
        game.Tap("Fight").See("Choose your party").Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("AllHeroesCell#3").Settled().Tap("Battle");
        game.Until(() => game.Shown<RuzOriCompletionView>() is not null, "the result", BattleSeconds).Settled().SavePicture("Arena-Result");
        Assert.Equal((tickets - 1, 1), (Tickets, arena.Stats.CurrentCycleVictories));

        game.Tap("CollectButton").Until(() => game.Stack.TopScreen is ArenaScreen, "the arena").See("Victory!").Settled().SavePicture("Arena-Beaten");
        game.Tap("Past").Tap("Attacks").See("Victory!").Settled().SavePicture("Arena-Log");
        game.Press(Key.Escape).See("Campaign");
    }
}
