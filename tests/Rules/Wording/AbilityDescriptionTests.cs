/*
 * Checks the short phrases that describe percentages, upgrades, modifiers and battle moments.
 * Fixed examples are compared with their full text, while two tests look at structure: one goes
 * through every ModifierType with the real English texts, the other reads the timing tooltip line
 * by line.
 */
using Game.Battles.Actions;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Wording;
using Infrastructure.Content;
using Tests.Battles;
using Xunit;
using static Game.Wording.GameConsts.AbilityDesc;

namespace Tests.Wording;

public class AbilityDescriptionTests
{
    /// <summary>
    /// The phrases are made while the cases are gathered, so the test only compares. An eighth is
    /// 12.5 percent and is told as 12, without a percent sign.
    /// </summary>
    public static TheoryData<string, string> Phrases => new()
    {
        { ActionValues.HealthPercentValue(0.125f), "12" },
        { GameConsts.CharacterAbilityUpgrades.GetUpgradeDescription(new(UpgradeComponentId.AbilityCooldown, 0, 1)), "Cooldown -1 turn" },
        { GameConsts.CharacterAbilityUpgrades.GetUpgradeDescription(new(UpgradeComponentId.AtomicActionChangeHealth, 0, .25f)), "Healing +25%" },
    };

    [Theory, MemberData(nameof(Phrases))]
    public void Values_are_told(string phrase, string expected) => Assert.Equal(expected, phrase);

    [Theory]
    [InlineData(CharacterAbilityTargetType.Ally, "HP lost -10%")]
    [InlineData(CharacterAbilityTargetType.Enemy, "HP lost +10%")]
    public void A_better_skill_costs_friends_less_blood_and_enemies_more(CharacterAbilityTargetType target, string expected)
    {
        var wound = new BattleAtomicActionChangeHealth { healthMultiplier = -.1f, targetSelectionStrategy = Board.Single };
        var ability = new CharacterAbilityBaseData { TargetType = target, Steps = [new() { Actions = [wound] }] };
        // No upgrade is set above, so the first one has to come from the ability's own action. The
        // same loss of health reads as -10% for an ally and +10% for an enemy.
        Assert.Equal(expected, GameConsts.CharacterAbilityUpgrades.GetUpgradeDescription(ability.Upgrades[0], ability));
    }

    /// <summary>
    /// A factor is told by its distance from 1: 1.25 gives +25%, 0.8 gives -20%, and 0.7 gives 30%
    /// less. An operation that a modifier has no words for gives the error text.
    /// </summary>
    [Theory]
    [InlineData("ModifyAttack * 1.25", "ATK <nobr>+25%</nobr>")]
    [InlineData("ModifyAttack * 0.8", "ATK <nobr>-20%</nobr>")]
    [InlineData("ModifyPierce + 10", "PIERCE <nobr>+10%</nobr>")]
    [InlineData("ModifyPierce = 0", "PIERCE is set to 0%")]
    [InlineData("ModifyCriticalRate * 1.2", "Wrong Modifier Operation Type")]
    [InlineData("DestroyShieldsBeforeAttack + 2", "<nobr>+2</nobr>")]
    [InlineData("MeleeDamageModifier * 0.7", "30% less damage")]
    public void A_modifier_tells_its_value(string modifier, string expected)
        => Assert.Equal(expected, Modifiers.GetModifierDescription(CharacterModifier.Parse(modifier, null), showInlineSprites: false, shouldAddLink: false));

    /// A modifier without a category is described like a flag, which leaves a gap for its value.
    [Fact]
    public void No_modifier_leaves_out_the_value_that_its_text_asks_for()
    {
        var texts = new Translations(RealContent.Tables, ContentFileReader.Root).English;
        // Finds the types whose text has a gap for the value but whose description lacks it. The
        // 7% is only a marker that the callback supplies. Types without an English text are
        // skipped, and the failure names the types found.
        var silent = from type in Enum.GetValues<ModifierType>()
                     where texts.GetValueOrDefault($"Phrases.Modifier.{type}")?.Contains("{[value]}") == true
                     where !Modifiers.GetModifierTypeDescription(new(type, CharacterModifier.ModifyOperationType.Add, 1), () => "7%").Contains("7%")
                     select type;
        Assert.True(!silent.Any(), string.Join(", ", silent));
    }

    [Fact]
    public void The_moments_of_a_battle_are_numbered_and_the_one_in_question_is_marked()
    {
        var lines = TimingTooltipDescription(BattleTiming.WaveAndTurnStart).Split('\n');
        Assert.Equal(11, lines.Count(line => line.Contains(". ") && line.Any(char.IsDigit)));
        // A marked line starts with a colour tag, and its number follows the first bold tag. Only
        // one character is read, so this works for moments up to 9.
        Assert.Equal(["5", "8"], lines.Where(line => line.StartsWith("<color")).Select(line => line.Split("<b>")[1][..1]));
    }
}
