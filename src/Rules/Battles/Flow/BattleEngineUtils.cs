using Game.Artifacts;
using Game.Battles.Atomics;
using Game.Battles.Automation;
using Game.Battles.Deltas;
using Game.Battles.Execution;
using Game.Battles.Log;
using Game.Battles.Map;
using Game.Battles.Portals;
using Game.Battles.Reactions;
using Game.Battles.Saves;
using Game.Battles.States;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Statuses;
using Game.StaticData;
using Infrastructure.Chance;

namespace Game.Battles.Flow;

/// The services and the state of one battle, passed to everything in it. Not shared with other battles.
public sealed class BattleEngineUtils
{
    public BattleEngineUtils(BattleInfo battleInfo, BattleMapData map, IGameRandom random, IBattleMapVisuals? battleMapVisuals = null)
    {
        BattleInfo = battleInfo;
        Random = random;
        Log = new(this);
        BattleMapVisuals = battleMapVisuals ?? new NoBattleMapVisuals();
        Listeners = new(this);
        ExecutionContexts = new(this);
        DeltaManager = new BattleEngineDeltaManager();
        BattleState = new BattleState(this);
        BattleMapManager = new BattleMapManager(this, map);
        Planner = new(this);
        SampleMinions = new(this);
        PortalSummonsManager = battleInfo.PortalSummons = new BattlePortalSummonsManager(battleInfo.PortalSpawns);
        AtomicActionUtils = new BattleAtomicActionUtils(this);
    }

    public BattleInfo BattleInfo { get; }

    /// The random generator for everything that affects this battle.
    public IGameRandom Random { get; }

    /// The sources of statuses that characters have from the start of the battle, for example complete artifact sets.
    public IReadOnlyList<IStartingStatusSource> StartingStatuses { get; init; } = [];

    public ICharacterFactory CharacterFactory { get; init; } = new CharacterFactory(CharacterDependencies.None);
    /// Finds the artifacts of characters whose artifacts aren't stored with their player, such as arena opponents. Only needed for saving the battle.
    public IPlayerArtifactsManager? Artifacts { get; init; }

    /// Counts which kinds of ability actions, conditions and modifiers have an effect in this battle, for content authors. Null if not needed.
    public BattleRuleUsageStatistics? UsageCounter { get; set; }

    public BattleRulesConfig Content { get; } = DataLoader.Table<BattleRulesConfig>();

    public IBattleMapVisuals BattleMapVisuals { get; }
    public IBattleMapManager BattleMapManager { get; }
    public IBattleAtomicActionUtils AtomicActionUtils { get; }
    public IBattleState BattleState { get; }
    public IBattleEngineDeltaManager DeltaManager { get; }
    public Listeners Listeners { get; }
    public ActionPlanner Planner { get; }
    public BattleLogger Log { get; }
    public ChunkedList<BattleDecision> Decisions { get; } = new();
    public MinionSampleCache SampleMinions { get; }
    public ExecutionContextPool ExecutionContexts { get; }
    public IBattlePortalSummonsManager PortalSummonsManager { get; }

    /// Adds the statuses that a character has from the start of a battle. Characters revived on the opponent's side (hasRisen) only get some of them, such as
    /// the seasonal bonuses of the arena.
    public void AddStartingStatuses(ICharacter character, bool hasRisen = false)
    {
        foreach (var source in StartingStatuses)
        {
            if (hasRisen && !source.AppliesOnRevival) continue;
            foreach (var status in source.GetStatuses(character, BattleInfo))
                character.ContextData.AddStatus(status, new() { statusLifespan = StatusLifespan.Infinite }, true, true);
        }
    }
}
