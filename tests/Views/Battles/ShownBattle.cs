using Engine.Drawing;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Starts;
using Game.Shell;
using Game.Shell.Navigation;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Battles;

/// A battle in the whole game without a window. Its player has just entered a stage of the campaign.
sealed class ShownBattle : IDisposable
{
    readonly StartedGame started;
    bool isSettled;

    /// Heroes are given by the names of their rows. By default, their level equals that of the enemies.
    public ShownBattle(string stage = "1-1", string[]? heroes = null, bool auto = false, int? level = null, int seed = 1, float aspect = Stage.MinAspect)
        : this(new StartedGame(aspect), game => game.Order(stage, heroes, auto, level, seed)) { }

    /// For a battle that isn't on a stage of the campaign.
    public ShownBattle(StartedGame started, Func<StartedGame, BattleInfo> order)
    {
        this.started = started;
        Info = order(started);
        started.Get<IProjectContextSignalBus>().Subscribe<BattleCompletedSignal>(_ => isSettled = true);
        Assert.True(started.Get<IBattleStarter>().StartBattle(Info));
        RunUntil(() => started.Get<ISceneNavigationService>().IsSceneLoaded(IGameSceneManager.BATTLE_SCENE));
        Services = started.Get<ISceneNavigationService>().GetLoadedSceneContainer(IGameSceneManager.BATTLE_SCENE)!;
        Battle = Services.Get<BattleEngineUtils>();
        if (!Info.IsQuickBattle) RunUntil(() => !started.Get<ILoadingProgressOverlay>().IsDisplaying());
    }

    public PlayedGame Game => started.Game;
    public BattleInfo Info { get; }

    /// The services of the battle's scene, while it is loaded.
    public Container Services { get; }
    public BattleEngineUtils Battle { get; }

    public void RunUntil(Func<bool> test, double seconds = 600) => started.RunUntil(test, seconds);

    /// Runs until the result is handled, and battle and loading screen are gone.
    public void RunToEnd() => RunUntil(() => isSettled && !started.IsInBattle && !started.Get<ILoadingProgressOverlay>().IsDisplaying());

    public void Dispose() => started.Dispose();
}
