/*
 * Shows the turns left for a blitz victory in a campaign stage. Construct works out the limit,
 * OnCreate hides the counter if there is none, and Update compares the battle's state with the
 * number shown last.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Battles.States;
using Game.Campaign;
using Game.Players;
using Game.Stages;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Progress;

/// The turns that are left for a blitz victory, where one is still to be won. Grey once time is up or somebody has fallen.
public sealed class BlitzVictoryCounterView : Component, IUpdate
{
    [Inject] readonly BattleInfo battle = null!;
    [Inject] readonly IBattleState state = null!;
    /// <summary>
    /// A maxTurns of 0 means there is no blitz to win: not a campaign stage, not unlocked, already
    /// achieved, or not defined for this difficulty.
    /// </summary>
    int maxTurns, shownTurns;

    public required Label counterText { get; init; }
    public required Painting image { get; init; }

    [Inject]
    public void Construct(IUnlockConditionsManager unlockConditions, ILocalPlayerProvider players)
    {
        if (battle.StageData is not CampaignStageData stage || !unlockConditions.IsUnlocked(UnlockItemType.BlitzCompletion)) return;
        var stars = players.LocalPlayer!.data.GetSagaProgressData(battle.difficulty).GetStageProgress(stage.StageID).stageStars;
        if (stars != StageStars.BlitzStars) maxTurns = stage.BlitzDefinitions[battle.difficulty]?.MaxTurns ?? 0;
    }

    public void Update()
    {
        // With a limit of 8 and 3 turns taken this gives 5. A loss gives 0 at once, just like
        // running out of turns.
        var turns = HasLostSomebody() ? 0 : Math.Max(0, maxTurns - state.TurnsTaken);
        if (turns == shownTurns) return;
        shownTurns = turns;
        counterText.Text = turns > 0 ? $"{turns}" : "";
        image.Grey(turns == 0);
    }

    /// <summary>
    /// Reads maxTurns, so Construct must have run before.
    /// </summary>
    protected override void OnCreate() => Object.SetActive(maxTurns > 0);

    bool HasLostSomebody()
    {
        // Fallen friends who were not in the starting army, such as summoned ones, do not count.
        foreach (var fallen in state.FriendlyDeadCharacters)
            if (battle.localPlayerStartingArmy.Contains(fallen)) return true;
        return false;
    }
}
