using Engine;
using Game.Battles.States;
using Game.Campaign;
using Game.Dungeons;
using Game.Stages;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Progress;

/// Shows how many turns remain for a blitz victory, one within a limited number of turns, unless the player has already achieved it on this stage.
sealed class BlitzTurnsLeftPresenter(BlitzVictoryCounterView counter) : Component
{
    [Inject] readonly BattleInfo battle = null!;
    [Inject] readonly IBattleState state = null!;
    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly IGameProgressManager progress = null!;
    [Inject] readonly IRovuvodeProgressManager dungeons = null!;

    protected override void OnCreate()
        => counter.Init(Goal() is > 0 and var turns ? new BattleBlitzVictoryCounterViewModel(battle, state, turns, battle.IsPortalBattle) : null);

    int Goal() => battle.StageData switch
    {
        RovuvodeStageData { IsPortalStage: true } portal when !dungeons.IsLevelBlitzed(portal, battle.difficulty) => portal.BlitzTargetTurns,
        CampaignStageData stage when unlocks.IsUnlocked(UnlockItemType.BlitzCompletion)
            && progress.GetOrCreateStageProgress(stage.StageID, battle.difficulty).stageStars != StageStars.BlitzStars =>
            stage.BlitzDefinitions[battle.difficulty]?.MaxTurns ?? 0,
        _ => 0,
    };
}
