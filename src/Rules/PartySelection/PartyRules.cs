using Game.Characters;
using Game.Stages;

namespace Game.PartySelection;

/// The rules of a battle, separated by whether they apply to heroes, the dragon or the whole party.
public sealed class PartyRules(FullBattleRulesPack? pack)
{
    public IReadOnlyList<BattleRule> ForHeroes { get; } = pack?.IndividualRules ?? [];
    public IReadOnlyList<PartyBattleRule> ForParty { get; } = [.. (pack?.PartyRules ?? []).Where(rule => rule.IsValid())];

    /// The battle's rules that a dragon must meet. Includes those that a minimum number of party members must meet, but not those for a maximum. Rules about
    /// roles don't apply, since dragons have none.
    public IReadOnlyList<BattleRule> ForDragons => field ??=
    [
        .. ForHeroes.Concat(ForParty.Where(rule => rule.Type == PartyRuleType.AtLeast).SelectMany(rule => rule.Rules!))
            .Where(rule => rule.Type is not (BattleRuleType.Role or BattleRuleType.RoleCategory)),
    ];

    public bool AllowPresets => (ForHeroes is [] || ForHeroes.ContainsOnlyPresetCompatibleRules())
        && (ForParty is [] || ForParty.ContainsOnlyPresetCompatibleRules());

    public bool Admits(ICharacter character) => (character.IsDragon ? ForDragons : ForHeroes).DoesCharacterSatisfy(character);

    /// True if adding the hero would make the party invalid: there are already enough of his kind, or the remaining positions are needed for others.
    public bool CannotBeMetWith(ICharacter hero, IReadOnlyList<ICharacter> party, int places) => ForParty.Any(rule =>
    {
        var (isMatch, count) = (rule.Rules!.DoesCharacterSatisfy(hero), party.Count(rule.Rules!.DoesCharacterSatisfy));
        return rule.Type == PartyRuleType.AtMost ? isMatch && count >= rule.RequiredCount
            : !isMatch && count + Math.Max(0, places - party.Count - 1) < rule.RequiredCount;
    });

    /// The first rule for a minimum number of certain heroes that the party doesn't meet. Null if it meets all of them.
    public PartyBattleRule? FindUnmetMinimum(IReadOnlyList<ICharacter> party)
        => ForParty.FirstOrDefault(rule => rule is { Type: PartyRuleType.AtLeast, RequiredCount: > 0 } && !rule.IsPartyValid(party));
}
