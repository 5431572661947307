using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Talents;
using Game.StaticData;

namespace Tests.Wording;

/// The English names and descriptions that stand in the tables, under the keys by which other languages give them.
static class TableTexts
{
    public static readonly IGameStaticDataContainer Content = RealContent.Tables;

    public static IEnumerable<CharacterAttributesBaseData> Skills => SkillsOf(Content).Concat(Talents).Distinct();

    public static IEnumerable<(string Key, string Text)> All => new[]
    {
        Characters.Select(character => (CharacterBaseData.HeroNameFormat(character.id.ToDeflatedCharacterId()), character.displayName)),
        Skills.Select(skill => ($"{skill.TextKey}.Name", skill.DisplayName)),
        Skills.Where(skill => skill.manualDescription != null).Select(skill => ($"{skill.TextKey}.Description", skill.manualDescription!)),
        Content.ArtifactSets.Where(set => set.Faction == null).Select(set => (set.TextKey, set.Name)),
        Content.Campaign.Indices.Select(episode => ($"EpisodeNames.E{episode.episodeNumber:D2}", episode.episodeName)),
        Content.Campaign.Stages.Values.Select(stage => ($"StageNames.{stage.StageID}", stage.title)),
    }.SelectMany(texts => texts).Distinct();

    /// They stay as they are wherever Latin letters are written.
    public static IEnumerable<string> ProperNames =>
        Characters.Where(character => character.type == CharacterTypes.CharacterTypeHero).Select(hero => CharacterBaseData.HeroNameFormat(hero.id));

    public static IEnumerable<CharacterAttributesBaseData> SkillsOf(IGameStaticDataContainer content) => content.CharactersBaseData.InitializedCharactersBaseDatas
        .SelectMany(character => new IReadOnlyList<CharacterAttributesBaseData>?[] { character.characterAbilities, character.characterTraits }).SelectMany(list => list ?? [])
        .Concat(content.CharacterStatusesBaseData.StatusesBase.Values.Where(status => !status.IsTechnicalStatus));

    static IEnumerable<CharacterBaseData> Characters => Content.CharactersBaseData.InitializedCharactersBaseDatas;

    static IEnumerable<CharacterAttributesBaseData> Talents => Enum.GetValues<CharacterRoleCategory>()
        .SelectMany(category => Content.Table<TalentTreesDataObject>().TreesPerRoleCategory[category].TalentTiers).SelectMany(tier => tier.TalentOptions);
}
