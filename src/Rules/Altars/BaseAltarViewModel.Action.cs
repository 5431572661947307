using Game.Characters;
using Game.Missions;
using Game.Players;

namespace Game.Altars;

/// The press of the button, the same at all altars.
partial class BaseAltarViewModel
{
    public int GoldCost => TargetCharacter is { } target && BlockReason is null ? GoldCostOf(target) : 0;
    public bool DoesPlayerHaveEnoughGold => Player.gold >= GoldCost;

    /// All but the gold is there.
    public bool ShouldCtaBeInteractable => TargetCharacter is { } target && BlockReason is null && IsOfferingComplete(target);

    protected abstract string AnalyticsGameSource { get; }
    protected virtual string SpendGoldDescription => AnalyticsGameSource;

    /// All in one transaction. Afterwards the same target stands on an empty altar. Null if something is missing: then nothing has been taken.
    public SacrificeCompletePopupViewModel? PerformCharacterUpgrade()
    {
        // A trainee first gets what he has learnt so far at the old rate, which may leave nothing to learn here. SetTargetCharacter below begins the new rate.
        if (TargetCharacter is { } trainee && IsOwned(trainee) && IsTraining(trainee)) Services.Training!.RestartCharacterTraining(trainee);
        if (!Recount() || !ShouldCtaBeInteractable || !DoesPlayerHaveEnoughGold) return null;
        var (target, gold) = (TargetCharacter!, GoldCost);
        SacrificeCompletePopupViewModel result;
        using (Services.Saves.BeginTransaction())
        {
            if (gold > 0 && !Player.SpendGold(gold, SpendGoldDescription)) return null;
            var before = Services.Characters.CreateCharacterFromExisting(target, replacedPlayer: null, shouldCacheStats: false);
            result = PerformMainActionWithCharacter(before, target);
            foreach (var item in Items) item.ReduceItemsFromInventory();
            foreach (var hero in sacrificedCharacters)
                Player.RemoveCharacterFromPlayer(hero, force: true, shouldMarkAsSacrificed: true);
            ReportSacrifices(target);
            ReportUpgradeComplete(result, gold);
            Services.Missions.NotifyQueryMissions();
            SetTargetCharacter(target);
            Services.Assignments.UpdateAssignmentStatusIfNeeded(target.Status, shouldUpdateImmediately: false);
        }
        return result;
    }

    protected abstract int GoldCostOf(ICharacter target);
    protected virtual bool IsOfferingComplete(ICharacter target) => SacrificesCount > 0;

    /// Changes the target, and takes what is neither gold, a hero nor a counted item.
    protected abstract SacrificeCompletePopupViewModel PerformMainActionWithCharacter(ICharacter before, ICharacter target);

    /// Tells missions, live events and analytics, while the offering is still known.
    protected abstract void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost);

    protected void Count(MissionType mission, int amount) => Services.Missions.NotifyCountMission(new CountGenericMissionPayload(mission, amount));

    void ReportSacrifices(ICharacter target)
    {
        foreach (var hero in sacrificedCharacters) Services.Analytics.ReportCharacterSacrifice(target, hero, AnalyticsGameSource);
        Count(MissionType.CountSacrificeHeroes, sacrificedCharacters.Count);
    }
}
