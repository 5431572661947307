/*
 * Splits a character's stat into the amounts that its sources contribute. Artifacts, auras and
 * similar sources scale the value from progression, while traits, talents and statuses scale the
 * value reached in battle. Since each part is rounded separately, the remaining difference from
 * the real total is moved into one suitable part.
 */
namespace Game.Characters;

public sealed partial class Character
{
    /// <summary>
    /// Traits and talents share one entry under this combined key.
    /// </summary>
    const StatFilter Gifts = StatFilter.Traits | StatFilter.Talents;

    /// The parts of a stat's breakdown from which rounding differences are subtracted, in this order.
    static readonly StatFilter[] adjusted = [StatFilter.Statuses, Gifts, StatFilter.Auras, StatFilter.PillarsOfPower, StatFilter.RuzOri, StatFilter.Artifacts];

    public IReadOnlyDictionary<StatFilter, int> GetStatValuesBreakdown(CharacterStatType stat)
    {
        var type = (ModifierType)stat;
        var growth = GetStatValueByType(stat, StatFilter.Progression);
        var (talentFactor, talentAddend) = (0f, 0);
        CharacterContextData.GetModifierValueFromTraits(ContextData.CharacterTalents, type, ref talentFactor, ref talentAddend);
        var (traitFactor, traitAddend) = (0f, 0);
        CharacterContextData.GetModifierValueFromTraits(ContextData.CharacterTraits, type, ref traitFactor, ref traitAddend);
        var (statusFactor, statusAddend) = (0f, 0);
        ContextData.GetModifierValueFromStatuses(type, ShouldIgnoreLocationBasedContextStatuses, ref statusFactor, ref statusAddend);

        // The flat additions go in before the factors apply, so a factor of 0.1 on 100 with an
        // addend of 20 yields 12, plus the addend itself.
        var inBattle = GetStatValueByType(stat, StatFilter.PreContext) + talentAddend + traitAddend + statusAddend;
        var all = GetStatValueByType(stat, StatFilter.All);
        var parts = new Dictionary<StatFilter, int>
        {
            [StatFilter.Artifacts] = FromSources(StatFilter.Artifacts),
            [StatFilter.PillarsOfPower] = FromSources(StatFilter.PillarsOfPower),
            [StatFilter.RuzOri] = FromSources(StatFilter.RuzOri),
            [StatFilter.Auras] = FromSources(StatFilter.Auras),
            [StatFilter.Progression] = growth,
            [Gifts] = Round(talentFactor * inBattle + talentAddend) + Round(traitFactor * inBattle + traitAddend),
            [StatFilter.Statuses] = Round(statusFactor * inBattle + statusAddend),
        };
        var difference = all - parts.Values.Sum();
        foreach (var part in adjusted)
        {
            // Takes the first part that stays nonzero and keeps its sign. With a difference of -1,
            // a part of 1 is skipped, as 1 * 0 is 0, while a part of 4 becomes 3. The long avoids
            // overflow in the product. If no part fits, the difference remains.
            if (difference == 0 || parts[part] * (long)(parts[part] + difference) <= 0) continue;
            parts[part] += difference;
            break;
        }
        // Added after the sum above, which would otherwise include the total.
        parts[StatFilter.All] = all;
        return parts;

        int FromSources(StatFilter filter)
        {
            var (factor, addend) = (0f, 0);
            // Stops at the first matching source that returns a value; sources returning null are
            // passed over.
            foreach (var source in services.StatSources)
                if ((source.Filter & filter) != 0 && source.GetModifierValue(this, type, filter, ref factor, ref addend) != null) break;
            return Round(factor * growth + addend);
        }

        // Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
        static int Round(float value) => (int)MathF.Round(value);
    }
}
