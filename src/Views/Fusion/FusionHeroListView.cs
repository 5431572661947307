/*
 * Supplies AllHeroesVisuals with the heroes who suit one fusion requirement, and passes presses on
 * its cells to the listeners of CharacterPressed. The list uses this component as its data
 * provider, asking which heroes to include, which are selected and how a cell looks. The answers
 * are computed from the fusion view model at each request; only the requirement is stored here.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Infrastructure.Wiring;

namespace Game.Fusion;

/// The list of heroes who meet the selected requirement of a fusion. Shown above the fusion recipes.
public sealed class FusionHeroListView : Component, IAllHeroesDataProvider
{
    [Inject] readonly FusionScreenViewModel fusion = null!;
    [Inject] readonly CharacterCardOpener cards = null!;

    public event Action<ICharacter>? CharacterPressed;

    /// <summary>
    /// Null before the first Open, when no hero is included or selected. Closing only hides the
    /// list and keeps the last requirement.
    /// </summary>
    public IFusionRequirementConfig? Requirement { get; private set; }

    public required AllHeroesVisuals allHeroesVisuals { get; init; }
    public required Label allHeroesTitleText { get; init; }
    public required Button getMoreButton { get; init; }
    public required Button closeHeroSelectionButton { get; init; }

    public IReadOnlyList<ICharacter> SelectedCharacters => Requirement is not null && fusion.GetAddedCharacter(Requirement) is { } added ? [added] : [];
    public bool? IsClassFilterInteractable => false;
    public bool? IsRankFilterInteractable => false;

    public bool ShouldIncludeCharacter(ICharacter character) => Requirement is not null && fusion.IsOfRequiredKind(Requirement, character);

    /// <summary>
    /// The order matters: a hero who is both added and busy or locked counts as Selected.
    /// </summary>
    public AllHeroesCell.CellState GetCellState(IAllHeroesCell cell) => cell.Character switch
    {
        null => AllHeroesCell.CellState.Default,
        var hero when fusion.IsAdded(hero) => AllHeroesCell.CellState.Selected,
        var hero when fusion.IsBusyOrLocked(hero) => AllHeroesCell.CellState.Locked,
        _ => AllHeroesCell.CellState.Default,
    };

    public void Open(IFusionRequirementConfig requirement, string title)
    {
        // Set before the list is initialized, because the provider's answers depend on it.
        Requirement = requirement;
        allHeroesTitleText.Says(title);
        Object.SetActive(true);
        allHeroesVisuals.InitWithDataProvider(this);
        allHeroesVisuals.Ready();
    }

    protected override void OnCreate()
    {
        closeHeroSelectionButton.Clicked += () => Object.SetActive(false);
        allHeroesVisuals.onInfoPressed += (hero, all) => cards.Show(hero, all, CardViewMode.ViewOnly);
        allHeroesVisuals.onCellPressed += cell =>
        {
            if (cell.Character is { } hero) CharacterPressed?.Invoke(hero);
        };
    }
}
