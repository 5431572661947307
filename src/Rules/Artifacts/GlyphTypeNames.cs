/*
 * Builds the texts for glyphs in layers: GlyphStatAndOp splits a type into stat and operation,
 * StatToken turns these into a short label, and the other methods insert that label into names and
 * descriptions. Names for analytics take a separate path with a fixed English pattern, while names
 * for players go through translation.
 */
using Game.Characters;
using Game.Wording;
using Infrastructure.Enums;
using Infrastructure.Localization;
using static Game.Artifacts.GlyphType;

namespace Game.Artifacts;

/// The names of glyphs, such as "ATK% Glyph".
public static class GlyphTypeNames
{
    /// The stat that this type of glyph improves when it is applied to an artifact, and whether by a percentage or by an amount.
    public static (CharacterStatType Stat, bool IsPercent) GlyphStatAndOp(GlyphType type) => type switch
    {
        AddAttack or MultiplyAttack => (CharacterStatType.Attack, type == MultiplyAttack),
        AddHealth or MultiplyHealth => (CharacterStatType.MaxHealth, type == MultiplyHealth),
        AddDefense or MultiplyDefense => (CharacterStatType.Defense, type == MultiplyDefense),
        AddBlockDamage or MultiplyBlockDamage => (CharacterStatType.BlockDamage, type == MultiplyBlockDamage),
        AddCriticalDamage or MultiplyCriticalDamage => (CharacterStatType.CriticalDamage, type == MultiplyCriticalDamage),
        _ => SwitchCaseUtils.UnhandledEnumValue(type, (CharacterStatType.Attack, false)),
    };

    public static string StatToken(GlyphType type, bool isForAnalytics = false)
    {
        // RandomGlyph has to be handled before GlyphStatAndOp, which has no case for it and would
        // treat it as an unhandled value.
        if (type == RandomGlyph) return isForAnalytics ? "Random" : "Glyphs.StatRandom".Translate();
        var (stat, isPercent) = GlyphStatAndOp(type);
        // The suffix separates the two glyphs of a stat: MultiplyAttack ends in "%" and AddAttack
        // in "+".
        return GameConsts.Characters.CharacterCard.StatToShortString(stat, isForAnalytics) + (isPercent ? "%" : "+");
    }

    public static string AnalyticsName(GlyphType type) => $"{StatToken(type, isForAnalytics: true)} Glyph";
    public static string GlyphName(GlyphType type) => "Glyphs.NameFormat".Translate(("Stat", StatToken(type)));
    public static string GlyphFullName(GlyphType type, int rank) => ItemTexts.OfRank(GlyphName(type), rank);
    /// <summary>
    /// The random glyph has a text of its own, since it has no single stat to insert.
    /// </summary>
    public static string GlyphDescription(GlyphType type)
        => type == RandomGlyph ? "Glyphs.DescriptionRandom".Translate() : "Glyphs.Description".Translate(("Stat", StatToken(type)));
}
