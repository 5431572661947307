using Game.Characters;
using Game.Missions;
using Game.Players;
using Infrastructure.Logging;

namespace Game.Altars;

/// The part that upgrades the selected hero or dragon when the altar's button is pressed, the same way for all altars.
partial class BaseAltarViewModel
{
    public int GoldCost => TargetCharacter is { } target && BlockReason is null ? GoldCostOf(target) : 0;
    public bool DoesPlayerHaveEnoughGold => Player.gold >= GoldCost;

    /// True if the altar's button can be pressed: everything but the gold is available.
    public bool ShouldCtaBeInteractable => TargetCharacter is { } target && BlockReason is null && IsOfferingComplete(target);

    protected abstract string AnalyticsGameSource { get; }
    protected virtual string SpendGoldDescription => AnalyticsGameSource;

    /// Upgrades the character on the altar, and takes the price in the same transaction. The character stays selected for the next upgrade. Returns null and
    /// takes nothing if something is missing.
    public SacrificeCompletePopupViewModel? PerformCharacterUpgrade()
    {
        // Pays out a training hero's experience at his old rate first; after that he may have reached the maximum. SetTargetCharacter below starts the new
        // rate.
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
            SafeInvoker.Run(() => SetTargetCharacter(target));
            Services.Assignments.UpdateAssignmentStatusIfNeeded(target.Status, shouldUpdateImmediately: false);
        }
        return result;
    }

    protected abstract int GoldCostOf(ICharacter target);
    protected virtual bool IsOfferingComplete(ICharacter target) => SacrificesCount > 0;

    /// Upgrades the character `target` and takes the required scrolls, potions or shards. The caller takes gold, sacrificed heroes and the selected items.
    /// `before` is a copy of the character from before the upgrade, for the result screen.
    protected abstract SacrificeCompletePopupViewModel PerformMainActionWithCharacter(ICharacter before, ICharacter target);

    /// Reports the upgrade to missions, live events and analytics, before the selection of sacrificed heroes and items is cleared.
    protected abstract void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost);

    protected void Count(MissionType mission, int amount) => Services.Missions.NotifyCountMission(new CountGenericMissionPayload(mission, amount));

    void ReportSacrifices(ICharacter target)
    {
        foreach (var hero in sacrificedCharacters) Services.Analytics.ReportCharacterSacrifice(target, hero, AnalyticsGameSource);
        Count(MissionType.CountSacrificeHeroes, sacrificedCharacters.Count);
    }
}
