/*
 * Compares the exact wording of small phrase builders with the sentence parts they should give,
 * covering targets, filters, conditions, triggers, actions, modifiers and upgrades. Most cases are
 * rows of a table whose phrases are already built when the table is read, so their test only
 * compares two strings. Modifiers are parsed from text first and then described, alone or as a
 * list. The battle timing tooltip is checked by its structure, not by its full text.
 */
using Game.Battles.Conditions;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Wording;
using Xunit;
using static Game.Battles.Conditions.ConditionComparison;
using static Game.Characters.Abilities.CharacterAbilityTargetType;
using static Game.Wording.GameConsts.AbilityDesc;

namespace Tests.Wording;

public class AbilityDescriptionTests
{
    /// <summary>
    /// Plural, because Chain puts it behind "enemies that"; the Self row passes false and gets the
    /// singular "is a healer".
    /// </summary>
    static readonly string healers = TargetSelectionFilter.ByRole(CharacterRole.Healer, multipleTargets: true);

    /// <summary>
    /// Each row holds the built phrase, then the expected text. Several pin an edge: the 11th turn
    /// must not become "11st", 0.125 gives 12 and not 13, an upgrade value of 1 shortens the
    /// cooldown and so reads "-1 turn", and at most 3 shields reads "1 to 3". Battle conditions end
    /// in a comma and a space so that the effect can follow directly.
    /// </summary>
    public static TheoryData<string, string> Phrases => new()
    {
        { TargetSelection.Mass(null, Enemy, false), "all enemies in the battlefield" },
        { TargetSelection.Self(TargetSelectionFilter.ByRole(CharacterRole.Healer, false)), "this actor only if this actor is a healer" },
        { TargetSelection.Chain(healers, Enemy, 3), "this target and chains up to 3 adjacent enemies that are healers" },
        { TargetSelection.Adjacent(null, Ally, true, 1), "this actor and adjacent allies" },
        { TargetSelection.Adjacent(null, Enemy, false, 2), "enemies within 2 tiles" },
        { TargetSelection.AOE(null, Enemy, 1, false), "enemies within 1 tile from the target" },
        { TargetSelection.Random(null, Ally, 3, true), "3 random allies including this actor" },
        { TargetSelectionFilter.ByTypes([CharacterTypes.CharacterTypeHero], false), "is a hero" },
        { TargetSelectionFilter.ByTypes([CharacterTypes.CharacterTypeHero, CharacterTypes.CharacterTypeBoss, CharacterTypes.CharacterTypeMinion], true), "are heroes, bosses, or minions" },
        { TargetSelectionFilter.TargetInRange(GreaterOrEqual, 1, false), "is 1 tiles or more away" },
        { TargetSelectionFilter.ByMovementType(CharacterMoveType.Fly, false), "is flying" },
        { Condition.HasShield(LessThanOrEqual, 3), "if this actor has 1 to 3 shields, " },
        { Condition.CharactersHaveSpecificStatus(1, Exactly, ConditionCharacterTeam.Enemy, false, "Burn"), "if exactly 1 enemy have Burn, " },
        { GameConsts.AbilityDesc.TalentCondition.AdjacentToCharacters(0, ConditionCharacterTeam.Ally, Exactly), "this hero is not adjacent to any ally" },
        { GameConsts.AbilityDesc.TalentCondition.EnemiesOnField(1, Exactly, ConditionCharacterTeam.Enemy), "there is exactly one enemy on the battlefield" },
        { Triggers.OnTurnXStart(11), "when the 11th turn starts" },
        { Triggers.OnHeroUsedMassAttack(ConditionCharacterTeam.Ally, ConditionCharacterClass.Faith), "when an ally of the Faith Class Hero executes a mass attack" },
        { GameConsts.AbilityDesc.Action.Attack("a single target", 3, "20 damage", true, false, true), "deals 3 hits X 20 damage to a single target. This attack ignores any shields the target(s) may have. This attack cannot be blocked." },
        { GameConsts.AbilityDesc.Action.Push("the target", 2), "pushes the target 2 tiles away from this actor." },
        { GameConsts.AbilityDesc.Action.Spawn("in the target location", "1x Wolf", 1), "spawns 1x Wolf in the target location.\nLimited to 1 live Minion." },
        { ActionValues.HealthPercentValue(0.125f), "12" },
        { GameConsts.CharacterAbilityUpgrades.GetUpgradeDescription(new(UpgradeComponentId.AbilityCooldown, 0, 1)), "Cooldown -1 turn" },
        { GameConsts.CharacterAbilityUpgrades.GetUpgradeDescription(new(UpgradeComponentId.AtomicActionChangeHealth, 0, .25f)), "Healing +25%" },
    };

    [Theory, MemberData(nameof(Phrases))]
    public void Phrases_join_to_sentences(string phrase, string expected) => Assert.Equal(expected, phrase);

    /// <summary>
    /// A factor is told as its distance from 1, so 1.25 gives +25% and 0.8 gives -20%, while pierce
    /// is added in percent points and shields as a plain count. An operation without wording yields
    /// a message instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("ModifyAttack * 1.25", "ATK <nobr>+25%</nobr>")]
    [InlineData("ModifyAttack * 0.8", "ATK <nobr>-20%</nobr>")]
    [InlineData("ModifyPierce + 10", "PIERCE <nobr>+10%</nobr>")]
    [InlineData("ModifyPierce = 0", "PIERCE is set to 0%")]
    [InlineData("ModifyCriticalRate * 1.2", "Wrong Modifier Operation Type")]
    [InlineData("DestroyShieldsBeforeAttack + 2", "<nobr>+2</nobr> shields")]
    [InlineData("MeleeDamageModifier * 0.7", "<nobr>-30%</nobr> damage")]
    public void A_modifier_tells_its_value(string modifier, string expected)
        => Assert.Equal(expected, Modifiers.GetModifierDescription(CharacterModifier.Parse(modifier, null), showInlineSprites: false, shouldAddLink: false));

    /// <summary>
    /// The callback supplies the words for the attack modifier only, hence the single "@"; the
    /// other two have fixed words. Order is kept, with "and" before the last.
    /// </summary>
    [Fact]
    public void Modifiers_make_a_list()
        => Assert.Equal("skips turn immediately, @ and can't be healed",
            Modifiers.AppendModifiers([.. new[] { "CantAct", "ModifyAttack * 2", "NoHealing" }.Select(text => CharacterModifier.Parse(text, null))], _ => "@"));

    [Fact]
    public void The_moments_of_a_battle_are_numbered_and_the_one_in_question_is_marked()
    {
        var lines = TimingTooltipDescription(BattleTiming.WaveAndTurnStart).Split('\n');
        Assert.Equal(11, lines.Count(line => line.Contains(". ") && line.Any(char.IsDigit)));
        // Takes the one character after the bold tag as the number, which is enough for 5 and 8
        // but would read 10 as "1".
        Assert.Equal(["5", "8"], lines.Where(line => line.StartsWith("<color")).Select(line => line.Split("<b>")[1][..1]));
    }
}
