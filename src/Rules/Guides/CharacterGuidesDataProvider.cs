/*
 * Finds the guide linked to a character or guild boss, and the character behind a guide. The
 * guides of the modes are flattened into one array on construction; the lookup by id is built from
 * it on first use.
 */
using Game.Characters;
using Game.GuildBosses;

namespace Game.Guides;

public sealed class CharacterGuidesDataProvider(IReadOnlyList<IStageGuideProvider> modes, GuildBossesDataObject guildBossesDataObject)
    : ICharacterGuidesDataProvider
{
    /// <summary>
    /// Guides without a positive character id are dropped, so GetCharacterOf returns null for them.
    /// </summary>
    readonly StageGuideDataObject[] guides = [.. modes.SelectMany(mode => mode.All).Where(guide => guide.LinkedCharacterId > 0)];

    /// <summary>
    /// If several guides link to one character, the first in the order of the modes wins; without
    /// DistinctBy, ToDictionary would throw.
    /// </summary>
    Dictionary<int, GuideDataObject> GuidesByCharacterId
        => field ??= guides.DistinctBy(guide => guide.LinkedCharacterId).ToDictionary(guide => guide.LinkedCharacterId, guide => guide.GuideData);

    public GuideDataObject? GetForCharacterBaseId(int baseId, bool shouldHandleInflatedCharacter) =>
        GuidesByCharacterId.GetValueOrDefault(shouldHandleInflatedCharacter ? baseId.ToDeflatedCharacterId() : baseId);

    /// The guide to a guild boss on the easiest difficulty, which is used for all difficulties.
    public GuideDataObject? GetForGuildBoss(GuildBossType bossType) =>
        guildBossesDataObject.bossesData[bossType]?.difficultyData[GuildBossDifficulty.Easy] is { } boss
            ? GetForCharacterBaseId(boss.characterId, shouldHandleInflatedCharacter: false) : null;

    /// <summary>
    /// Compares by reference, so an equal copy of a guide isn't found.
    /// </summary>
    public int? GetCharacterOf(GuideDataObject guide) => Array.Find(guides, known => known.GuideData == guide)?.LinkedCharacterId;
}
