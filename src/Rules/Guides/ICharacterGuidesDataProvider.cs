using Game.GuildBosses;

namespace Game.Guides;

public interface ICharacterGuidesDataProvider
{
    /// The guide to a character, with advice for the player. With shouldHandleInflatedCharacter, copies of a character for other classes get the guide to the
    /// original. Null if there is none.
    GuideDataObject? GetForCharacterBaseId(int baseId, bool shouldHandleInflatedCharacter);

    GuideDataObject? GetForGuildBoss(GuildBossType bossType);

    /// The character that the guide is about. Null if there is none.
    int? GetCharacterOf(GuideDataObject guide);
}
