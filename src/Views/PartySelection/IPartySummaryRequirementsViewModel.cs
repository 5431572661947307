using Game.Characters;
using Game.Screens.Tooltips;

namespace Game.PartySelection;

/// The total number of stars of a building's workers, and the number for its full production.
public interface IPartySummaryRequirementsViewModel
{
    event Action? OnRefreshNeeded;

    (int Current, int Required) NormalStarsRequirement { get; }
    (int Current, int Required) AscendedStarsRequirement { get; }

    InfoTooltipProperties GetTooltipProperties();
    void PartyRefreshed(IReadOnlyList<ICharacter> newParty);
}
