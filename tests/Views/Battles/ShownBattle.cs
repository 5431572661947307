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

/// The whole game without a window, with a player of its own who has just entered a stage of the campaign.
sealed class ShownBattle : IDisposable
{
    readonly StartedGame started;
    bool isSettled;

    /// Heroes go by the names of their figures. They are as strong as the enemies, unless a level is given.
    public ShownBattle(string stage = "1-1", string[]? heroes = null, bool auto = false, int? level = null, int seed = 1, float aspect = Stage.MinAspect)
        : this(new StartedGame(aspect), game => game.Order(stage, heroes, auto, level, seed)) { }

    /// For a battle that no stage of the campaign offers.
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

    /// Those of the battle's scene, as long as it is there.
    public Container Services { get; }
    public BattleEngineUtils Battle { get; }

    public void RunUntil(Func<bool> test, double seconds = 600) => started.RunUntil(test, seconds);

    /// Until it is settled, its scene is gone and the loading screen too.
    public void RunToEnd() => RunUntil(() => isSettled && !started.IsInBattle && !started.Get<ILoadingProgressOverlay>().IsDisplaying());

    public void Dispose() => started.Dispose();
}
