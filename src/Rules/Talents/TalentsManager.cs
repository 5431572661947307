/*
 * Builds a character's talent tree for display and carries out the three ways to choose a talent:
 * buying it with items, taking it free, or replacing another for diamonds. Each handler looks up
 * the slot with Find, checks its state, makes its changes through Learn within a save transaction,
 * and afterwards reports to analytics and fires TalentChosenSignal. A handler that returns false
 * has neither reported nor signalled anything.
 */
using Game.Analytics;
using Game.Characters;
using Game.Characters.Talents;
using Game.GetMore;
using Game.Missions;
using Game.Players;
using Game.Rewards.Items;
using Game.Saves;
using Game.Shop;
using Infrastructure.Signals;

namespace Game.Talents;

public sealed class TalentsManager(ILocalPlayerProvider players, ITalentsDataProvider talents, TalentTreesDataObject trees, IPlayerSideQuestManager missions,
    IAnalyticsManager analytics, ISaveGameService saves, IProjectContextSignalBus signals) : ITalentsManager
{
    const string ReplaceUsage = "ReplaceTalent";

    /// <summary>
    /// Null if the character has no tree or the tree has no tiers, so a tree that is returned has
    /// at least one tier.
    /// </summary>
    public HeroTalentTree? GetTalents(ICharacter character, TalentTreeViewMode viewMode)
        => talents.GetTalentTreeForCharacter(character) is ({ TalentTiers.Count: > 0 } tree, var category)
            ? new(character, viewMode, tree, category, talents.GetTalentsForCharacter(character), trees.TalentCosts)
            : null;

    /// <summary>
    /// The slot's state and the player's items are checked before the transaction begins, so a
    /// refusal changes nothing.
    /// </summary>
    public bool HandleTalentPurchase(ICharacter character, CharacterTalentBaseData talent, int tier)
    {
        if (Find(character, talent, tier) is not { State: TalentTreeSlotState.Available } slot
            || !HasEnoughResourcesForTalentPurchase(slot.Category, slot.Costs))
            return false;
        using (saves.BeginTransaction())
        {
            // LocalPlayer can't be null here, since Find returns a slot only if the player owns
            // the character.
            players.LocalPlayer!.SubtractItemFromInventory(PurchaseableItemTypes.TalentItem, slot.ItemId, slot.Costs.ItemAmount);
            Learn(character, talent, tier);
            missions.NotifyQueryMissions();
            missions.PlayerUnlockedTalent(tier);
        }
        analytics.ReportTalentUnlock(character, slot.Category, talent, tier);
        return NotifyChosen(character, tier);
    }

    public bool HandleFreeTalentUnlock(ICharacter character, CharacterTalentBaseData talent, int tier)
    {
        if (Find(character, talent, tier) is not { State: TalentTreeSlotState.Free } slot) return false;
        using (saves.BeginTransaction())
        {
            Learn(character, talent, tier);
            missions.NotifyQueryMissions();
        }
        analytics.ReportTalentUnlock(character, slot.Category, talent, tier);
        return NotifyChosen(character, tier);
    }

    /// <summary>
    /// Only a slot in state Unavailable can be switched to, and the tier must already hold a talent
    /// to give up.
    /// </summary>
    public bool HandleSwitchTalent(ICharacter character, CharacterTalentBaseData newTalent, int tier)
    {
        if (Find(character, newTalent, tier) is not { State: TalentTreeSlotState.Unavailable } slot || !HasEnoughResourcesForTalentSwitch(slot.Costs))
            return false;
        // Read before Learn puts the new talent in its place, since the removal and the report
        // both need the old one.
        var old = talents.GetTalentsForCharacter(character)[tier]!;
        using (saves.BeginTransaction())
        {
            // Payment comes first, so if it is refused, the method leaves before either talent is
            // touched.
            if (!players.LocalPlayer!.TrySpend(PurchaseCurrency.Diamonds, slot.Costs.DiamondReplaceCost, ReplaceUsage)) return false;
            character.ContextData.RemoveTalent(old.Id);
            Learn(character, newTalent, tier);
        }
        analytics.ReportTalentReplace(character, slot.Category, newTalent, old, tier);
        return NotifyChosen(character, tier);
    }

    /// <summary>
    /// Without a local player the comparison is with null and gives false.
    /// </summary>
    public bool HasEnoughResourcesForTalentSwitch(TierTalentCosts talentCosts) => players.LocalPlayer?.diamonds >= talentCosts.DiamondReplaceCost;

    /// <summary>
    /// At least one item must be held even if the cost is 0: with none held, 0 &gt;= 1 is false.
    /// </summary>
    public bool HasEnoughResourcesForTalentPurchase(CharacterRoleCategory characterRoleCategory, TierTalentCosts talentCosts)
        => Held(characterRoleCategory, talentCosts.ItemType) >= Math.Max(talentCosts.ItemAmount, 1);

    /// <summary>
    /// Tells how many items of the required type could be mixed from those one type below, rounded
    /// down: 7 held at a rate of 3 give 2. It is 0 for Basic, which has no lower type, and if the
    /// player can pay already. The cast binds before the subtraction, so both enums must number the
    /// types alike.
    /// </summary>
    public int CountMixable(CharacterRoleCategory characterRoleCategory, TierTalentCosts talentCosts)
        => talentCosts.ItemType == TalentItemType.Basic || HasEnoughResourcesForTalentPurchase(characterRoleCategory, talentCosts) ? 0
            : Held(characterRoleCategory, talentCosts.ItemType - 1) / ItemMergeService.RateOf((ExchangeMixerItemType)talentCosts.ItemType - 1).Items;

    int Held(CharacterRoleCategory category, TalentItemType type)
        => players.LocalPlayer?.itemAmount(PurchaseableItemTypes.TalentItem, ConsumableItemSystem.RoleCategoryAndTypeToItemId(type, category)) ?? 0;

    /// <summary>
    /// The bounds of the tier are checked before Row is called, so callers may pass any number.
    /// Slots are matched by the talent's id, not by reference.
    /// </summary>
    TalentSlotData? Find(ICharacter character, CharacterTalentBaseData talent, int tier)
        => players.LocalPlayer?.AllCharacters.Contains(character) == true
            && GetTalents(character, TalentTreeViewMode.Edit) is { } tree && tier >= 0 && tier < tree.TierCount
            ? Array.Find(tree.Row(tier), slot => slot.Talent!.Id == talent.Id)
            : null;

    /// <summary>
    /// Must run inside the caller's transaction. Power is calculated after the talent is added, and
    /// saving comes last so that it includes both.
    /// </summary>
    void Learn(ICharacter character, CharacterTalentBaseData talent, int tier)
    {
        var chosen = character.Data.SelectedTalentPerTier;
        // With two talents chosen, tier 1 replaces the second and tier 2 is appended as the third.
        // Appending matches the index only if tier equals the count, so tiers must be filled in
        // order.
        if (tier < chosen.Count) chosen[tier] = talent.Id;
        else chosen.Add(talent.Id);
        character.ContextData.AddTalent(new(talent, character));
        character.PrecalculatePower();
        saves.Save();
    }

    /// <summary>
    /// Returns true so that handlers can end with it. They call it after their transaction is
    /// closed.
    /// </summary>
    bool NotifyChosen(ICharacter character, int tier)
    {
        signals.TryFire(new TalentChosenSignal(character, tier));
        return true;
    }
}
