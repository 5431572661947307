using Game.Campaign;
using static Game.QuickGo.GoOptionType;

namespace Game.QuickGo;

public static class GoOptionTypeExtensions
{
    /// The destinations of "Go" buttons, for example on quests, at which the player can fight battles.
    public static readonly IReadOnlyList<GoOptionType> PLAY_MODES_OPTIONS =
        [OpenCampaign, OpenRovuvode, OpenRuzOri, OpenTowersArena, OpenPhantomPortals, OpenVazovidi, OpenGuildBoss];

    /// The feature that must be unlocked before a "Go" button, for example of a quest, can lead to this destination. Null if none.
    public static UnlockItemType? ToUnlockItemType(this GoOptionType type) => type switch
    {
        OpenRovuvode or OpenArtifactsRovuvode or OpenPotionRovuvode or OpenSpecificArtifactRovuvode or RaidArtifactDungeons => UnlockItemType.Rovuvode,
        OpenAccessoriesRovuvode or RaidAccessoryDungeons => UnlockItemType.AccessoriesRovuvode,
        OpenPhantomPortals => UnlockItemType.PhantomTrials,
        OpenRuzOri => UnlockItemType.RuzOriArena,
        OpenVazovidi => UnlockItemType.Vazovidi,
        OpenGuildBoss or OpenGuildBossChat or OpenGuildBossActivities => UnlockItemType.Guilds,
        LevelUpAltar or RankUpAltar => UnlockItemType.RankUpAltar,
        OpenDragonFoodRovuvode or OpenDragonSummon or SummonDragons => UnlockItemType.Dragons,
        OpenTowersArena => UnlockItemType.TowersArena,
        _ => null,
    };
}
