using Game.Characters;
using Game.Characters.Talents;
using static Game.Talents.TalentTreeSlotState;

namespace Game.Talents;

/// A snapshot of a hero's talent tree: his talents and the available choices.
public sealed class HeroTalentTree(ICharacter hero, TalentTreeViewMode mode, TalentTreeData tree, CharacterRoleCategory category,
    IReadOnlyList<CharacterTalentBaseData?> chosen, TalentTreeCostData costs)
{
    public const int ROWS_PER_SECTION = 3;

    public ICharacter Character => hero;
    public TalentTreeViewMode ViewMode => mode;
    public CharacterRoleCategory Category => category;
    public int TierCount => tree.TalentTiers.Count;
    public int UnlockedCount => chosen.Count;
    public bool IsEditable => mode == TalentTreeViewMode.Edit;

    /// The tier whose costs are shown: the next one, or the last one if all talents are unlocked.
    public int CurrentTier => Math.Min(UnlockedCount, TierCount - 1);

    public static int RequiredRank(int tier) => tier / ROWS_PER_SECTION + 1;

    public TierTalentCosts CostsOf(int tier) => costs.GetCostData(hero.Rarity, tier);

    public TalentSlotData[] Row(int tier)
        => [.. tree.TalentTiers[tier].TalentOptions
            .Select((option, index) => new TalentSlotData(option, StateOf(tier, option), category, CostsOf(tier), tier, index))];

    /// The slot that represents a tier of talents on the hero card, with the talent that is selected in this tier.
    public TalentSlotData Preview(int tier)
    {
        var state = tier < UnlockedCount ? chosen[tier] is null ? Free : Unlocked
            : tier == UnlockedCount && IsEditable && hero.Rank >= RequiredRank(tier) ? Available
            : Locked;
        return new(chosen.ElementAtOrDefault(tier), state, category, CostsOf(tier), tier, Index: 0);
    }

    /// The lines to show between talents: from each selected talent to the next one, and from the last one to the available choices. There is a gap at tiers
    /// without a selection, and none after a locked one.
    public IEnumerable<(TalentSlotData From, TalentSlotData To)> Path()
    {
        TalentSlotData? previous = null;
        for (var tier = 0; tier < TierCount && Row(tier) is [{ State: not Locked }, ..] row; tier++)
        {
            var own = Array.Find(row, slot => slot.State == Unlocked);
            if (previous is not null)
                foreach (var next in row.Where(slot => slot.State is Unlocked or Available)) yield return (previous, next);
            previous = own;
        }
    }

    TalentTreeSlotState StateOf(int tier, CharacterTalentBaseData option)
        => hero.Rank < RequiredRank(tier) || tier > UnlockedCount ? Locked
            : tier == UnlockedCount ? IsEditable ? Available : Locked
            : chosen[tier] is not { } own ? Free
            : own.Id == option.Id ? Unlocked
            : IsEditable ? Unavailable : Locked;
}
