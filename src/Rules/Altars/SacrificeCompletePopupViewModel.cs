/*
 * Compares a character before and after an upgrade and derives what a result popup displays:
 * title, aura colour, gained star, changed stats, new abilities and auras. The altar type picks
 * the texts and the star, while the differences come from the two characters. Derived values are
 * computed again on each read, so CharacterBefore must keep its old state for as long as the model
 * is in use.
 */
using Game.Battles.Auras;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Characters.CharacterStatType;

namespace Game.Altars;

/// The result of an upgrade. CharacterBefore is a copy with its own abilities, so new abilities are found by their ids.
public sealed record SacrificeCompletePopupViewModel(AltarType ViewType, ICharacter CharacterBefore, ICharacter CharacterAfter)
{
    public static IReadOnlyList<CharacterStatType> AllowedStatsForDisplay { get; } =
        [MaxHealth, Attack, Defense, Pierce, CriticalDamage, CriticalRate, BlockDamage, BlockRate];

    public int XpGained { get; init; }
    public CharacterAbility? UpgradedAbility { get; init; }

    public int LevelsGained => CharacterAfter.Level - CharacterBefore.Level;
    /// <summary>
    /// Experience that stays within a level doesn't count here, so such a sacrifice opens no dialog
    /// unless an ability was upgraded too.
    /// </summary>
    public bool DidCharacterChange
        => LevelsGained != 0 || CharacterBefore.Rank != CharacterAfter.Rank || CharacterBefore.AscensionLevel != CharacterAfter.AscensionLevel;
    public bool ShouldShowDialog => DidCharacterChange || UpgradedAbility is not null;

    /// <summary>
    /// The first arm must stay ahead of the other level-up arms: it catches heroes and dragons that
    /// gained experience but no level.
    /// </summary>
    public string Title => ((ViewType, CharacterAfter.IsDragon) switch
    {
        (AltarType.LevelUp, _) when LevelsGained == 0 => "Altars.GainedXpTitle",
        (AltarType.LevelUp, false) => "Altars.LeveledUpTitle",
        (AltarType.LevelUp, true) => "Altars.Dragons.LeveledUpTitle",
        (AltarType.RankUp, false) => "Altars.RankedUpTitle",
        (AltarType.RankUp, true) => "HeroCard.Dragon.RankedUpTitle",
        (AltarType.Ascend, _) => "Altars.AscendedTitle",
        _ => "Altars.AbilityUpgraded",
    }).Translate();

    public string AuraColorName => AuraColorOf(ViewType);

    /// The index of the star that was gained, from 0. Null if none was.
    public int? GainedStar => ViewType switch { AltarType.RankUp => CharacterAfter.Rank - 1, AltarType.Ascend => CharacterAfter.AscensionLevel - 1, _ => null };

    /// <summary>
    /// Empty after a mere ability upgrade, even if stat values differ. Otherwise it keeps the order
    /// of AllowedStatsForDisplay and includes losses, which IsStatChangePositive tells apart.
    /// </summary>
    public IEnumerable<CharacterStatType> ChangedStats => AllowedStatsForDisplay.Where(stat => DidCharacterChange && Gain(stat) != 0);
    public IEnumerable<CharacterAbility> UnlockedAbilityLikes => AbilityLikes(CharacterAfter).ExceptBy(AbilityLikes(CharacterBefore).Select(IdOf), IdOf);
    public IEnumerable<CharacterAura> UnlockedAuras => CharacterAfter.ContextData.CharacterAuras.Where(aura => aura.IsLocked(CharacterBefore));

    /// <summary>
    /// A changed modifier counts as an upgrade of the auras that aren't in UnlockedAuras, so no
    /// aura appears in both lists.
    /// </summary>
    public IEnumerable<CharacterAura> UpgradedAuras
        => CharacterBefore.AuraModifier == CharacterAfter.AuraModifier ? [] : CharacterAfter.ContextData.CharacterAuras.Except(UnlockedAuras);

    /// <summary>
    /// Levels count from 1 and the upgrades from 0: an ability now at level 3 reads entry 2.
    /// </summary>
    public string? AbilityUpgradeBenefitText => UpgradedAbility is { } ability
        ? GameConsts.CharacterAbilityUpgrades.GetUpgradeDescription(ability.AbilityFixedData.Upgrades[CharacterAfter.GetAbilityLevel(ability) - 1],
            ability.AbilityFixedData)
        : null;

    public bool IsStatChangePositive(CharacterStatType stat) => Gain(stat) > 0;

    float Gain(CharacterStatType stat) => CharacterAfter.GetStatValueByType(stat) - CharacterBefore.GetStatValueByType(stat);

    public static string AuraColorOf(AltarType altar) => altar switch
    {
        AltarType.LevelUp => "aura-level-up",
        AltarType.RankUp => "aura-rank-up",
        AltarType.Ascend => "aura-ascend",
        _ => "aura-abilities",
    };

    static IEnumerable<CharacterAbility> AbilityLikes(ICharacter character) => character.CharacterAbilities.Concat(character.ContextData.CharacterTraits);
    static string IdOf(CharacterAbility ability) => ability.AbilityFixedData.Id;
}
