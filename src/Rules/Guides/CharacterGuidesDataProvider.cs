using Game.Characters;
using Game.GuildBosses;
using Infrastructure.Content;

namespace Game.Guides;

public sealed class CharacterGuidesDataProvider(Rows<BossGuide> guides, GuildBossesDataObject guildBossesDataObject) : ICharacterGuidesDataProvider
{
    readonly Dictionary<int, GuideDataObject> guidesByCharacterId = guides.Values.Select(guide => guide.StageGuide).ToDictionary(guide => guide.LinkedCharacterId, guide => guide.GuideData);

    public GuideDataObject? GetForCharacterBaseId(int baseId, bool shouldHandleInflatedCharacter) =>
        guidesByCharacterId.GetValueOrDefault(shouldHandleInflatedCharacter ? baseId.ToDeflatedCharacterId() : baseId);

    /// All difficulties of a boss share the guide of the easy one.
    public GuideDataObject? GetForGuildBoss(GuildBossType bossType) =>
        guildBossesDataObject.bossesData[bossType]?.difficultyData[GuildBossDifficulty.Easy] is { } boss ? GetForCharacterBaseId(boss.characterId, shouldHandleInflatedCharacter: false) : null;

    public int? GetCharacterOf(GuideDataObject guide) =>
        guidesByCharacterId.Where(known => known.Value == guide).Select(known => (int?)known.Key).FirstOrDefault();
}
