/*
 * Defines the filters of the artifact list as a table. Each entry pairs a function that lists the
 * options with a test that compares an artifact, or its set, with the selected option.
 * ArtifactPickerViewModel finds entries by the number of their FilterType, so the order of All
 * must match that enum. It runs a test only if an option is selected, and passes that option's
 * Data, which the test casts back. Data must therefore have the type that the test of the same
 * entry expects, or the cast throws.
 */
using Game.Characters;
using Game.Heroes.Lists;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Artifacts.Picking.ArtifactPickerViewModel;
using static Game.Artifacts.Picking.ArtifactPickerViewModel.FilterType;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Picking;

/// A filter of the artifact list: its options, and which artifacts match.
sealed record ArtifactFilter(
    FilterType Type, Func<ArtifactPickerViewModel, IEnumerable<SpriteFilterOption>> Choices, Func<ArtifactInstanceData, ArtifactSetData?, object, bool> Test)
{
    /// <summary>
    /// The options for the main stat, in display order. There is one per stat, because the test
    /// converts the modifier to its stat and ignores whether it adds an amount or a percentage.
    /// </summary>
    static readonly CharacterStatType[] stats =
    [
        CharacterStatType.MaxHealth, CharacterStatType.Attack, CharacterStatType.Defense,
        CharacterStatType.CriticalDamage, CharacterStatType.CriticalRate, CharacterStatType.BlockDamage, CharacterStatType.BlockRate,
    ];

    /// <summary>
    /// The options for sub-stats, in display order. Unlike the main stats, amount and percentage
    /// are separate options here, so AddAttack and MultiplyAttack each have their own. A modifier
    /// that isn't listed can't be filtered for.
    /// </summary>
    static readonly ArtifactModifier[] subStats =
    [
        ArtifactModifier.AddHealth, ArtifactModifier.MultiplyHealth, ArtifactModifier.AddAttack, ArtifactModifier.MultiplyAttack,
        ArtifactModifier.AddDefense, ArtifactModifier.MultiplyDefense, ArtifactModifier.AddCriticalDamage, ArtifactModifier.MultiplyCriticalDamage,
        ArtifactModifier.AddCriticalRate, ArtifactModifier.AddBlockDamage, ArtifactModifier.MultiplyBlockDamage, ArtifactModifier.AddBlockRate,
        ArtifactModifier.AddPierce, ArtifactModifier.AddShieldEfficiency,
    ];

    /// All filters of the artifact list, in the order of their buttons.
    public static readonly IReadOnlyList<ArtifactFilter> All =
    [
        new(Set, picker => picker.AllSets.Select((set, index) => new SpriteFilterOption(index, set.HasSetBonus ? set.Sprite : null, NameOf(set, picker), set)),
            (_, set, choice) => set is not null && set.IsOfSameKind((ArtifactSetData)choice)),
        new(FilterType.Rarity, _ => ObjectRarityExtension.OBJECT_RARITY_ORDER.Select(rarity =>
                new SpriteFilterOption(rarity.RarityIndex(), $"rarity-{IconNameConverter.FromEnum(rarity)}", rarity.Translate(), rarity)),
            (_, set, choice) => set?.Rarity == (ObjectRarity)choice),
        new(Rank, _ => Enumerable.Range(MIN_RANK, MAX_RANK).Select(rank => new SpriteFilterOption(rank, "star", $"{"General.Rank".Translate()} {rank}", rank)),
            (artifact, _, choice) => artifact.rank == (int)choice),
        new(FilterType.ArtifactType, picker => picker.ArtifactSetType.GetAllValidValues().Select(type =>
                new SpriteFilterOption((int)type, IconNameConverter.FromEnum(type), type.Translate(), type)),
            (artifact, _, choice) => artifact.artifactType == (ArtifactType)choice),
        new(PrimaryStat, _ => stats.Select(stat =>
                new SpriteFilterOption((int)stat, CharacterStatsConfig.GetStatSprite(stat),
                    GameConsts.Characters.CharacterCard.StatToShortString(stat), stat)),
            (artifact, _, choice) => artifact.primaryModifier?.ModifierType.ToStatType() == (CharacterStatType)choice),
        new(Status, _ => [new(0, null, "HeroCard.Artifacts.Available".Translate(), false), new(1, null, "HeroCard.Artifacts.InUse".Translate(), true)],
            (artifact, _, choice) => artifact.IsEquipped == (bool)choice),
        new(SubStat, _ => subStats.Select(modifier =>
                new SpriteFilterOption((int)modifier,
                    modifier.ToCharacterModifierType().ToStatType() is { } stat ? CharacterStatsConfig.GetStatSprite(stat) : null,
                    GetNameForArtifactModifier(modifier) ?? "", modifier)),
            (artifact, _, choice) => HasSubStat(artifact, (ArtifactModifier)choice)),
        new(Hammers, _ => Enumerable.Range(0, MAX_EXTRA_SUB_MODIFIERS + 1).Select(count =>
                new SpriteFilterOption(count, "hammers", "HeroCard.Artifacts.Filter.HammersCount".Translate(("hammersCount", count)), count)),
            (artifact, _, choice) => artifact.ExtraSubModifiers == (int)choice),
        new(SetFaction, _ => CharacterFactionExtenstion.BOOK_SORTED_FACTIONS.Select(faction =>
                new SpriteFilterOption((int)faction, CharacterFactionIcons.GetIcon(faction), faction.Translate(), faction)),
            (_, set, choice) => set?.Faction == (CharacterFaction)choice),
    ];

    /// The stat's name: "Attack%" for a percentage, "Attack" for an amount. Null if the modifier doesn't change a stat.
    public static string? GetNameForArtifactModifier(ArtifactModifier modifier)
    {
        // The suffix is what tells the two options of a stat apart: MultiplyHealth gets "%" after
        // the short name, AddHealth gets nothing.
        if (modifier.ToCharacterModifierType().ToStatType() is { } stat)
            return GameConsts.Characters.CharacterCard.StatToShortString(stat) + (IsSubStatPercent(modifier) ? "%" : "");
        // Logged on each call, not just once. The sub-stat filter then shows the option with an
        // empty name instead of failing.
        VududuzLogger.LogError($"Failed to get stat type for modifier {modifier} in GetNameForArtifactModifier");
        return null;
    }

    /// True if the stat is shown as a percentage. Always true for the block rate.
    public static bool IsSubStatPercent(ArtifactModifier modifier)
        => modifier != ArtifactModifier.MultiplyBlockRate && modifier.ToCharacterModifierOperationType() == CharacterModifier.ModifyOperationType.Multiply;

    /// <summary>
    /// The bonus is checked first because all sets without one are listed as a single option, which
    /// needs a common label and not the name of whichever set came first. Sets with a bonus show
    /// the name of their group, since one option stands for the whole group, and their own name
    /// only if they have no group name.
    /// </summary>
    static string NameOf(ArtifactSetData set, ArtifactPickerViewModel picker)
        => !set.HasSetBonus ? "HeroCard.NoSets".Translate() : picker.GroupNameOf(set) ?? set.LocalizedName;

    /// <summary>
    /// True if at least one sub-stat of the artifact matches the wanted modifier in both stat and
    /// operation.
    /// </summary>
    static bool HasSubStat(ArtifactInstanceData artifact, ArtifactModifier wanted)
    {
        // An artifact without a list of sub-stats matches no option of this filter.
        if (artifact.subModifiers is not { } all) return false;
        // Sub-stats are compared by type and operation, so the wanted modifier is split the same
        // way, once before the loop. Both parts must match: an artifact that only has an attack
        // bonus by amount passes for AddAttack but not for MultiplyAttack, although the type is
        // the same.
        var (type, operation) = (wanted.ToCharacterModifierType(), wanted.ToCharacterModifierOperationType());
        foreach (var modifier in all)
            if (modifier.ModifierType == type && modifier.OperationType == operation) return true;
        // Also reached when the list is empty.
        return false;
    }
}
