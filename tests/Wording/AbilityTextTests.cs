/*
 * Checks whole descriptions, first of abilities, traits and statuses put together by hand, where
 * the exact text counts, then of complete game content, where only the form does. For the latter,
 * each content is installed through DataLoader.Replace before its definitions are described, and
 * the scope is disposed before another takes its place. AllOf gathers the definitions and
 * AssertExplained judges them, for the real content as for the random ones.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Statuses;
using Game.Battles.Conditions;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.StaticData;
using Game.Wording.Abilities;
using Infrastructure.Content;
using Tests.Battles;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Wording;

public class AbilityTextTests
{
    static readonly CharacterStatusBaseData curse = Board.Status("Slow Poison", ModifierType.NoHealing, type: CharacterStatusBaseData.StatusEffectType.Debuff);
    /// <summary>
    /// Shared by many rows and repeated within one ability, so describing it must leave it
    /// unchanged.
    /// </summary>
    static readonly BattleAtomicAction attack = new BattleAtomicActionAttack { targetSelectionStrategy = Board.Single, damageMultiplier = .5f };

    public static TheoryData<string, CharacterAttributesBaseData> Texts => new()
    {
        { "Deals 50% damage to a single target.\nHas a 75% chance to set Slow Poison to a single target for 2 turns.", Board.Ability(attack, Curse(75)) },
        { "Sets Slow Poison to a single target for 1 turn.\nHard Cooldown: Cannot be manipulated by external Actions.\nCan only be used 2 times during battle.",
            new CharacterAbilityBaseData { Id = "", DisplayName = "", Steps = [new() { Actions = [Curse(100, duration: 1)] }], HardCooldown = true, MaxUses = 2 } },
        { "When this actor dies for the 2nd time, deals 50% damage to a single target. In addition, deals 50% damage to a single target.",
            new CharacterAbilityBaseData { Id = "", DisplayName = "", newTrigger = new BattleTriggerOnSelfDeath(), TriggersNeeded = 2, Steps = [new() { Actions = [attack] }, new() { Actions = [attack] }] } },
        { "If an enemy died and if there are 2 or more enemies on the battlefield, deals 50% damage to a single target.",
            new CharacterAbilityBaseData { Id = "", DisplayName = "", Steps = [new() { Conditions = [new BattleStepConditionEnemyDiedDuringAction(), new BattleStepConditionXOrMoreCharactersOnField { team = ConditionCharacterTeam.Enemy, amountOfCharacters = 2 }], Actions = [attack] }] } },
        { "ATK +25% and can't move.\nAdds immunity to Slow Poison debuff.",
            new CharacterTraitBaseData { Id = "", DisplayName = "", Modifiers = [Modifier("ModifyAttack * 1.25"), Modifier("NoMovement")], StatusImmunities = [curse] } },
        { "Can't be healed.\nLasts at most 3 turns.", new CharacterStatusBaseData { DisplayName = "", Modifiers = [Modifier("NoHealing")], MaxDuration = 3 } },
        { "Twelve blows, the last with 50% damage: 50% damage!", Written("twelve blows, the last with @12-atk-dmg: @1-atk-dmg!", 12) },
        { "Ouch.\nDeals 50% damage to a single target.", Written("Ouch.\n@facts", 1) },
    };

    [Theory, MemberData(nameof(Texts))]
    public void Abilities_are_explained_by_what_they_are_made_of(string text, CharacterAttributesBaseData definition) =>
        Assert.Equal(text, definition.CreateDescription(formatForTooltip: false));

    /// <summary>
    /// With a character given, the multiplier of .5 is told as 50 damage instead of 50%. Only the
    /// beginning is compared.
    /// </summary>
    [Fact]
    public void A_hero_tells_how_much_damage_it_does() =>
        Assert.StartsWith("Deals 50 damage", Board.Ability(attack).CreateDescription(new Board("A")['A'], formatForTooltip: false));

    /// <summary>
    /// The chance is in percent, and the duration in turns.
    /// </summary>
    static BattleAtomicActionApplyStatus Curse(int chance, int duration = 2) => new() { targetSelectionStrategy = Board.Single, status = curse, chance = chance, duration = duration };
    static CharacterModifier Modifier(string text) => CharacterModifier.Parse(text, null);
    /// <summary>
    /// Puts the same attack into one step as often as asked; the count must reach the highest
    /// attack number named in the text.
    /// </summary>
    static CharacterAbilityBaseData Written(string text, int attacks) =>
        new() { Id = "", DisplayName = "", manualDescription = text, Steps = [new() { Actions = [.. Enumerable.Repeat(attack, attacks)] }] };

    [Fact]
    public void Everything_in_the_game_is_explained()
    {
        var content = GameContent.Read(ContentFile.Root, out _);
        using var scope = DataLoader.Replace(content);
        using var reports = new Reports();
        foreach (var definition in AllOf(content)) AssertExplained(definition);
        // Comes after the loop because a description can look complete and still have caused a
        // report.
        Assert.Empty(reports.Messages);
    }

    [Fact]
    public void Every_kind_of_thing_has_words()
    {
        // The seeds are fixed, so the number of a failing round leads back to its content.
        for (var seed = 0; seed < 300; seed++)
        {
            var content = new RandomHeroes(seed).Content;
            using var scope = DataLoader.Replace(content);
            // The catch surrounds a single definition, so one rejected value doesn't keep the
            // others from being checked, and a failed assertion still gets through.
            foreach (var definition in AllOf(content))
                try { AssertExplained(definition); }
                catch (ArgumentOutOfRangeException) { }     // a value that makes no sense there
        }
    }

    /// <summary>
    /// A character may lack abilities or traits, so null lists count as empty. Technical statuses
    /// are left out and need no description.
    /// </summary>
    static IEnumerable<CharacterAttributesBaseData> AllOf(IGameStaticDataContainer content) => content.CharactersBaseData.InitializedCharactersBaseDatas
        .SelectMany(character => new IReadOnlyList<CharacterAttributesBaseData>?[] { character.characterAbilities, character.characterTraits }).SelectMany(list => list ?? [])
        .Concat(content.CharacterStatusesBaseData.StatusesBase.Values.Where(status => !status.IsTechnicalStatus));

    static void AssertExplained(CharacterAttributesBaseData definition)
    {
        // A remaining "@" means a placeholder that was not filled in, and "<" means markup in what
        // should be plain text.
        var text = definition.CreateDescription(formatForTooltip: false);
        Assert.True(text != "" && !text.Contains('@') && !text.Contains('<'), $"{definition.DisplayName}: {text}");
    }
}
