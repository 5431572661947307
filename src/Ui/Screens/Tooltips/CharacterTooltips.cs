/*
 * Builds tooltip payloads for a character's stats, rarity and rank; showing them is left to the
 * caller. For a stat, CreatePayloadForStatOf chooses special texts for movement range and health,
 * adds the breakdown from GetTooltipStatListItems and hands everything to the tooltip manager,
 * which fills in default texts where null was passed. Rarity and rank tooltips need no manager,
 * since they consist of fixed texts that differ only between heroes and dragons.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Widgets.Pictures;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Screens.Tooltips.InfoTooltipProperties;

namespace Game.Screens.Tooltips;

/// Creates the tooltips for the values and icons of a character.
public static class CharacterTooltips
{
    /// <summary>
    /// The rows of the breakdown from top to bottom, so the total must stay last. Each Part is also
    /// the key with which the value is looked up. Traits and talents are combined into one key and
    /// share a row, so the breakdown must be able to answer for that combination.
    /// </summary>
    static readonly (StatFilter Part, string Name)[] breakdown =
    [
        (StatFilter.Progression, "HeroCard.StatBreakdown.Base"),
        (StatFilter.Artifacts, "HeroCard.StatsBreakdown.ArtifactsBonus"),
        (StatFilter.Traits | StatFilter.Talents, "HeroCard.StatsBreakdown.TalentsBonus"),
        (StatFilter.Auras, "HeroCard.StatsBreakdown.AurasBonus"),
        (StatFilter.RuzOri, "HeroCard.StatsBreakdown.RuzOriBonus"),
        (StatFilter.PillarsOfPower, "HeroCard.StatsBreakdown.PillarsBonus"),
        (StatFilter.Statuses, "HeroCard.StatsBreakdown.StatusesBonus"),
        (StatFilter.All, "HeroCard.StatsBreakdown.Total"),
    ];

    /// The sources of a stat, one per row. Auras and statuses are only included if they have an effect. Null for dragons.
    public static IReadOnlyList<InfoTooltipListItem>? GetTooltipStatListItems(this ICharacter character, CharacterStatType statType)
    {
        // The null passes through CreatePayloadForStatOf into ListItems, so a dragon's stat
        // tooltip has no list.
        if (character.IsDragon) return null;
        var values = character.GetStatValuesBreakdown(statType);
        // Zero hides only the rows for auras and statuses. If artifacts and auras both give 0, the
        // artifacts row still appears with its zero, while the auras row is left out. Whether the
        // stat is a percentage is decided once by its type and applies to all rows, including the
        // total.
        return [.. from row in breakdown
                   where row.Part is not (StatFilter.Auras or StatFilter.Statuses) || values[row.Part] != 0
                   select new InfoTooltipListItem(null, row.Name.Translate().InCapitals(),
                       values[row.Part].InFull().InPercent(statType.IsPercentage()))];
    }

    /// Creates the tooltip for a character's stat. Outside of battles, it shows the full health.
    public static InfoTooltipPayload CreatePayloadForStatOf(this IInfoTooltipManager tooltips,
        ICharacter character, CharacterStatType stat, StaticSprite? icon, SceneObject owner)
        => tooltips.CreatePayloadForStat(stat, icon, owner,
            stat == CharacterStatType.MovementRange ? GameConsts.InfoTooltips.GetMovementTypeDescription(character.MovementType).InCapitals() : null,
            stat == CharacterStatType.MaxHealth ? GameConsts.InfoTooltips.GetHealthDescription(character.MaxHealth,
                character.ContextData.Battle is null ? character.MaxHealth : character.CurrHealth) : null,
            character.GetTooltipStatListItems(stat), character.IsDragon);

    /// <summary>
    /// Points the tooltip at the label itself. Callers without a RarityLabel use
    /// GetRarityTooltipPayload with their own owner.
    /// </summary>
    public static InfoTooltipPayload GetInfoTooltipPayload(this RarityLabel rarityLabel, bool isDragon)
        => GetRarityTooltipPayload(rarityLabel.Object, isDragon);

    /// <summary>
    /// The flag selects both the title and the description, so the two always match.
    /// </summary>
    public static InfoTooltipPayload GetRarityTooltipPayload(SceneObject owner, bool isDragon) => new(owner, new()
    {
        Title = (isDragon ? "HeroCard.DragonRarity" : "General.Rarity").Translate(),
        Description = (isDragon ? "HeroCard.RarityTooltipMessageDragon" : "HeroCard.RarityTooltipMessage").Translate(),
    });

    /// <summary>
    /// Differs from the dragon version only in its texts; both go through Rank.
    /// </summary>
    public static InfoTooltipPayload GetHeroInfoTooltipPayload(this CharacterStars stars, Vector2 offset)
        => Rank(stars, "General.Rank", "HeroCard.Rank.Description", offset);
    public static InfoTooltipPayload GetDragonInfoTooltipPayload(this CharacterStars stars, Vector2 offset)
        => Rank(stars, "General.DragonRank", "HeroCard.Dragon.RankDescription", offset);

    /// <summary>
    /// Takes translation keys, not finished texts. The stars only serve as the object at which the
    /// tooltip points: the title icon is the active gold star whatever the character's rank is.
    /// </summary>
    static InfoTooltipPayload Rank(CharacterStars stars, string title, string description, Vector2 offset) => new(stars.Object, new()
    {
        Title = title.Translate(),
        Description = description.Translate(),
        TitleImage = StarSprites.StarsByRank(CharacterStarRanks.Gold).Active,
        PositionOffset = offset,
    });
}
