/*
 * Supplies the worker selection with current and required stars for a mine. PartyRefreshed stores
 * the sums of the new party and then raises the event, so listeners already read the new values.
 */
using Game.Characters;
using Game.Empire.Production;
using Game.PartySelection;
using Game.Screens.Tooltips;

namespace Game.Empire.Dialog;

/// Compares the stars of the selected workers with those that the mine's level requires.
sealed class PartySummaryRequirementsViewModelProductionStructureImpl(IProducingStructureManager mine) : IPartySummaryRequirementsViewModel
{
    int stars, ascendedStars;

    public event Action? OnRefreshNeeded;

    /// <summary>
    /// Requires 0 if the mine's level has no definition.
    /// </summary>
    public (int Current, int Required) NormalStarsRequirement => (stars, mine.LevelMatchingDefinition?.RequiredStarsForFullProduction ?? 0);
    public (int Current, int Required) AscendedStarsRequirement => (ascendedStars, mine.LevelMatchingDefinition?.RequiredAscensionStarsForFullProduction ?? 0);

    public InfoTooltipProperties GetTooltipProperties() => EmpireStructureProductionTabView.GetRequirementsInfoTooltipProperties(mine);

    /// <summary>
    /// Heroes of rank 3, 4 and 5 give 12 stars, and an empty party gives 0.
    /// </summary>
    public void PartyRefreshed(IReadOnlyList<ICharacter> newParty)
    {
        (stars, ascendedStars) = (newParty.Sum(hero => hero.Rank), newParty.Sum(hero => hero.AscensionLevel));
        OnRefreshNeeded?.Invoke();
    }
}
