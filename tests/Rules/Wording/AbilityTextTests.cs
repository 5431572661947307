/*
 * Checks the sentences that CreateDescription makes from abilities, talents, traits and statuses.
 * Small definitions, built here from a shared attack and a shared curse, are compared with exact
 * sentences in English and in other languages. Two wider tests send the skills of the real tables
 * and of random heroes through Explain, which can't know the right words and only looks for traces
 * of unfinished text. Languages and tables are replaced through using declarations, so each
 * replacement ends with its scope.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Statuses;
using Game.Battles.Conditions;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.StaticData;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using Tests.Battles;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Wording;

public class AbilityTextTests
{
    /// <summary>
    /// Takes its cases from the enum, so a new language is tested without a change here.
    /// </summary>
    public static TheoryData<GameLanguages> Languages => [.. Enum.GetValues<GameLanguages>()];

    /// <summary>
    /// This status and the attack below are shared by many cases, so no test may change them.
    /// </summary>
    static readonly CharacterStatusBaseData curse = Board.Status("Slow Poison", ModifierType.NoHealing, type: CharacterStatusBaseData.StatusEffectType.Debuff);
    static readonly BattleAtomicAction attack = new BattleAtomicActionAttack { targetSelectionStrategy = Board.Single, damageMultiplier = .5f };

    public static TheoryData<string, CharacterAttributesBaseData> Explained => new()
    {
        { "Deals 50% damage to the target.\nInflicts Slow Poison on the target for 2 turns (75% chance).", Board.Ability(attack, Curse(75)) },
        { "Inflicts Slow Poison on the target for 1 turn.\nHard Cooldown: Cannot be manipulated by external Actions.\nLimited to 2 uses per battle.",
            new CharacterAbilityBaseData { Id = "", DisplayName = "", Steps = [new() { Actions = [Curse(100, duration: 1)] }], HardCooldown = true, MaxUses = 2 } },
        { "Deals 50% damage to the target.\nLimited to 3 uses per turn.",
            new CharacterTalentBaseData { Id = "", DisplayName = "", Steps = [new() { Actions = [attack] }], MaxUsesPerTeamTurn = 3 } },
        { "Deals 50% damage to the target.\nOnce a turn.",
            new CharacterTalentBaseData { Id = "", DisplayName = "", Steps = [new() { Actions = [attack] }], MaxUsesPerTeamTurn = 1 } },
        { "When this fighter falls 2 times:\nDeals 50% damage to the target.\nDeals 50% damage to the target.",
            new CharacterAbilityBaseData { Id = "", DisplayName = "", newTrigger = new BattleTriggerOnSelfDeath(), TriggersNeeded = 2, Steps = [new() { Actions = [attack] }, new() { Actions = [attack] }] } },
        { "If an enemy falls in this action, if at least 2 enemies are on the field, deals 50% damage to the target.",
            new CharacterAbilityBaseData { Id = "", DisplayName = "", Steps = [new() { Conditions = [new BattleStepConditionEnemyDiedDuringAction(), new BattleStepConditionXOrMoreCharactersOnField { team = ConditionCharacterTeam.Enemy, amountOfCharacters = 2 }], Actions = [attack] }] } },
        { "ATK +25%.\nCan’t move.\nImmune to Slow Poison.",
            new CharacterTraitBaseData { Id = "", DisplayName = "", Modifiers = [Modifier("ModifyAttack * 1.25"), Modifier("NoMovement")], StatusImmunities = [curse] } },
        { "Before a new wave begins, deals 50% damage to 1 ally at random (including this fighter).", At(new BattleTriggerOnBeforeWaveStart()) },
        { "After a new wave has begun, deals 50% damage to 1 ally at random (including this fighter).", At(new BattleTriggerOnAfterWaveStart()) },
        { "Can’t be healed.\nLasts at most 3 turns.", new CharacterStatusBaseData { DisplayName = "", Modifiers = [Modifier("NoHealing")], MaxDuration = 3 } },
        { "Twelve blows, the last with 50% damage: 50% damage!", Written("twelve blows, the last with @12-atk-dmg: @1-atk-dmg!", 12) },
        { "Ouch.\nDeals 50% damage to the target.", Written("Ouch.\n@facts", 1) },
    };

    [Theory, MemberData(nameof(Explained))]
    public void Abilities_are_explained_by_what_they_are_made_of(string text, CharacterAttributesBaseData definition) =>
        Assert.Equal(text, definition.CreateDescription(formatForTooltip: false));

    /// <summary>
    /// One ability in six languages. The second action points back to the targets of the first,
    /// which must read as "the same targets", and the numbers 3 and 2 must bring the right plural,
    /// case and word order.
    /// </summary>
    [Theory]
    [InlineData(GameLanguages.English, "Deals 50% damage to 3 enemies at random.\nInflicts Slow Poison on the same targets for 2 turns (75% chance).")]
    [InlineData(GameLanguages.German, "Fügt 3 Gegnern (zufällig) 50% Schaden zu.\nBelegt dieselben Ziele mit Slow Poison für 2 Züge (Chance: 75%).")]
    [InlineData(GameLanguages.Russian, "Наносит 50% урона 3 врагам наугад.\nС шансом 75% накладывает на те же цели эффект «Slow Poison» на 2 хода.")]
    [InlineData(GameLanguages.French, "Inflige 50_% de dégâts à 3 ennemis au hasard.\nInflige Slow Poison aux mêmes cibles pendant 2 tours (75_% de chances).")]
    [InlineData(GameLanguages.Italian, "Infligge il 50% di danni a 3 nemici a caso.\nInfligge Slow Poison agli stessi bersagli per 2 turni (75% di probabilità).")]
    [InlineData(GameLanguages.Japanese, "ランダムな敵3体に50%ダメージを与える。\n75%の確率で2ターンの間、同じ対象にSlow Poisonを付与する。")]
    public void Words_take_the_form_that_their_sentence_needs(GameLanguages language, string text)
    {
        using var stretch = Texts.Replace(language);
        var ability = Board.Ability(
            new BattleAtomicActionAttack { targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyRandom { amount = 3 }, damageMultiplier = .5f },
            new BattleAtomicActionApplyStatus { targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyPreviousTargetsInStep(), status = curse, chance = 75, duration = 2 });
        // The underscores in the French text stand for no-break spaces, which couldn't be told
        // from ordinary ones in the source.
        Assert.Equal(text.Replace('_', '\u00A0'), ability.CreateDescription(formatForTooltip: false));
    }

    /// <summary>
    /// Each language has its own rule and its own counterexample. German joins "zu dem" but not
    /// "wozu dem". Italian shortens the article before 8 and 11, which are spoken with a vowel
    /// first, but not before 18 or 110. Spanish changes "y" before "Invisible" but not before
    /// "hierba". The English case shows that foreign rules stay out. The bold tags must not hide
    /// the next word from the rule, and they are gone from the plain text.
    /// </summary>
    [Theory]
    [InlineData(GameLanguages.German, "Auch bei dem Ziel, zu dem Ziel, von dem Ziel, wozu dem Ziel", "Auch beim Ziel, zum Ziel, vom Ziel, wozu dem Ziel")]
    [InlineData(GameLanguages.Italian, "Con il <b>8%</b>, del 11%, il 110%, il 18%, i 8", "Con l’8%, dell’11%, il 110%, il 18%, i 8")]
    [InlineData(GameLanguages.Spanish, "Veneno y <b>Invisible</b>, hierba y hierro, uno o otro", "Veneno e Invisible, hierba y hierro, uno u otro")]
    [InlineData(GameLanguages.Ukrainian, "краде в <b>ворога</b> силу, лишається в бою", "Краде у ворога силу, лишається в бою")]
    [InlineData(GameLanguages.English, "Con il 8 y i", "Con il 8 y i")]
    public void Small_words_change_with_what_follows(GameLanguages language, string joined, string smooth)
    {
        using var stretch = Texts.Replace(language);
        // The sentence goes in as a written description. The single attack only fills the ability,
        // since the text doesn't refer to it.
        Assert.Equal(smooth, Written(joined, 1).CreateDescription(formatForTooltip: false));
    }

    /// <summary>
    /// With a character at hand the factor becomes an amount: .5 gives 50 damage here, where the
    /// cases without a character say 50%.
    /// </summary>
    [Fact]
    public void A_hero_tells_how_much_damage_it_does() =>
        Assert.StartsWith("Deals 50 damage", Board.Ability(attack).CreateDescription(new Board("A")['A'], formatForTooltip: false));

    /// <summary>
    /// An ability that strikes one random ally at the given moment. Because allowSelf is set, its
    /// text must add "(including this fighter)".
    /// </summary>
    static CharacterAbilityBaseData At(BattleTrigger moment) => new()
    {
        Id = "",
        DisplayName = "",
        newTrigger = moment,
        Steps = [new() { Actions = [new BattleAtomicActionAttack
        {
            damageMultiplier = .5f,
            targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyRandom
            {
                affectedTargetType = CharacterAbilityTargetType.Ally, amount = 1, allowSelf = true,
            },
        }] }],
    };

    /// <summary>
    /// The default duration matches the "for 2 turns" in the expected sentences.
    /// </summary>
    static BattleAtomicActionApplyStatus Curse(int chance, int duration = 2) => new() { targetSelectionStrategy = Board.Single, status = curse, chance = chance, duration = duration };
    static CharacterModifier Modifier(string text) => CharacterModifier.Parse(text, null);
    /// <summary>
    /// Repeats the same attack object, which is enough because a description only tells the attacks
    /// by their place.
    /// </summary>
    static CharacterAbilityBaseData Written(string text, int attacks) =>
        new() { Id = "", DisplayName = "", manualDescription = text, Steps = [new() { Actions = [.. Enumerable.Repeat(attack, attacks)] }] };

    /// Also saves all descriptions beside the test pictures, for reading.
    [Theory, MemberData(nameof(Languages))]
    public void Everything_in_the_game_is_explained(GameLanguages language)
    {
        using var scope = DataLoader.Replace(RealContent.Tables);
        using var stretch = Texts.Replace(language);
        // Has to be opened before the first description is made, so that it gathers the messages
        // that arise meanwhile.
        using var reports = new Reports();
        // The descriptions are made one by one while the file is written. If Explain fails, the
        // file ends before that skill.
        File.WriteAllLines(Path.Combine(Picture.Folder, $"Skills-{language}.txt"), TableTexts.SkillsOf(RealContent.Tables).Select(skill => $"{skill.LocalizedName}\n{Explain(skill)}\n"));
        // Only meaningful after the file is written, because the lazy query has run by then.
        Assert.Empty(reports.Messages);
    }

    [Theory, MemberData(nameof(Languages))]
    public void Every_kind_of_thing_has_words(GameLanguages language)
    {
        using var stretch = Texts.Replace(language);
        // The seed alone chooses the heroes, so a failure can be repeated. English gets 300 rounds
        // and the other languages 30 each.
        for (var seed = 0; seed < (language == GameLanguages.English ? 300 : 30); seed++)
        {
            var content = new RandomHeroes(seed).Content;
            // Belongs to one round, so the tables of one seed are released before the next ones
            // are put in place.
            using var scope = DataLoader.Replace(content);
            // The text itself isn't needed, only the check inside Explain.
            foreach (var definition in TableTexts.SkillsOf(content)) Explain(definition);
        }
    }

    static string Explain(CharacterAttributesBaseData definition)
    {
        var text = definition.CreateDescription(formatForTooltip: false);
        // An empty text, a leftover @ or brace, a tag in plain text, or a bare key such as
        // "Phrases.Modifier" each show that a part wasn't turned into words. The message names the
        // definition and shows the whole text.
        Assert.True(text != "" && text.AsSpan().IndexOfAny("@<{}") < 0 && !text.Contains("Phrases."), $"{definition.DisplayName}: {text}");
        return text;
    }
}
