using Game.GuildBosses;

namespace Game.Guides;

public interface ICharacterGuidesDataProvider
{
    /// The guide to a character. With shouldHandleInflatedCharacter, copies for other classes share that of the original.
    GuideDataObject? GetForCharacterBaseId(int baseId, bool shouldHandleInflatedCharacter);

    GuideDataObject? GetForGuildBoss(GuildBossType bossType);

    /// The character that the guide is about. Null if there is none.
    int? GetCharacterOf(GuideDataObject guide);
}
