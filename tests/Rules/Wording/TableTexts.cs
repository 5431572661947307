/*
 * Gathers from the static tables what Translations compares: English texts with their keys, hero
 * names that may stay untranslated, and keys that the tables refer to. Of and ProperNames work on
 * the loaded tables, while KeysIn reads the JSON files as plain lines so that it can tell where a
 * key stands. Of drops only identical pairs, so a key with two different texts comes out twice and
 * the caller has to choose.
 */
using System.Text.RegularExpressions;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Talents;
using Game.StaticData;

namespace Tests.Wording;

/// The texts in the tables, and the keys of texts that they use.
static partial class TableTexts
{
    /// The English names and descriptions in the tables, with the keys of their translations.
    public static IEnumerable<(string Key, string Text)> Of(IGameStaticDataContainer content) => new[]
    {
        Characters(content).Select(character => (CharacterBaseData.HeroNameFormat(character.id.ToDeflatedCharacterId()), character.displayName)),
        SkillsOf(content).Select(skill => ($"{skill.TextKey}.Name", skill.DisplayName)),
        SkillsOf(content).Where(skill => skill.manualDescription != null).Select(skill => ($"{skill.TextKey}.Description", skill.manualDescription!)),
        content.ArtifactSets.Where(set => set.Faction == null).Select(set => (set.TextKey, set.Name)),
        content.Campaign.Indices.Select(episode => ($"EpisodeNames.E{episode.episodeNumber:D2}", episode.episodeName)),
        content.Campaign.Stages.Values.Select(stage => ($"StageNames.{stage.StageID}", stage.title)),
    }.SelectMany(texts => texts).Distinct();

    /// They aren't translated in languages with Latin letters.
    public static IEnumerable<string> ProperNames(IGameStaticDataContainer content) =>
        Characters(content).Where(character => character.type == CharacterTypes.CharacterTypeHero).Select(hero => CharacterBaseData.HeroNameFormat(hero.id));

    /// <summary>
    /// Joins the abilities and traits of characters with the statuses that aren't technical and the
    /// options of the talent trees. Missing lists count as empty. The check for an empty name comes
    /// before the first Concat, so it applies only to the skills of characters. Distinct is needed
    /// because the same skill can be reached more than once.
    /// </summary>
    public static IEnumerable<CharacterAttributesBaseData> SkillsOf(IGameStaticDataContainer content) => Characters(content)
        .SelectMany(character => new IReadOnlyList<CharacterAttributesBaseData>?[] { character.characterAbilities, character.characterTraits }).SelectMany(list => list ?? [])
        .Where(skill => skill.DisplayName != "")                  // CharactersValidator reports skills without a name
        .Concat(content.CharacterStatusesBaseData.StatusesBase.Values.Where(status => !status.IsTechnicalStatus))
        .Concat(content.Table<TalentTreesDataObject>().TreesPerRoleCategory.SelectMany(tree => tree.Value?.TalentTiers ?? []).SelectMany(tier => tier.TalentOptions))
        .Distinct();

    /// Everything in any table that looks like the key of a text.
    public static IEnumerable<(string Place, string Key)> KeysIn(string folder) =>
        from file in Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        from line in File.ReadLines(file).Index()
        from quoted in Quoted().Matches(line.Item)
        let text = quoted.Groups["text"].Value
        where !quoted.Groups["isMember"].Success && CodeTexts.IsLikeKey(text)
        select ($"{Path.GetRelativePath(folder, file)}, line {line.Index + 1}", text);

    /// <summary>
    /// An escaped quote doesn't end the string, and escapes stay as written. A colon after the
    /// closing quote marks the name of a member, which KeysIn skips: in { "name":
    /// "Missions.AllDaily" } only the second string counts. KeysIn matches line by line, so the
    /// colon must be on the same line as the name.
    /// </summary>
    [GeneratedRegex("""
        "(?<text>([^"\\]|\\.)*)"(?<isMember>\s*:)?
        """)]
    private static partial Regex Quoted();

    static IEnumerable<CharacterBaseData> Characters(IGameStaticDataContainer content) => content.CharactersBaseData.InitializedCharactersBaseDatas;
}
