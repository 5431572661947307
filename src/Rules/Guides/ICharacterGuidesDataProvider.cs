using Game.GuildBosses;

namespace Game.Guides;

public interface ICharacterGuidesDataProvider
{
    /// An inflated id is that of a stronger copy, which shares its guide.
    GuideDataObject? GetForCharacterBaseId(int baseId, bool shouldHandleInflatedCharacter);

    GuideDataObject? GetForGuildBoss(GuildBossType bossType);

    /// Whom the guide is about; none where it is about no one in particular.
    int? GetCharacterOf(GuideDataObject guide);
}
