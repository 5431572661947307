using Game.GuildBosses;

namespace Game.Guides;

public interface ICharacterGuidesDataProvider
{
    /// The guide to a character. With shouldHandleInflatedCharacter, copies for other classes share that of the original.
    GuideDataObject? GetForCharacterBaseId(int baseId, bool shouldHandleInflatedCharacter);

    GuideDataObject? GetForGuildBoss(GuildBossType bossType);

    /// The character whom the guide is about, or null.
    int? GetCharacterOf(GuideDataObject guide);
}
