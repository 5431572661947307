using Game.Characters;
using Game.Screens.Tooltips;

namespace Game.PartySelection;

/// How many stars the workers of a building have together, and how many it takes to work at its best.
public interface IPartySummaryRequirementsViewModel
{
    event Action? OnRefreshNeeded;

    (int Current, int Required) NormalStarsRequirement { get; }
    (int Current, int Required) AscendedStarsRequirement { get; }

    InfoTooltipProperties GetTooltipProperties();
    void PartyRefreshed(IReadOnlyList<ICharacter> newParty);
}
