using Engine;
using Game.Campaign;
using Game.Explore;
using Game.Missions;
using Infrastructure.Wiring;

namespace Game.Widgets.Unlocks;

/// Hides, disables or shows an element depending on the campaign stages that the player has won at normal difficulty.
public sealed class UnlockableHudElementController : Component
{
    public enum HudElementState { Hide, Disabled, Show }

    /// The state of a part of the HUD after a campaign stage was won. With exploreFirstZoneFinished, the quests of the first exploration zone must be
    /// completed, too.
    public readonly record struct StageToState(HudElementState wantedState, string stageId, bool exploreFirstZoneFinished = false);

    [Inject] readonly ISagaProgressManager saga = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly IExploreZonesManager exploreZones = null!;

    public required BaseUnlockableHudElementView elementView { get; init; }
    public required IReadOnlyList<StageToState> statesWithConditionsByPriority { get; init; }
    public HudElementState defaultState { get; init; }
    public bool shouldUpdateOnStageComplete { get; init; } = true;

    HudElementState WantedState => statesWithConditionsByPriority
        .Where(entry => saga.DidCompleteStage(entry.stageId, SagaDifficulty.Normal) && !(entry.exploreFirstZoneFinished && IsInFirstLand))
        .Select(entry => entry.wantedState)
        .FirstOrDefault(defaultState);

    bool IsInFirstLand => exploreZones.IsFirstZoneMissions(quests.GetActiveNoneCompletedProgressionMissionConfig(SideQuestType.ExploreTemplate));

    protected override void OnCreate()
    {
        if (shouldUpdateOnStageComplete) Listen<CampaignStageCompletedSignal>(Apply);
    }

    protected override void OnEnable() => Apply();

    void Apply()
    {
        switch (WantedState)
        {
            case HudElementState.Hide: elementView.HideElement(); break;
            case HudElementState.Disabled: elementView.DisableElement(); break;
            default: elementView.ShowElement(); break;
        }
    }
}
