using Game.Characters;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Heroes.Lists;

/// Filters and sorts characters for a grid. Selected ones always come first, even if they don't match the filters.
public sealed class AllHeroesVisualsSorter
{
    public enum PrecalculateSortCriteria { None = 0, Power = 1 }

    /// Fills the result with the selected characters, followed by all others that match both predicates. The others are sorted by priority first, regardless
    /// of the sort direction. Returns the number of characters that match.
    public int SortHeroes(IReadOnlyList<ICharacter> allCharacters, IReadOnlyList<ICharacter> selectedCharacters, Predicate<ICharacter> shouldIncludePredicate,
        Predicate<ICharacter> shouldShowPredicate, Comparison<ICharacter> comparison, bool shouldSortAscending,
        PrecalculateSortCriteria precalculateSortCriteria, List<ICharacter> result, Comparison<ICharacter>? priorityComparison = null)
    {
        result.Clear();
        try
        {
            var matching = allCharacters.Where(character => shouldIncludePredicate(character) && shouldShowPredicate(character)).ToArray();
            result.AddRange(Sorted([.. allCharacters.Where(IsSelected)], priority: null));
            result.AddRange(Sorted([.. matching.Where(character => !IsSelected(character))], priorityComparison));
            return matching.Length;
        }
        catch (Exception e)
        {
            BugsnagWrapper.Breadcrumb(e.Message);
            BugsnagWrapper.Breadcrumb($"{e.StackTrace}");
            VududuzLogger.LogReportedError("Exception while sorting, see breadcrumbs");
            result.Clear();
            result.AddRange(allCharacters);
            return result.Count;
        }

        bool IsSelected(ICharacter character) => selectedCharacters.Any(other => other.SerialId == character.SerialId);

        List<ICharacter> Sorted(List<ICharacter> characters, Comparison<ICharacter>? priority)
        {
            if (precalculateSortCriteria == PrecalculateSortCriteria.Power) characters.ForEach(character => character.PrecalculatePower());
            characters.Sort((a, b) => priority?.Invoke(a, b) is { } first and not 0 ? first : shouldSortAscending ? comparison(a, b) : -comparison(a, b));
            return characters;
        }
    }
}
