using Game.Characters;
using Game.Stages;

namespace Game.PartySelection;

/// What the rules of a battle mean for each hero, for the dragon and for the party as a whole.
public sealed class PartyRules(FullBattleRulesPack? pack)
{
    public IReadOnlyList<BattleRule> ForHeroes { get; } = pack?.IndividualRules ?? [];
    public IReadOnlyList<PartyBattleRule> ForParty { get; } = [.. (pack?.PartyRules ?? []).Where(rule => rule.IsValid())];

    /// A dragon has to be what some of the party must be, but not what only few of them may be. It has no role.
    public IReadOnlyList<BattleRule> ForDragons => field ??=
    [
        .. ForHeroes.Concat(ForParty.Where(rule => rule.Type == PartyRuleType.AtLeast).SelectMany(rule => rule.Rules!))
            .Where(rule => rule.Type is not (BattleRuleType.Role or BattleRuleType.RoleCategory)),
    ];

    public bool AllowPresets => (ForHeroes is [] || ForHeroes.ContainsOnlyPresetCompatibleRules())
        && (ForParty is [] || ForParty.ContainsOnlyPresetCompatibleRules());

    public bool Admits(ICharacter character) => (character.IsDragon ? ForDragons : ForHeroes).DoesCharacterSatisfy(character);

    /// There are enough like him already, or the places that are left have to go to others.
    public bool HaveNoUseFor(ICharacter hero, IReadOnlyList<ICharacter> party, int places) => ForParty.Any(rule =>
    {
        var (isMeant, count) = (rule.Rules!.DoesCharacterSatisfy(hero), party.Count(rule.Rules!.DoesCharacterSatisfy));
        return rule.Type == PartyRuleType.AtMost ? isMeant && count >= rule.RequiredCount
            : !isMeant && count + Math.Max(0, places - party.Count - 1) < rule.RequiredCount;
    });

    /// The first demand for more heroes of a kind that a party doesn't meet.
    public PartyBattleRule? Lacking(IReadOnlyList<ICharacter> party)
        => ForParty.FirstOrDefault(rule => rule is { Type: PartyRuleType.AtLeast, RequiredCount: > 0 } && !rule.IsPartyValid(party));
}
