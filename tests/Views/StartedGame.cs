using Engine;
using Engine.Drawing;
using Game.Battles;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Players.Energy;
using Game.Saves;
using Game.Shell;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Chance;
using Infrastructure.Storage;
using Infrastructure.Wiring;
using Xunit;

namespace Tests;

/// A played game whose player can start battles.
sealed class StartedGame(float aspect = Stage.MinAspect, IDisk? disk = null, Action<Container>? bindings = null, IGameStaticDataContainer? content = null) : IDisposable
{
    public PlayedGame Game { get; } = new(aspect, disk, bindings, content);

    public IPlayer Player => Game.Player;

    public int Energy => Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE).EnergyRemaining;

    public bool IsInBattle => Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE) != null;

    public T Get<T>() where T : class => Game.Host.Services.Get<T>();

    /// Creates a battle on a stage such as "1-3", with new heroes. By default without a tutorial.
    public BattleInfo Order(string stage = "1-1", string[]? heroes = null, bool auto = false, int? level = null, int seed = 1, bool hasLesson = false)
    {
        if (!hasLesson) Player.data.GetSagaProgressData(SagaDifficulty.Normal).completedTutorialsId.AddRange(Enum.GetValues<TutorialType>());
        var data = RealContent.Tables.Campaign.Stages.Values.First(data => data.AnalyticsTitle == stage);
        var enemies = data.EnemyDefinition(SagaDifficulty.Normal);
        foreach (var hero in heroes ?? ["aldric"])
            Player.AddCharacterToPlayer(Get<ICharacterFactory>().CreateCharacter(RealContent.IdOf(hero), level ?? enemies.Level, Player, enemies.Rank, 0, shouldCacheStats: false));

        Player.data.battleConfigs.GetConfig("test").isAutoBattleEnabled = auto;
        var info = Get<IBattleInfoCreator>().CreateBattleInfo(new(data, SagaDifficulty.Normal)
        {
            battleConfigKey = "test",
            battleTitle = data.TitleLocalized,
            playerPartySerialIds = Player.Party.Select(hero => hero.SerialId),
        });
        info.Seed = seed;
        return info;
    }

    /// Simulates the battle by the rules alone, without a scene.
    public BattleEngineUtils FightUnseen(BattleInfo info)
    {
        var battle = new BattleEngineUtils(info, RealContent.Tables.BattleMaps[info.BattleMap!], new DefaultGameRandom(info.Seed)) { CharacterFactory = Get<ICharacterFactory>() };
        Game.Host.Run(() => new BattleEngine(battle, BattleControllers.BothAutomated(battle)).Run());
        return battle;
    }

    /// In seconds of game time. Loading hardly counts, since it waits for other threads.
    public void RunUntil(Func<bool> test, double seconds = 600)
    {
        const int SlowFrames = 30000;                             // real time before giving up, since other threads can be slow on a busy machine
        for (var frames = seconds * 60; !test(); frames--)
        {
            Assert.Empty(Game.Host.Errors);
            Assert.True(frames > -SlowFrames, "It doesn't happen.");
            if (frames <= 0 || Get<ILoadingProgressOverlay>().IsDisplaying()) Thread.Sleep(5);
            Game.Host.Run(seconds: 1 / 60.0);
        }
    }

    public void Dispose() => Game.Host.Services.Dispose();

    /// Prevents new saves, and waits until those that have begun are written.
    public void LetDiskFinish()
    {
        var saves = Get<ISaveGameService>();
        saves.Blocks.Add(SaveBlockReason.NotPlayable);
        for (var i = 0; i < 20; i++) saves.AppGoingToBackgroundSave();
    }
}
