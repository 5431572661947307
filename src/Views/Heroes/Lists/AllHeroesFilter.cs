using Engine;
using Engine.Input;
using Game.Characters;
using Game.Kit;
using Game.Stages;

namespace Game.Heroes.Lists;

/// The bar over a grid. The player chooses a class and an order; the screen may narrow the grid further, by one rule of each kind.
public sealed class AllHeroesFilter : Component
{
    public const int NoRank = -1;
    readonly Dictionary<BattleRuleType, BattleRule> rules = [];
    readonly HashSet<BattleRuleType> locked = [];
    CharacterWorldStatus status;

    public event Action? onSortOrFilterChanged;

    /// In the order of the classes.
    public required IReadOnlyList<Toggle> classToggles { get; init; }
    public required DropDown orders { get; init; }

    public HeroOrder Order => HeroOrder.All[orders.Chosen];
    public bool IsAscending { get; private set; }

    public void SetSortingMethod(string key)
    {
        foreach (var (i, order) in HeroOrder.All.Index())
            if (order.Key == key) orders.Chosen = i;
    }

    public void SelectAscendingOrder(bool isAscending) => IsAscending = isAscending;
    public void SelectDefaultFilter(CharacterWorldStatus onlyThose) => status = onlyThose;
    public void HideFilterSelectionAndBlocking() => orders.List.SetActive(false);

    public void SetIsFilterInteractable(BattleRuleType type, bool isInteractable)
    {
        if (isInteractable) locked.Remove(type);
        else locked.Add(type);
        ShowClass();
    }

    public void FilterBy(BattleRule rule)
    {
        rules[rule.Type] = rule;
        ShowClass();
    }

    /// The first rank has the index 0. True if that changes anything.
    public bool SelectRankByIndex(int index)
    {
        if (index == (rules.GetValueOrDefault(BattleRuleType.Rank)?.Rank - 1 ?? NoRank)) return false;
        if (index == NoRank) rules.Remove(BattleRuleType.Rank);
        else FilterBy(new() { Type = BattleRuleType.Rank, Rank = index + 1 });
        return true;
    }

    /// What the screen had laid down is gone, and the player may choose again.
    public void ClearDisabledFilters()
    {
        foreach (var type in locked) rules.Remove(type);
        locked.Clear();
        ShowClass();
    }

    /// What the player has chosen is gone.
    public void ClearFiltersPressed()
    {
        foreach (var type in rules.Keys.Except(locked).ToArray()) rules.Remove(type);
        ShowClass();
    }

    public bool ShouldShowCharacter(ICharacter character)
        => (status == CharacterWorldStatus.Init || character.Data.worldStatus == status) && rules.Values.All(rule => rule.IsCharacterValid(character));

    protected override void OnCreate()
    {
        orders.Changed += _ => onSortOrFilterChanged?.Invoke();
        foreach (var (i, toggle) in classToggles.Index()) toggle.Changed += isChosen => Choose(CharacterClassesExtensions.VALUES[i], isChosen);
    }

    void Choose(CharacterClasses classId, bool isChosen)
    {
        if (isChosen) rules[BattleRuleType.Class] = new() { Type = BattleRuleType.Class, ClassId = classId };
        else rules.Remove(BattleRuleType.Class);
        ShowClass();
        onSortOrFilterChanged?.Invoke();
    }

    void ShowClass()
    {
        foreach (var (i, toggle) in classToggles.Index())
        {
            toggle.SetQuietly(rules.GetValueOrDefault(BattleRuleType.Class)?.ClassId == CharacterClassesExtensions.VALUES[i]);
            toggle.Object.Get<Button>()!.Interactable = !locked.Contains(BattleRuleType.Class);
        }
    }
}
