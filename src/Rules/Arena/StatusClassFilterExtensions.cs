using Game.Characters;

namespace Game.Arena;

public static class StatusClassFilterExtensions
{
    public static StatusFilter CreateClassStatusFilter(CharacterClasses characterClass) => new() { classId = [characterClass] };

    public static bool ShouldApplyStatus(this PotentialStatus status, ICharacter character)
    {
        if (status.filters == null) return true;
        foreach (var filter in status.filters)
            if (!filter.ShouldApplyStatus(character))
                return false;
        return true;
    }

    /// True if a bonus for the filter's heroes applies to this character. Only checks the first class of the filter. False for a filter without a class.
    public static bool ShouldApplyStatus(this StatusFilter filter, ICharacter character) => filter.classId is [var first, ..] && first == character.ClassId;
}
