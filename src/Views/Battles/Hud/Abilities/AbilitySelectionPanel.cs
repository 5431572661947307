/*
 * Fills a fixed set of buttons with a character's abilities and keeps at most one ability
 * selected. Init filters the abilities, derives a state for each, initialises the buttons, hides
 * the surplus ones and then restores the selection. Clicks arrive through the items' events:
 * Propose asks the handler of OnAbilitySelected and selects only if it agrees, while direct use is
 * passed on as OnAbilityActivated. Lookups count only the buttons that are active.
 */
using Engine;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Hud.Abilities.AbilitySelectionItem;

namespace Game.Battles.Hud.Abilities;

/// A row with the abilities of a character, to select one or only to view them. A click only selects an ability if the handler of OnAbilitySelected returns
/// true.
public sealed class AbilitySelectionPanel : Component
{
    (ICharacter Character, CharacterAbility? Selected)? cached;
    /// <summary>
    /// Kept from the last Init, because Select also runs later, on clicks.
    /// </summary>
    PanelType panelType;
    bool isTooltipDisabled;

    public enum PanelType { Picker, BattleViewOnly, ViewOnly, Tooltip }

    public event Func<CharacterAbility, bool>? OnAbilitySelected;
    public event Action<CharacterAbility>? OnAbilityActivated;

    /// The buttons for abilities. If a character has more abilities, the others aren't shown.
    public required AbilitySelectionItem[] abilityItems { get; init; }

    /// The gap before the first passive ability.
    public SceneObject? passiveSpacer { get; init; }

    IEnumerable<AbilitySelectionItem> ShownItems => abilityItems.Where(item => item.Object.ActiveSelf);

    /// Shows a character's abilities in this row. panelType determines whether they can be selected or only viewed. Without actionableAbilities, all of them
    /// count as usable.
    public void Init(ICharacter character, CharacterAbility? selectedAbility, PanelType panelType, bool shouldShowAbilitiesIfLocked = false,
        IReadOnlyList<(CharacterAbility Ability, bool HasGuaranteedKill)>? actionableAbilities = null, bool forceReInit = false,
        IReadOnlyList<CharacterAbility>? specificAbilities = null, Func<ICharacter, CharacterAbility, bool>? abilityFilter = null,
        bool shouldDisplayLevels = false, bool shouldDisplayLevelsInTooltip = true, bool shouldDisplayCounterOverlays = true)
    {
        // Only the character and the selected ability are compared. After a change of cooldowns,
        // actionable abilities, filter or panel type alone, the caller must pass forceReInit, or
        // the row stays as it is.
        if (!forceReInit && cached == (character, selectedAbility)) return;
        (cached, this.panelType) = ((character, selectedAbility), panelType);
        // A missing filter lets every ability through, since null != false is true. The list is
        // never longer than the buttons, so the loop below reaches all of its abilities.
        var abilities = (specificAbilities ?? character.ContextData.AllCharacterAbilities)
            .Where(ability => (shouldShowAbilitiesIfLocked || !ability.IsLocked) && abilityFilter?.Invoke(character, ability) != false)
            .Take(abilityItems.Length).ToList();
        foreach (var (item, ability) in abilityItems.Zip(abilities))
        {
            // Outside of battles, every ability can be clicked to see a demonstration.
            var (state, isGuaranteedKill) = panelType == PanelType.ViewOnly ? (AbilityState.Usable, false) : GetAbilityState(ability, actionableAbilities);
            item.Init(ability, panelType, state, isGuaranteedKill, shouldDisplayLevels, shouldDisplayLevelsInTooltip, shouldDisplayCounterOverlays);
        }
        // Buttons beyond the list may still show abilities from an earlier Init, so they are
        // hidden.
        foreach (var item in abilityItems.Skip(abilities.Count)) item.Object.SetActive(false);
        // Must come after both loops: Init of an item clears its selection, and Select only visits
        // active items.
        if (selectedAbility != null) Select(selectedAbility);

        // With three active abilities first, the first passive one has index 3, and the spacer
        // moves to 3, between the third and the fourth button. Without passive abilities,
        // FindIndex returns -1 and the spacer is hidden. One gap is enough only if active
        // abilities precede passive ones in the list.
        var firstPassive = abilities.FindIndex(ability => !ability.IsActiveAbility);
        if (passiveSpacer?.SetActiveState(firstPassive >= 0) == true) passiveSpacer.Index = firstPassive;
    }

    /// <summary>
    /// Counts only shown buttons. An index out of range gives null.
    /// </summary>
    public AbilitySelectionItem? GetItemAtIndex(int index) => ShownItems.ElementAtOrDefault(index);
    public AbilitySelectionItem? GetAbilityItem(CharacterAbility ability) => ShownItems.FirstOrDefault(item => item.Ability == ability);
    public void ToggleTooltips(bool shouldEnable) => isTooltipDisabled = !shouldEnable;

    protected override void OnCreate()
    {
        foreach (var item in abilityItems)
        {
            item.OnAbilitySelected += Propose;
            item.OnActivateAbilityClicked += ability => OnAbilityActivated?.Invoke(ability);
            // Reads the field at each click, so ToggleTooltips takes effect without another Init.
            item.IsTooltipAllowed = () => !isTooltipDisabled;
        }
    }

    /// <summary>
    /// Makes the next Init fill the row again, even for the same character and selection.
    /// </summary>
    protected override void OnDisable() => cached = null;

    /// <summary>
    /// The first matching reason wins: a disabled ability with 2 turns of cooldown is Disabled, not
    /// Cooldown. Passive abilities skip the search among the actionable ones, so their absence
    /// there doesn't make them NotUsable.
    /// </summary>
    static (AbilityState, bool IsGuaranteedKill) GetAbilityState(CharacterAbility ability,
        IReadOnlyList<(CharacterAbility Ability, bool HasGuaranteedKill)>? actionable)
    {
        if (ability.IsDisabled) return (AbilityState.Disabled, false);
        if (ability.CurrentCooldown > 0 || ability.IsUsedUpThisTurn) return (AbilityState.Cooldown, false);
        if (ability.TriggersCount > 0) return (AbilityState.Triggers, false);
        if (actionable == null || !ability.IsActiveAbility) return (AbilityState.Usable, false);
        // If nothing matches, this is the default tuple, with a null Ability and no guaranteed
        // kill.
        var found = actionable.FirstOrDefault(other => other.Ability == ability);
        return (found.Ability == null ? AbilityState.NotUsable : AbilityState.Usable, found.HasGuaranteedKill);
    }

    void Propose(CharacterAbility ability)
    {
        // Without a handler the result is null and nothing is selected. With several handlers, the
        // result of the last one counts.
        if (OnAbilitySelected?.Invoke(ability) == true) Select(ability);
    }

    void Select(CharacterAbility ability)
    {
        if (panelType is PanelType.BattleViewOnly or PanelType.ViewOnly) return;
        // Visits every shown item, so that the previous selection ends as well.
        foreach (var item in ShownItems) item.SetSelected(item.Ability == ability);
    }
}
